using GaleFront.Game.Core.Timing;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>The league map in the world: the training area, and after it an area for each league.</summary>
public sealed partial class GlobalMapHolder : Component
{
    private const string varName = ShaderValues.Transparency;
    private const float FadeInDelay = 0.2f;

    private GlobalMapCamera? mapCamera;
    private Routine? fadeIn;
    private bool divisionItemsAnimationPlayed;

    /// <summary>Outlives the map: a new menu starts with the position that the last one had.</summary>
    public static Vector3 CurrentUserPosition { get; private set; }

    /// <summary>In full opacity per second.</summary>
    public float divisionItemsAnimationSpeed { get; init; } = 1;

    public required List<Material> divisionItemsMaterials { get; init; }

    public required AreaHolder TutorialArea { get; init; }

    /// <summary>In the order of the leagues. The last leagues may have none.</summary>
    public required List<AreaHolder> areas { get; init; }

    /// <summary>By league id.</summary>
    public Dictionary<int, AreaHolder> areaHolders { get; } = [];

    public GlobalMapCamera GlobalMapCamera => mapCamera ??= Scenes.Find<GlobalMapCamera>()!;

    public static void SetCurrentUserPosition(Vector3 position) => CurrentUserPosition = position;

    /// <summary>Builds or refreshes every area, and gives the number of league areas.</summary>
    public int Init(Node divisionItemsHolder, Func<DivisionsConnectionLine> divisionConnectionLinePrefab, int userRating)
    {
        SetActive(true);
        ActivateCameraMovement(true);
        TutorialArea.Init(null, divisionItemsHolder, divisionConnectionLinePrefab, userRating, areas[0].GetDivisionPoint(0));
        foreach (var (index, (area, league)) in areas.Zip(DataUtility.Rating.Leagues).Index())
        {
            area.Init(league, divisionItemsHolder, divisionConnectionLinePrefab, userRating, areas.ElementAtOrDefault(index + 1)?.GetDivisionPoint(0));
            areaHolders.TryAdd(league.ID, area);
        }

        NearestArea(userRating).HoldPlayer(userRating);
        return areas.Count;
    }

    /// <summary>The area of a rating's league or, where there is none, the one whose borders come closest.</summary>
    public AreaHolder NearestArea(int rating) => areaHolders.Values.MinBy(area =>
        Math.Abs(rating - Math.Clamp(rating, area.leagueData!.RatingBorders.from, area.leagueData.RatingBorders.to)))!;

    public void Deactivate()
    {
        ActivateCameraMovement(false);
        SetActive(false);
    }

    public void ActivateCameraMovement(bool activate) => GlobalMapCamera.Enabled = activate;

    protected override void WhenEnabled()
    {
        GlobalMapCamera.CameraMoveEnable = true;
        if (!divisionItemsAnimationPlayed)
        {
            fadeIn = StartRoutine(FadeInItems());
        }
    }

    protected override void WhenDisabled()
    {
        GlobalMapCamera.CameraMoveEnable = false;
        CoroutineTools.StopAndNullCoroutine(ref fadeIn, this);
        FinishFadeIn();
    }

    private IEnumerator<Wait> FadeInItems()
    {
        SetTransparency(0);
        yield return Wait.Seconds(FadeInDelay);
        for (var progress = 0f; progress < 1; progress += Clock.DeltaTime * divisionItemsAnimationSpeed)
        {
            SetTransparency(progress);
            yield return Wait.Frame;
        }

        FinishFadeIn();
    }

    private void FinishFadeIn()
    {
        SetTransparency(1);
        divisionItemsAnimationPlayed = true;
    }

    private void SetTransparency(float value)
    {
        foreach (var material in divisionItemsMaterials)
        {
            material.SetFloat(varName, value);
        }
    }
}
