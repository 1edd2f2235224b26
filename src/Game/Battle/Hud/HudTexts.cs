namespace GaleFront.Game.Battle.Hud;

/// <summary>The keys of the texts of the HUD.</summary>
internal static class HudTexts
{
    public const string NextCard = "velmar:battle_next_card";
    public const string TipTargets = "velmar:battle_tip_targets";
    public const string TimeIsOver = "velmar:battle_time_is_over";
}
