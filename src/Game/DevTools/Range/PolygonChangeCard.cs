/*
 * Loads one card into editable rows and writes the typed numbers back to the definitions that
 * PolygonData holds. Init comes first, since the other methods work on the card it stores. It
 * overlays the test level's entry on the base stats and remembers which stats that entry has, so
 * that ConfirmChanges can send each value back to its source. Applying and changing the level both
 * end in Announce, which tells the listeners and runs Init again, so the written numbers become
 * the new starting values.
 */
using System.Globalization;
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Notices;

namespace GaleFront.Game.DevTools.Range;

/// <summary>The card editor. It writes a card's cost, stats and test level into the test range's own copy of the definitions.</summary>
public sealed partial class PolygonChangeCard : Component
{
    private readonly List<PolygonCardStatItem> statItems = [];

    /// <summary>The stats whose values come from the entry of the test level, and go back there.</summary>
    private int[] skillsFromLevels = [];

    private DataCard cardData = null!;

    /// <summary>The card with this sid was edited, or has a new test level.</summary>
    public event Action<int>? OnChangesMade;

    private static PolygonData Data => PolygonControl.Instance.Data;

    private int Level => Data.GetCardLevel(cardData.sid);

    /// <summary>The card that has the stats: for a hero, its skill.</summary>
    private DataCard? Played => BattleCards.PlayedAs(cardData);

    /// <summary>
    /// A squad keeps its stats on its main soldier, a support on itself. For anything else, a squad
    /// without a main soldier included, the getter gives an empty dictionary and the setter does
    /// nothing.
    /// </summary>
    private Dictionary<int, float> BaseStats
    {
        get => Played switch
        {
            DataSquad { MainSoldier: { } soldier } => soldier.skills,
            DataSupport support => support.skills,
            _ => [],
        };
        set
        {
            (Played as DataSquad)?.MainSoldier?.skills = value;
            (Played as DataSupport)?.skills = value;
        }
    }

    /// <summary>The stats of <paramref name="baseSkills"/> in their order, with the level's values where it has any.</summary>
    public static Dictionary<int, float> MergeSkillsLists(Dictionary<int, float> baseSkills, Dictionary<int, float> levelSkills) =>
        baseSkills.ToDictionary(skill => skill.Key, skill => levelSkills.GetValueOrDefault(skill.Key, skill.Value));

    /// <summary>
    /// Leaves the old dictionary as it is and puts a new one in the variable. Keys that the base
    /// lacks are dropped: {2: 9, 3: 4} pasted over {1: 5, 2: 7} gives {1: 5, 2: 9}.
    /// </summary>
    public static void PasteDictionary(ref Dictionary<int, float> baseSkills, Dictionary<int, float> paste) => baseSkills = MergeSkillsLists(baseSkills, paste);

    public static bool ArrayContainsElement(int[] array, int element) => array.Contains(element);

    public void Init(int sid)
    {
        cardData = Data.GetSid<DataCard>(sid) ?? throw new ArgumentException($"There is no card {sid}.", nameof(sid));
        changeCardItem.Init(sid, null);
        energyItem.Init("Energy", cardData.scores);
        CancelCardLevelChange();

        // Every level has an entry, the first too, and a unit fights by that and not by the values that it replaces.
        var levelStats = LevelStats(Level) ?? [];
        skillsFromLevels = [.. levelStats.Keys];
        ShowRows(MergeSkillsLists(BaseStats, levelStats));

        // Deploy forces the hand's level when the test level is 1, so with level 4 in the hand the
        // note names 4; at test level 3 it stays empty.
        var ownLevel = BattleCore.Instance.PlayerHand!.GetCardLevel(sid);
        levelNote.Text = Level <= 1 && ownLevel > 1 ? TextTranslate.Format(DevTexts.OwnLevel, ownLevel) : "";
    }

    public void ConfirmChanges()
    {
        // Hidden rows are left over from cards with more stats and must stay out, or their old
        // values could be written to this card. A lookup gives an empty sequence for a key it
        // lacks, so either group may be missing.
        var typed = statItems.Where(row => row.Node.ActiveSelf).ToLookup(row => ArrayContainsElement(skillsFromLevels, (int)row.stat));
        cardData.scores = energyItem.newValue;
        var baseStats = BaseStats;
        PasteDictionary(ref baseStats, Values(typed[false]));
        BaseStats = baseStats;
        // A level without an entry yields no such rows, so this check keeps the indexer from
        // meeting a missing key.
        if (typed[true].Any())
        {
            (Played as DataSquad)?._levels[Level].bonus = Values(typed[true]);
            (Played as DataSupport)?._levels[Level].skills = Values(typed[true]);
        }

        Data.MarkEdited();
        Announce();

        static Dictionary<int, float> Values(IEnumerable<PolygonCardStatItem> rows) => rows.ToDictionary(row => (int)row.stat, row => row.newValue);
    }

    /// <summary>
    /// Reads the stored definitions again, so it drops what was typed since the last Apply but not
    /// what was applied before.
    /// </summary>
    public void RevertChanges() => Init(cardData.sid);

    public void CancelChanges()
    {
        SetActive(false);
        GameCamera.Required.IsDisable = false;
    }

    public void StartChangeCardLevel()
    {
        ShowLevelPanel(true);
        levelInputField.Text = Level.Digits();
        levelInputField.Focus();
    }

    public void ConfirmCardLevelChange()
    {
        // Empty text fails to parse, and a number passes only if the card has an entry for that
        // level. Success needs no closing of the panel here, as Announce reaches Init, which
        // closes it.
        if (int.TryParse(levelInputField.Text, CultureInfo.InvariantCulture, out var level) && LevelStats(level) is not null)
        {
            Data.ChangeCardLevel(cardData.sid, level);
            Announce();
        }
        else
        {
            SystemMessage.Instance.LogMessage(TextTranslate.Format(DevTexts.NoSuchLevel, cardData.MaxLevel));
            CancelCardLevelChange();
        }
    }

    public void CancelCardLevelChange() => ShowLevelPanel(false);

    private Dictionary<int, float>? LevelStats(int level) => Played switch
    {
        DataSquad squad => squad._levels.GetValueOrDefault(level)?.bonus,
        DataSupport support => support._levels.GetValueOrDefault(level)?.skills,
        _ => null,
    };

    private void Announce()
    {
        OnChangesMade?.Invoke(cardData.sid);
        Init(cardData.sid);
    }

    private void ShowLevelPanel(bool shown)
    {
        changeCardLevelHolder.SetActive(shown);
        levelButton.SetActive(!shown);
    }

    private void ShowRows(Dictionary<int, float> stats)
    {
        while (statItems.Count < stats.Count)
        {
            statItems.Add(PolygonCardStatItem.Build().Spawn(cardStatsHolder));
        }

        foreach (var (index, row) in statItems.Index())
        {
            row.SetActive(index < stats.Count);
        }

        // Zip stops at the shorter list: with 5 rows and 3 stats, the last 2 rows are not touched
        // and stay hidden by the loop above.
        foreach (var (row, (stat, value)) in statItems.Zip(stats))
        {
            row.Init(stat, value);
        }
    }
}
