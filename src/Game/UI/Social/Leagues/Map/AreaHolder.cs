using GaleFront.Game.Data.Leagues;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>One league's part of the map: a pin on each of its points, and a line from each point to the next.</summary>
public class AreaHolder : Component
{
    private bool hasCurrentLine;

    public required Func<DivisionItem> divisionItemPrefab { get; init; }

    public List<Node> divisionsPoints { get; } = [];

    public List<DivisionItem> divisionsItems { get; } = [];

    public List<DivisionsConnectionLine> divisionConnectionLines { get; } = [];

    /// <summary>The division that holds the player's rating, counted from 0.</summary>
    public int currentDivisionId { get; protected set; }

    public DataLeague? leagueData { get; private set; }

    public Vector3 AreaCenter => Node.Position;

    /// <param name="nextLeagueFirstPoint">Where the last line leads; the last area has no such line.</param>
    public virtual void Init(
        DataLeague? leagueData, Node divisionItemsHolder, Func<DivisionsConnectionLine> divisionConnectionLinePrefab, int userRating, Node? nextLeagueFirstPoint)
    {
        ArgumentNullException.ThrowIfNull(leagueData);
        (this.leagueData, currentDivisionId, hasCurrentLine) = (leagueData, 0, false);
        CreateItems(divisionItemsHolder, divisionConnectionLinePrefab);

        var borders = leagueData.RatingBorders;
        var step = Maths.RoundToInt((borders.to - borders.from) / (float)divisionsItems.Count);
        foreach (var (index, item) in divisionsItems.Index())
        {
            var lower = borders.from + index * step;
            var mode = userRating < lower ? DivisionItemMode.LockedDivision
                : userRating < lower + step ? DivisionItemMode.CurrentDivision
                : DivisionItemMode.PassedDivision;
            item.Init(leagueData, lower, GetDivisionPoint(index), index + 1);
            item.SetDisplayMode(mode);

            var isCurrent = mode == DivisionItemMode.CurrentDivision;
            var hasLine = DrawLine(index, nextLeagueFirstPoint, mode, isCurrent ? (float)(userRating - lower) / step : 0);
            if (isCurrent)
            {
                (currentDivisionId, hasCurrentLine) = (index, hasLine);
            }
        }
    }

    /// <summary>Counted from 0; a number outside the area gives its nearest end.</summary>
    public virtual Node GetDivisionPoint(int divisionId) => divisionsPoints[Math.Clamp(divisionId, 0, divisionsPoints.Count - 1)];

    /// <summary>Where none of the area's lines carries the player, stands them on its nearest end.</summary>
    public void HoldPlayer(int userRating)
    {
        if (hasCurrentLine)
        {
            return;
        }

        currentDivisionId = userRating < leagueData!.RatingBorders.from ? 0 : divisionsPoints.Count - 1;
        GlobalMapHolder.SetCurrentUserPosition(GetDivisionPoint(currentDivisionId).Position);
    }

    protected void CreateItems(Node divisionItemsHolder, Func<DivisionsConnectionLine> divisionConnectionLinePrefab)
    {
        if (divisionsItems.Count > 0)
        {
            return;
        }

        foreach (var point in divisionsPoints)
        {
            divisionsItems.Add(divisionItemPrefab().Spawn(divisionItemsHolder));
            divisionConnectionLines.Add(divisionConnectionLinePrefab().Spawn(point));
        }
    }

    /// <summary>Draws the line that leaves a point, and says whether it has anywhere to go.</summary>
    protected bool DrawLine(int index, Node? nextLeagueFirstPoint, DivisionItemMode mode, float progress)
    {
        if ((divisionsPoints.ElementAtOrDefault(index + 1) ?? nextLeagueFirstPoint) is not { } end)
        {
            return false;
        }

        var look = mode switch
        {
            DivisionItemMode.PassedDivision => DivisionLineMode.SolidBlue,
            DivisionItemMode.CurrentDivision => DivisionLineMode.SolidCurrent,
            _ => DivisionLineMode.SolidDark,
        };
        divisionConnectionLines[index].Init(divisionsPoints[index], end);
        divisionConnectionLines[index].SetLine(look, progress);
        return true;
    }
}
