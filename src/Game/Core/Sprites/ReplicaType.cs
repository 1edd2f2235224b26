namespace GaleFront.Game.Core.Sprites;

/// <summary>The kind of a floating text in battle.</summary>
public enum ReplicaType
{
    Default,
    Live,
    Damage,
    ReloadSpeed,
    Acuracy,
    Evansion,
    Defence,
    Speed,
}
