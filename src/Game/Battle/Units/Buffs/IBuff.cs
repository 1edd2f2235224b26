namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>A timed effect on a squad. Its lengths count ticks of one second.</summary>
public interface IBuff
{
    IUnit Unit { get; }

    /// <summary>A unit carries at most one buff of each id.</summary>
    int ID { get; }

    int Duration { get; }
    float BuffValue { get; }
    int RemainingTime { get; }
    bool IsStack { get; }
    bool IsGood { get; }

    void Refresh();
    void StartEffect();
    void TimeEffect();
    void EndEffect();
}
