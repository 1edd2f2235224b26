/*
 * Lays sets of sprites out as grids, one sheet at a time, and shoots each. It needs no game
 * session, only a camera with a plain background. Sheet builds the canvas, shoots it and destroys
 * it before the next one is built.
 */
using GaleFront.Game.Core.Sprites;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Sheets of the pictures that are taken from the models, and of the other pictures that the game data names.</summary>
internal sealed class CardArtChapter : Chapter
{
    private const float Gap = 6;

    protected override void Play()
    {
        new Node("Camera").Spawn().Add(new Camera { BackgroundColor = Color.Hex("#1B2533") });
        Sheet("cards", CardArt.Cards, columns: 9);
        Sheet("cut-outs", CardArt.Units, columns: 9);
        Sheet("heroes", [.. CardArt.ColoredHeroes, .. CardArt.HeroAvatars, .. CardArt.HeroLinks], columns: 6);
        Sheet("goods-and-leagues", [.. CardArt.Goods, .. PicturesIn("chests"), .. PicturesIn("offers"), .. PicturesIn("leagues"), .. PicturesIn("divisions")], columns: 10);
    }

    /// <summary>
    /// The file name without its extension is the key under which Pictures finds the sprite.
    /// </summary>
    private static IEnumerable<Sprite> PicturesIn(string folder) =>
        Content.List($"art/{folder}").Select(path => Pictures.Get(Path.GetFileNameWithoutExtension(path)));

    private void Sheet(string name, IReadOnlyList<Sprite> pictures, int columns)
    {
        var sheet = new RectNode(name);
        sheet.Add(new Canvas());
        // A cell is a fraction of the sheet, with the rows rounded up: 20 pictures in 9 columns
        // make (20 + 8) / 9 = 3 rows, so a cell is 1/9 by 1/3.
        var cell = Vector2.One / new Vector2(columns, (pictures.Count + columns - 1) / columns);
        foreach (var (index, picture) in pictures.Index())
        {
            // Anchors count from the bottom while the pictures fill from the top. With those 20
            // pictures, index 10 is column 1 of row 1, so its corner is (1/9, 1/3).
            var corner = new Vector2(index % columns * cell.X, 1 - (index / columns + 1) * cell.Y);
            var frame = new RectNode(picture.Name) { AnchorMin = corner, AnchorMax = corner + cell, SizeDelta = new Vector2(-Gap) };
            sheet.AddChild(frame).Add(new Image { Sprite = picture, Fit = ImageFit.Contain });
        }

        sheet.Spawn();
        Frames.Step();
        Shot(name);
        // Without this the sheet would still be there under the next one.
        sheet.Destroy();
    }
}
