/*
 * Announces in one window either the end of a season or the start of the current one. Build lays
 * two full-page faces over each other, with one title and one button for both. OpenWindow picks
 * the face from the parameter table: a name key under the entry that EndOf writes means an end,
 * otherwise the current season is shown, and without one the window closes again at once. ShowEnd
 * and ShowStart fill in the texts and the button's handler, which CloseWindow clears, so each
 * opening has to set it anew.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social.Seasons;

/// <summary>The news that a season has ended, or that the current one has begun.</summary>
public sealed class WindowStartEndSeason : Window
{
    private const string EndSeasonKey = "endSeason";

    private Label titleText = null!;
    private Label startSeasonDescriptionText = null!;
    private Label endSeasonDescriptionText = null!;
    private Node startSeasonHolder = null!;
    private Node endSeasonHolder = null!;
    private KitButton OkButton = null!;

    /// <summary>
    /// Goes through the button on each use, because OkButton is only assigned while Build runs.
    /// </summary>
    private Label OkButtonText => OkButton.Caption;

    public static WindowStartEndSeason Build() => Kit.Page<WindowStartEndSeason>(window =>
    [
        Face("season_start", Theme.Rare, out window.startSeasonDescriptionText).Into(out window.startSeasonHolder),
        Face("season_end", Theme.Gold, out window.endSeasonDescriptionText).Into(out window.endSeasonHolder),
        Kit.Ribbon(Kit.Title().Into(out window.titleText), 1280).At(Anchor.Center, 0, -110).Appearing(fromScale: 0.4f, delay: 0.15f),
        Kit.Button("", ButtonStyle.Primary).Width(480).At(Anchor.Center, 0, -420).Into(out window.OkButton),
    ]);

    /// <summary>The table for the news of a season's end. Without one, the window tells of the current season.</summary>
    public static Dictionary<string, object> EndOf(DataSeason season) => new() { [EndSeasonKey] = season.nameKey };

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        var endedKey = contentParams.ReadText(EndSeasonKey);
        // Both faces fill the same page, so the two switches are opposites: one goes on and the
        // other off, whatever the last opening left behind.
        endSeasonHolder.SetActive(endedKey is not null);
        startSeasonHolder.SetActive(endedKey is null);
        if (endedKey is not null)
        {
            // The table carries a text key rather than a finished name, so the translation happens
            // when the window opens.
            ShowEnd(TextTranslate.GetTextByPath(endedKey));
        }
        else if (DataUtility.Rating.CurrentSeason is { } season)
        {
            ShowStart(season);
        }
        else
        {
            CloseWindow();
        }
    }

    public override void CloseWindow()
    {
        // The handler goes before the base closes, so a press on the button from here on does
        // nothing until ShowEnd or ShowStart sets one again.
        OkButton.OnClick = null;
        base.CloseWindow();
    }

    public void EndSeason() => CloseWindow();

    /// <summary>
    /// Being static, it hands its label back through the out parameter for Build to store in the
    /// window. The label stays empty until the window opens.
    /// </summary>
    private static Box Face(string picture, Color light, out Label description) => Kit.Box(
            Kit.Box(
                    Kit.Rays(light.WithAlpha(0.28f), 1500),
                    Kit.Glow(light.WithAlpha(0.5f), 1000),
                    Kit.Icon(picture).Size(760, 520).Appearing(fromScale: 0.6f),
                    Fireworks.Glitter(new(520, 240), 12).Tinted(Theme.Gold))
                .At(Anchor.Center, 0, 190),
            description = Kit.Paragraph("", Theme.LeadSize).Size(1360, 140).At(Anchor.Center, 0, -270))
        .Fill();

    private void ShowEnd(string name)
    {
        // The end title is a pattern that takes the season's name, while ShowStart uses the name
        // itself as the title.
        titleText.Text = TextTranslate.Format(SeasonTexts.EndTitle, name);
        endSeasonDescriptionText.Text = TextTranslate.Format(SeasonTexts.EndDescription, name);
        OkButtonText.Text = TextTranslate.GetTextByPath(SeasonTexts.EndButton);
        OkButton.OnClick = EndSeason;
        SoundUtils.PlaySfx(SoundNames.SeasonEnd);
    }

    private void ShowStart(DataSeason season)
    {
        titleText.Text = TextTranslate.GetTextByPath(season.nameKey);
        startSeasonDescriptionText.Text = TextTranslate.GetTextByPath(season.descriptionKey);
        OkButtonText.Text = TextTranslate.GetTextByPath(SeasonTexts.StartButton);
        OkButton.OnClick = CloseWindow;
        SoundUtils.PlaySfx(SoundNames.SeasonStart);
    }
}
