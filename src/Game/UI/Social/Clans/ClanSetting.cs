using GaleFront.Game.UI.Framework.Switches;

namespace GaleFront.Game.UI.Social.Clans;

/// <summary>The line on which one setting of a clan is chosen, and the steps that its arrows make.</summary>
internal static class ClanSetting
{
    public static LinearLayout Line(string caption, Action<int> select, out Label value) => Kit.Row(
            Kit.Label(caption).Aligned(Anchor.Left).GrowWidth(),
            Selector.Build(value = Kit.Heading("", Theme.LeadSize)).Set(selector => selector.OnClick += select))
        .GrowWidth();

    /// <summary>Never below 1.</summary>
    public static int Step(int value, int direction) => direction > 0 ? value + 1 : Math.Max(value - 1, 1);

    public static ClanType Other(ClanType type) => type == ClanType.Open ? ClanType.Closed : ClanType.Open;
}
