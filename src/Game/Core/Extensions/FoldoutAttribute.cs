namespace GaleFront.Game.Core.Extensions;

/// <summary>Groups a component's fields under a title, for tools that list them. It has no effect in the game.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class FoldoutAttribute(string name, bool foldEverything = false) : Attribute
{
    public string name { get; } = name;

    /// <summary>Whether all the fields after this one belong to the group too.</summary>
    public bool foldEverything { get; } = foldEverything;
}
