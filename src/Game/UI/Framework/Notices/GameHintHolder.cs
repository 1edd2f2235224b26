namespace GaleFront.Game.UI.Framework.Notices;

/// <summary>Shows another battle tip in its node's label each time it appears.</summary>
public sealed class GameHintHolder : Component
{
    protected override void WhenEnabled() =>
        Require<Label>().Text = TextTranslate.GetTextByPath($"inform:{Rng.Range(1, DataUtility.Options.BattleTipCount + 1)}:title");
}
