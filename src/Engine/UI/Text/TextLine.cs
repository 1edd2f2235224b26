namespace GaleFront.Engine.UI.Text;

/// <summary>The letters from <paramref name="Start"/> up to <paramref name="End"/>, measured in font sizes.</summary>
/// <param name="Scale">The scale of its largest letter.</param>
internal readonly record struct TextLine(int Start, int End, float Width, float Scale, int Page = 0, bool Ellipsis = false);
