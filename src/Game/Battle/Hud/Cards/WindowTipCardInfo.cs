using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.Battle.Hud.Cards;

/// <summary>The tip that stands over the hand while a card is held: what the card is, and what it can hurt.</summary>
public sealed partial class WindowTipCardInfo : Window
{
    private const string SidKey = "unitSid";
    private const string PositionKey = "screenPosition";
    private const string LevelKey = "flash:1555076955666";

    /// <summary>One flag for all the cards of the hand: a tip is pending or shown.</summary>
    public static bool WindowTipIsBusy { get; private set; }

    public static void SetWindowBusy(bool busy) => WindowTipIsBusy = busy;

    public static void Create(int unitSid) => Open(new() { [SidKey] = unitSid });

    public static void Create(int unitSid, Vector3 screenPosition) => Open(new() { [SidKey] = unitSid, [PositionKey] = screenPosition });

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams = null, Action? OnClose = null)
    {
        base.OpenWindow(id, contentParams, OnClose);
        if (contentParams?.GetValueOrDefault(SidKey) is int sid && BattleCards.Find(sid) is { } card)
        {
            Describe(card);
        }

        TipContainer.AnchoredPosition = new Vector2(0f, HeightOverHand);
        if (contentParams?.GetValueOrDefault(PositionKey) is Vector3 position)
        {
            TipContainer.Position = position;
        }

        Node.MoveToLastSibling();
    }

    public override void CloseWindow()
    {
        EffectiveIconsHolder.DestroyChildren();
        base.CloseWindow();
    }

    private static void Open(Dictionary<string, object> parameters) =>
        ManagerUtility.WindowManager.AddWindowToQueue<WindowTipCardInfo>(parameters, WindowPriority.OverOtherWindows, null);

    /// <summary>A hero keeps its own name, class and level, and shows the factors of its skill.</summary>
    private void Describe(DataCard card)
    {
        SquadTypeImage.Sprite = ManagerUtility.Sprite.GetUnitClassSprite(card._class);
        NameLabel.Text = TextTranslate.GetTitleForSid(card.sid);
        LevelLabel.Text = TextTranslate.Format(LevelKey, ManagerUtility.User.GetCardLevel(card.sid));
        DescriptionText.Text = TextTranslate.GetShortDescriptionForSid(card.sid);

        if (BattleCards.DamageFactors(BattleCards.PlayedAs(card)) is not { } factors)
        {
            Log.Info("<color=red>ERROR. CARD IS NOT CONTAINED DAMAGEFACTOR");
            factors = new Dictionary<UnitClassType, float>();
        }

        AttacksLabel.Text = StatItemUI.TargetsOf(factors);
        targetsRow.SetActive(AttacksLabel.Text != "");
        foreach (var (unitClass, factor) in factors)
        {
            SuperiorityIcon.Build().Spawn(EffectiveIconsHolder).Init(factor, unitClass);
        }
    }
}
