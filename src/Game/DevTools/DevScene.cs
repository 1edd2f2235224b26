namespace GaleFront.Game.DevTools;

/// <summary>The scenes that only the command line opens. docs/dev-scenes.md says what each is for.</summary>
public enum DevScene
{
    Range,
    Spawn,
    Paths,
    Models,
    Showcase,
}
