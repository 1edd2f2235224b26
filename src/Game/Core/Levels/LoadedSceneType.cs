namespace GaleFront.Game.Core.Levels;

/// <summary>The kind of the scene that was loaded last.</summary>
public enum LoadedSceneType
{
    Pregame,
    Menu,
    Prebattle,
    Battle,
    NoInternet,
}
