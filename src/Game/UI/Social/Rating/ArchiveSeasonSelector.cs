/*
 * Offers past seasons in a dropdown and shows the dates of the chosen one beside it. Init builds
 * the list and has to run before a choice can mean anything; a choice then goes through
 * SeasonChanged to the listeners of OnSeasonChanged. The dropdown's index is used directly as an
 * index into seasons, so options and list must keep the same order.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Data.Leagues;

namespace GaleFront.Game.UI.Social.Rating;

/// <summary>Chooses among the seasons that ended within the last half year, the latest first.</summary>
public sealed class ArchiveSeasonSelector : Component
{
    /// <summary>
    /// In seconds, like the server time it is subtracted from: 182.5 days of 86,400.
    /// </summary>
    private const int HalfYear = 15_768_000;

    private Dropdown dropDown = null!;
    private Label seasonPeriodText = null!;

    public event Action<DataSeason>? OnSeasonChanged;

    public IReadOnlyList<DataSeason> seasons { get; private set; } = [];

    public static ArchiveSeasonSelector Build()
    {
        var selector = new ArchiveSeasonSelector();
        return Kit.Row(
                Kit.Dropdown(_ => selector.SeasonChanged()).Width(520).Named("SeasonDropdown").Into(out selector.dropDown),
                Kit.Label().Tinted(Theme.QuietText).Aligned(Anchor.Right).GrowWidth().Into(out selector.seasonPeriodText))
            .Pad(new Insets(0, 0, 16, 0)).GrowWidth().As(selector);
    }

    /// <summary>Goes back to the latest season and tells nobody, as the window loads that one itself.</summary>
    public void Init()
    {
        var earliestEnd = ManagerUtility.unixTime.GetServerTime() - HalfYear;
        // Reversing puts the latest first provided that the history runs from old to new. A season
        // that ended exactly at the limit is left out.
        seasons = [.. DataUtility.Rating.SeasonsHistory.Where(season => !season.FutureSeason && !season.IsActive && season.Ends > earliestEnd).Reverse()];
        NameOptions();
        dropDown.SetWithoutNotice(0);
        // With no seasons the dropdown is locked, and ChangePeriod(0) then finds no element and
        // clears the dates.
        dropDown.Interactable = seasons.Count > 0;
        ChangePeriod(0);
    }

    public void ChangePeriod(int periodIndex) =>
        seasonPeriodText.Text = seasons.ElementAtOrDefault(periodIndex) is { } season ? $"{Date(season.Starts)} - {Date(season.Ends)}" : "";

    public void SeasonChanged()
    {
        if (seasons.ElementAtOrDefault(dropDown.Value) is { } season)
        {
            ChangePeriod(dropDown.Value);
            OnSeasonChanged?.Invoke(season);
        }
    }

    /// <summary>
    /// Bound to the component's whole life rather than to its being enabled, so the names follow a
    /// language change even while it is hidden.
    /// </summary>
    protected override void WhenCreated() => Lang.OnLanguageChanged += NameOptions;

    protected override void WhenDestroyed() => Lang.OnLanguageChanged -= NameOptions;

    private static string Date(int second) => DateTimeUtils.GetDateTimeFormatingString(DateTimeUtils.GetDateTimeFromUnixTime(second), DateFormat.d);

    private void NameOptions() => dropDown.SetOptions(seasons.Select(season => TextTranslate.GetTextByPath(season.nameKey)));
}
