/*
 * Joins the league map in the world to the pins and the player's marker on the tab's canvas. Init
 * spawns the map, Reload passes the player's rating to it and picks the areas, and only then can
 * the camera be placed. While the component is enabled, Reload also runs on each update of the
 * user's info. The player's own area and the selected one are kept apart; stepping moves only the
 * selection, and a Reload sets it back to the player's area.
 */
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Tutorial;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>The part of the battle tab that shows the league map, and keeps it in step with the player's rating.</summary>
public sealed class WindowGlobalMap : Component
{
    private readonly Func<DivisionsConnectionLine> divisionConnectionLinePrefab = DivisionsConnectionLine.Build;

    private CurrentPositionHolder currentPositionHolder = null!;
    private Node divisionItemsHolder = null!;
    private List<DataLeague> leaguesList = [];
    private int currentUserRating;
    /// <summary>
    /// An index in leaguesList, or -1 where the rating has no league; a step forward from -1 then
    /// gives the first league.
    /// </summary>
    private int currentSelectedLeagueIndex = -1;
    /// <summary>
    /// The number of leagues with an area on the map, which can be less than the length of
    /// leaguesList.
    /// </summary>
    private int activeLeaguesCount;
    /// <summary>
    /// Keeps WhenEnabled from moving the camera before Init has made the map.
    /// </summary>
    private bool intialized;

    public GlobalMapHolder? mapHolder { get; private set; }

    /// <summary>The league of the player's rating, or the one last stepped to.</summary>
    public DataLeague? currentLeague { get; private set; }

    public AreaHolder currentAreaHolder { get; private set; } = null!;

    public AreaHolder currentSelectedAreaHolder { get; private set; } = null!;

    private static bool IsPastTraining => TutorialAreaHolder.FightsPassed >= TutorialManager.AllFightsPassed;

    private Canvas raycaster => GetInParents<Canvas>()!;

    /// <summary>
    /// In the training area the id counts from one while points count from zero: after two fights
    /// this is the point at index 2, the third pin, to which the line is being drawn.
    /// </summary>
    private Vector3 CurrentDivisionPoint => currentAreaHolder.GetDivisionPoint(currentAreaHolder.currentDivisionId).Position;

    public static WindowGlobalMap Build() => Kit.Widget<WindowGlobalMap>(map =>
    {
        var pins = Kit.Box().Fill().Into(out map.divisionItemsHolder);
        return [map.currentPositionHolder = CurrentPositionHolder.Build(pins.Node).Hidden(), pins];
    }).Fill();

    public void Init()
    {
        leaguesList = DataUtility.Rating.Leagues;
        // Spawned on the first call and used again by later ones. It has to stand before Reload,
        // which does nothing without a map.
        mapHolder ??= ManagerUtility.Bundles.GlobalMapHolderPrefab().Spawn().Require<GlobalMapHolder>();
        Reload();
        mapHolder.GlobalMapCamera.Init(raycaster);
        FocusOnCurrentPosition();
        intialized = true;
    }

    public void CloseGlobalMap() => mapHolder?.Deactivate();

    public void ActivateGlobalMapCamera(bool activate) => mapHolder?.ActivateCameraMovement(activate);

    public void ShowNextLeague(bool forward)
    {
        // The cap matters when the player's league lies beyond the last area. With 3 areas and
        // index 4, a step back gives min(3, 2) = 2, the last league on the map, and a step forward
        // does nothing.
        if (forward ? currentSelectedLeagueIndex < activeLeaguesCount - 1 : currentSelectedLeagueIndex >= 1)
        {
            SelectLeague(leaguesList[Math.Min(currentSelectedLeagueIndex + (forward ? 1 : -1), activeLeaguesCount - 1)], transferCamera: true);
        }
    }

    /// <summary>
    /// Moves the camera only; the selected league stays as it was.
    /// </summary>
    public void LocatePlayerLeague() => MoveCamera(CurrentDivisionPoint, instant: false);

    protected override void WhenEnabled()
    {
        ManagerUtility.EventManager.OnUserInfoUpdate += Reload;
        mapHolder?.SetActive(true);
        if (intialized)
        {
            // The news of a league or of a season's end covers the map just as the rating changes.
            if (currentUserRating != DataRating.PlayerRating)
            {
                Reload();
            }

            FocusOnCurrentPosition();
        }
    }

    protected override void WhenDisabled()
    {
        // Updates are not heard while disabled, which is why WhenEnabled compares the rating it
        // last loaded with the player's present one.
        ManagerUtility.EventManager.OnUserInfoUpdate -= Reload;
        mapHolder.OrNull()?.SetActive(false);
    }

    private void Reload()
    {
        // The user's info can be updated before Init has spawned the map.
        if (mapHolder is null)
        {
            return;
        }

        currentUserRating = DataRating.PlayerRating;
        currentLeague = DataUtility.Rating.GetLeagueByRating(currentUserRating);
        currentSelectedLeagueIndex = currentLeague is null ? -1 : leaguesList.IndexOf(currentLeague);
        // Comes before the lines below because it fills areaHolders, from which the count and the
        // nearest area are taken.
        mapHolder.Init(divisionItemsHolder, divisionConnectionLinePrefab, currentUserRating);
        activeLeaguesCount = mapHolder.areaHolders.Count;
        currentSelectedAreaHolder = currentAreaHolder =
            ManagerUtility.User.IsTutorialFinished ? mapHolder.NearestArea(currentUserRating) : mapHolder.TutorialArea;

        // The marker waits for the training fights, while the area above waits for the whole
        // tutorial. Between the two, the marker shows although the training area is still the
        // current one.
        currentPositionHolder.SetActive(IsPastTraining);
        if (IsPastTraining)
        {
            currentPositionHolder.Init(currentUserRating, GlobalMapHolder.CurrentUserPosition);
        }
    }

    /// <summary>
    /// The league must have an area, or the lookup by id throws; ShowNextLeague sees to this with
    /// its cap.
    /// </summary>
    private void SelectLeague(DataLeague leagueData, bool transferCamera)
    {
        currentLeague = leagueData;
        currentSelectedLeagueIndex = leaguesList.IndexOf(leagueData);
        currentSelectedAreaHolder = mapHolder!.areaHolders[leagueData.ID];
        if (transferCamera)
        {
            MoveCamera(currentSelectedAreaHolder.AreaCenter, instant: false);
        }
    }

    private void FocusOnCurrentPosition() => MoveCamera(IsPastTraining ? GlobalMapHolder.CurrentUserPosition : CurrentDivisionPoint, instant: true);

    /// <summary>
    /// Points float a little above the ground, so the height is dropped to aim the camera at the
    /// ground itself.
    /// </summary>
    private void MoveCamera(Vector3 target, bool instant) => mapHolder!.GlobalMapCamera.SetCameraPosition(target with { Y = 0 }, instant);
}
