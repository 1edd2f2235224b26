namespace GaleFront.Game.DevTools.Showcase;

/// <summary>The place for a deck in a scripted scene. No script needs one.</summary>
public sealed class CardDeck : Component;
