namespace GaleFront.Game.StandIns;

public sealed class SpriteManager
{
    public Texture? transparentSprite;
}
