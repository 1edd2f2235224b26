namespace GaleFront.Game.Core.Sound;

/// <summary>The buses that sound effects play on.</summary>
public enum SfxBusType
{
    NotDefine,
    SFX,
    UI,
}
