namespace GaleFront.Server.Tutorial;

/// <summary>What the tutorial pays, from content/data/tutorial.json.</summary>
/// <param name="Battles">By the step of each training battle.</param>
/// <param name="TaughtCards">The cards that the tutorial brings, which a player who goes without it gets at once.</param>
public sealed record TutorialRules(IReadOnlyDictionary<int, TrainingReward> Battles, IReadOnlyList<int> TaughtCards)
{
    internal static TutorialRules Read(RuleSource source) => source.File<TutorialRules>("tutorial");
}

/// <summary>The pay for one training battle.</summary>
public sealed record TrainingReward(IReadOnlyDictionary<int, int> Items, TrainingChest? Chest = null);

/// <summary>A chest whose contents are fixed, because the next steps count on them.</summary>
public sealed record TrainingChest(int Sid, IReadOnlyDictionary<int, int> Holds);
