/*
 * Turns a battle into a test ground where taps place or remove units. WhenCreated starts a wait
 * for the battle; once it has begun, Init hooks the camera's touches, switches off the AI and the
 * battle timer, and sets isInit, without which Open and ChangeFraction do nothing. From then on a
 * tap on a list row sets SelectedCard, and a tap on the field reaches Carduse, which either kills
 * the squad there or passes the card and cell to Create. Searching, opening or closing the list
 * rebuilds or empties it, which also drops the selected card.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Hud;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Map.Paths;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.View.Marks;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Helpers;

namespace GaleFront.Game.DevTools.Spawn;

/// <summary>The spawn panel: any card at level 1 for either side, a kill switch and the speed of the game, over an ordinary hand.</summary>
public sealed partial class PolygonController : Component
{
    public const int NoCard = -1;

    private const float timeScaleStep = 0.25f;
    private const float TimeScaleMin = 0.25f;
    private const float TimeScaleMax = 4;
    private const float InitDelay = 0.1f;
    private const float CoverTime = 1;

    private readonly List<SquadInformer> CardInformers = [];
    private bool isInit;
    private bool isKill;
    private FractionType currentFraction = FractionType.Blue;
    /// <summary>
    /// Zero means paused; a running speed lies between TimeScaleMin and TimeScaleMax.
    /// </summary>
    private float TimeScale = 1;
    /// <summary>
    /// The last running speed, which a pause leaves alone so that it can be restored.
    /// </summary>
    private float TimeScalePrevious = 1;
    private Node? preinitPathfinderHolder;

    public bool IsOpen { get; private set; }

    public int SelectedCard { get; private set; } = NoCard;

    /// <summary>The sids that are listed.</summary>
    public List<int> Cards { get; private set; } = [];

    private static BattleCore Core => BattleCore.Instance;

    public void Open()
    {
        if (!isInit)
        {
            return;
        }

        IsOpen = !IsOpen;
        OpenTween.Play(IsOpen);
        OpenButtonIcon.LocalScale = new Vector3(IsOpen ? -1 : 1, 1, 1);
        if (IsOpen)
        {
            ClearSearchLine();
        }
        else
        {
            ClearCardList();
        }
    }

    public void ClearSearchLine()
    {
        searchInput.Text = "";
        Search();
    }

    public void Search()
    {
        var text = searchInput.Text;
        // Matches any part of the number or the title: "56" fits 56, 156 and 566. An empty text is
        // contained in everything, so clearing the line lists the whole of GetCardsList.
        Cards = DataCard.GetCardsList().FindAll(sid => sid.Digits().Contains(text, StringComparison.Ordinal)
            || TextTranslate.GetTitleForSid(sid).Contains(text, StringComparison.OrdinalIgnoreCase));
        ReinitCardPanel();
    }

    public void SetSelectedCard(int sid)
    {
        // A second tap on the same row clears the choice. The unit is deselected because Carduse
        // refuses a squad card while one is selected.
        SelectedCard = sid == SelectedCard ? NoCard : sid;
        Core.DeselectUnit();
    }

    public void Kill()
    {
        Core.DeselectUnit();
        isKill = !isKill;
        KillHightliht.SetActive(isKill);
    }

    /// <param name="f">The side that is left: red's number chooses blue, and any other red.</param>
    public void ChangeFraction(int f)
    {
        if (!isInit)
        {
            return;
        }

        Core.DeselectUnit();
        currentFraction = f == (int)FractionType.Red ? FractionType.Blue : FractionType.Red;
        // The swap is a toggle, so it runs only when the player is not yet on the chosen side;
        // otherwise a second tap on the same flag would move the player off it.
        if (Core.PlayerFraction != currentFraction)
        {
            Core.SwapSides();
        }

        RedFractionFlag.Play(currentFraction == FractionType.Red);
        BlueFractionFlag.Play(currentFraction == FractionType.Blue);
    }

    public void TimeScalePlus() => TimeScaleChange(timeScaleStep);

    public void TimeScaleMinus() => TimeScaleChange(-timeScaleStep);

    public void TimeScalePause()
    {
        if (TimeScale == 0)
        {
            // TimeScale is 0 here, so adding the stored speed gives it back: 0 + 1.5 = 1.5, which
            // the limits leave as it is.
            TimeScaleChange(TimeScalePrevious);
        }
        else
        {
            Clock.TimeScale = TimeScale = 0;
            TimeScaleLabel.Text = "II";
        }

        PauseButtonHightlight.SetActive(TimeScale == 0);
    }

    public void LoadScreenClose(float t) => StartRoutine(CloseLoadScreen(t));

    public void Carduse(RayHit hit)
    {
        // Kill mode comes first, so a selected card is ignored while it is on. Otherwise a support
        // card may go onto a unit, but any other card needs a spot without one and no selected
        // unit.
        var tapped = UnitUnderPointer();
        if (isKill)
        {
            Core.DeselectUnit();
            if (tapped is not null && UnitsController.IsSquad(tapped))
            {
                tapped.Kill();
            }
        }
        else if (SelectedCard != NoCard && BattleCards.PlayedAs(BattleCards.Find(SelectedCard)) is { } card
            && (card is DataSupport || (tapped is null && Core.Units.SelectedUnit is null)))
        {
            Create(card, Core.Pathfinder.GlobalToMapPosition(hit.Point));
        }
    }

    /// <summary>Builds a second pathfinder from the map file, apart from the battle's, and shows where it lets units walk.</summary>
    public void PreInitPathfinder()
    {
        ClearPreinitPathfinder();
        // The pathfinder and the marks all hang under this node, so destroying it removes the
        // whole grid. The earlier one is cleared first, since overwriting the field would leave
        // its marks with nothing to remove them.
        preinitPathfinderHolder = new Node("Pathfinder holder for preinit").Spawn();
        var pathfinder = DoubleDynamicPathfinder.Build().Spawn(preinitPathfinderHolder);
        pathfinder.PathType = Core.Pathfinder.PathType;
        pathfinder.Init();
        foreach (var cell in Enumerable.Range(0, pathfinder.Map.Cells.Length).Where(pathfinder.Map.IsCorrectZone))
        {
            var mark = OrderMarks.PossiblePoint().Spawn(preinitPathfinderHolder);
            mark.Position = pathfinder.MapToGlobalPosition(cell);
            mark.GetInChildren<SpriteRenderer>()!.Color = pathfinder.GetCellType(cell) == CellType.Free ? Theme.Text : Theme.Gold;
        }
    }

    public void ClearPreinitPathfinder()
    {
        preinitPathfinderHolder?.DestroyNow();
        preinitPathfinderHolder = null;
    }

    protected override void WhenCreated()
    {
        Scenes.Find<ShowFps>()?.SetActive(false);
        StartRoutine(WaitForHand());
    }

    /// <summary>A tap is reported with the ground under it, whatever stands there.</summary>
    private static IUnit? UnitUnderPointer() =>
        Physics.Raycast(GameCamera.Required.cam.ScreenPointToRay(Input.PointerPosition), out var hit, layers: LayerMask.Of(GameCamera.UnitsLayer))
            ? hit.Node.Get<IUnit>()
            : null;

    private IEnumerator<Wait> WaitForHand()
    {
        // The hand is dealt, and the clock is started, when the countdown ends.
        yield return Wait.Until(() => BattleCore.Current is { isBattleStart: true });
        Core.PlayerHand!.SetPanelPosition(true);
        Core.PanelTop.Deactivate();
        Core.PanelTop.SetPanelVisible(false);
        yield return Wait.Seconds(InitDelay);
        Init();
    }

    private void Init()
    {
        LoadScreenClose(CoverTime);
        GameCamera.Required.OnTouch += Carduse;
        Core.OnBattleEnd += () => SetActive(false);
        Core.Ai?.SetAIActivity(false);
        Core.TimerBattle.Deactivate();
        // Must precede ChangeFraction and Open below, which return at once while it is false.
        isInit = true;
        toolBar.SetActive(true);
        redFlag.Color = ManagerUtility.Sprite.GetFractionColor(FractionType.Red);
        blueFlag.Color = ManagerUtility.Sprite.GetFractionColor(FractionType.Blue);
        ChangeFraction((int)FractionType.Red);
        // A change of 0 keeps the speed at 1, but writes it to the clock and the label.
        TimeScaleChange(0);
        Open();
    }

    private IEnumerator<Wait> CloseLoadScreen(float time)
    {
        LoadScreenTween.PlayForward();
        // A wait shorter than CoverTime would cut the fade off midway; Init passes that same time.
        yield return Wait.Seconds(time);
        LoadScreenTween.SetActive(false);
    }

    private void ReinitCardPanel()
    {
        ClearCardList();
        CardHolder.AnchoredPosition = Vector2.Zero;
        foreach (var sid in Cards)
        {
            var row = SquadInformer.Build().Named($"Card{sid}").Spawn(CardHolder);
            row.Init(sid, this);
            CardInformers.Add(row);
        }
    }

    private void ClearCardList()
    {
        SelectedCard = NoCard;
        CardInformers.ForEach(row => row.Node.DestroyNow());
        CardInformers.Clear();
    }

    private void TimeScaleChange(float val)
    {
        // Steps stop at the limits: 4 + 0.25 gives 4, and 0.25 - 0.25 gives 0.25, so only
        // TimeScalePause reaches 0.
        Clock.TimeScale = TimeScalePrevious = TimeScale = Math.Clamp(TimeScale + val, TimeScaleMin, TimeScaleMax);
        TimeScaleLabel.Text = FormattableString.Invariant($"x{TimeScale}");
    }

    private void Create(DataCard card, int cell)
    {
        // The bases and the big gun are listed too, but a battle can't have any more of them.
        if (!Core.Pathfinder.Map.IsCorrectZone(cell) || !DataUtility.Storage._allCards.Contains(card))
        {
            return;
        }

        Core.ForcedLevels[card.sid] = 1;
        // A support card needs only a cell in a correct zone, checked above. A squad also needs
        // one that its own PathfinderType allows, and is created by the sid of its main soldier,
        // not of the card. Any other card creates nothing.
        if (card is DataSupport)
        {
            Core.CreateSupport(currentFraction, card.sid, cell, 1);
        }
        else if (card is DataSquad { MainSoldier: { } soldier } squad && Core.Pathfinder.IsCorrectZone(cell, squad.PathfinderType))
        {
            Core.Units.CreateUnit(soldier.sid, cell, cell, currentFraction, 1);
        }
    }
}
