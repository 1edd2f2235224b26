/*
 * Builds the dialog shown during matchmaking: a title, an animated radar, a hint and a cancel
 * button. The rows come from Search, which WindowBattlePreparation also uses in its own dialog, so
 * the cancel button is added outside it by each caller.
 */
using GaleFront.Game.UI.Framework.Notices;

namespace GaleFront.Game.UI.Home;

public sealed partial class WindowWait
{
    /// <summary>
    /// At 2.5 a second and a life of 1.6, about four blips are alive at a time. Each ends in a
    /// transparent colour, so it fades out instead of vanishing.
    /// </summary>
    private static readonly ParticleSettings Blips = new()
    {
        Picture = "ui_glow",
        Additive = true,
        Loops = true,
        PerSecond = 2.5f,
        Radius = new(104, 104, 0),
        Life = new(1.6f),
        Size = new(36, 52),
        Colors = [Color.White, Theme.Orens, Theme.Orens.WithAlpha(0)],
    };

    /// <summary>
    /// Keeps the button in cancelButton, because the window locks and unlocks it as the search goes
    /// on.
    /// </summary>
    public static WindowWait Build() => Kit.Dialog<WindowWait>(DialogSize.Small, window =>
    [
        .. Search(),
        Kit.Button(HomeTexts.CancelSearch, ButtonStyle.Secondary, window.CancelSearch).Into(out window.cancelButton),
    ]);

    /// <summary>The rows of a dialog that tell of the search: a title, a radar and a tip.</summary>
    public static Component[] Search() =>
    [
        Kit.Header(HomeTexts.Searching),
        Kit.Box(Kit.Glow(Theme.Orens.WithAlpha(0.4f), 520), Kit.Image("radar_scope"), Kit.Image("radar_sweep").Spinning(2), Kit.Widget(new UiParticles(Blips))).Height(336),
        Kit.Paragraph("", Theme.CaptionSize).Tinted(Theme.QuietText).Height(112).With(new GameHintHolder()),
    ];
}
