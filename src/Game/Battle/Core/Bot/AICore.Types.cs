namespace GaleFront.Game.Battle.Core.Bot;

public sealed partial class AICore
{
    /// <summary>A squad's task. The numbers are ranks: a squad leaves its task only for a higher one.</summary>
    public enum Assignment
    {
        DeploySupport = 0,
        AttackEnemy = 1,
        CapturePoint = 2,
        PrepareForAttack = 3,
        DefendBase = 4,
        ReclaimPoint = 5,
    }

    /// <summary>The bot's rough idea of a squad's build.</summary>
    public enum UnitType
    {
        Light = 0,
        Assault = 1,
        Heavy = 2,
    }

    /// <summary>Something that the bot might do next.</summary>
    public sealed class Reaction(int priority = 0, int targetCell = 0, Assignment assignment = Assignment.DeploySupport)
    {
        public int priority { get; set; } = priority;

        public int targetCell { get; set; } = targetCell;

        public Assignment assignment { get; } = assignment;
    }

    /// <summary>How willing a squad is to be sent elsewhere. It grows with each decision and halves with each new order.</summary>
    public sealed class UnitWeight(int standartRedirectWeight, Assignment assignment, UnitType type)
    {
        public int redirectWeight { get; private set; }

        public Assignment assignment { get; private set; } = assignment;

        public UnitType type { get; } = type;

        public bool CanBeRedirected() => standartRedirectWeight * 0.5f < redirectWeight;

        public void Recover() => redirectWeight = Math.Min(redirectWeight + 1, standartRedirectWeight);

        public void UnitHasBeenRedirected(Assignment newAssignment)
        {
            assignment = newAssignment;
            redirectWeight = (int)MathF.Round(redirectWeight * 0.5f);
        }
    }

    /// <summary>The cells of one capture spot, nearest to the bot's start first.</summary>
    public sealed class Spot
    {
        private List<int> points = [];

        public void SetPoints(List<int> cells) => points = cells;

        public void SetPoint(int point, int counter)
        {
            if (counter >= 0 && counter < points.Count)
            {
                points[counter] = point;
            }
            else
            {
                points.Add(point);
            }
        }

        public int GetPoint(int counter) => counter >= 0 && counter < points.Count ? points[counter] : -1;
    }
}
