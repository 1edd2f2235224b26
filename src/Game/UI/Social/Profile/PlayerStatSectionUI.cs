/*
 * Stacks one PlayerStatItemUI per entry of a title-to-value dictionary and reports the height that
 * results, which WindowPlayerInfo reads to size the line between columns. Init can run again on
 * the same section, since it removes the earlier rows first.
 */
namespace GaleFront.Game.UI.Social.Profile;

/// <summary>One column of a profile's statistics.</summary>
public sealed class PlayerStatSectionUI : Component
{
    private const float Spacing = 12;

    private readonly List<PlayerStatItemUI> statItems = [];

    public float SectionHeight { get; private set; }

    public static PlayerStatSectionUI Build() => Kit.Column().Gap(Spacing).Pad(new Insets(Theme.Gap, 0)).As(new PlayerStatSectionUI());

    public void Init(Dictionary<string, object> stats, float width)
    {
        DeleteItems();
        foreach (var (title, value) in stats)
        {
            statItems.Add(PlayerStatItemUI.Build().Spawn(Node));
            statItems[^1].Init(title, value);
        }

        // Gaps lie only between rows, so one is taken off at the end: three rows of 40 give 3 * 52
        // - 12 = 144.
        SectionHeight = statItems.Sum(item => item.StatItemHeight + Spacing) - Spacing;
        this.Size(width, SectionHeight);
    }

    public void DeleteItems()
    {
        Node.DestroyChildrenNow();
        statItems.Clear();
    }
}
