using GaleFront.Game.Core.Formatting;

namespace GaleFront.Game.Data.Chests;

/// <summary>One chest in the player's queues, with its timer.</summary>
public class ChestBasic
{
    public string UniqID = "";
    public int Sid;
    public ChestInfo Info = new();
    public ChestOpenInfo OpenInfo = new();

    private int timeToOpen;
    private int openTime = -1;

    /// <summary>The seconds that opening takes, or those that are left once it has begun.</summary>
    public int OpenTime => OpenInfo.Finish < 1 ? FullOpenTime : Math.Min(FullOpenTime, SecondsUntilOpen);

    public ChestStates State =>
        OpenInfo.Finish != 0 && ManagerUtility.unixTime.GetServerTime() >= OpenInfo.Finish ? ChestStates.Opened
        : OpenInfo.Opening != 0 ? ChestStates.OpenProgress
        : ChestStates.ReadyToStart;

    public int SecondsUntilOpen => OpenInfo.Finish < 1 ? 0 : OpenInfo.Finish - ManagerUtility.unixTime.GetServerTime();

    /// <summary>The time to show; an opened chest keeps the last one.</summary>
    public TimeSpan GetOpenTimeSpan
    {
        get
        {
            var full = FullOpenTime;
            timeToOpen = State switch
            {
                ChestStates.ReadyToStart => full,
                ChestStates.OpenProgress => SecondsUntilOpen,
                _ => timeToOpen,
            };
            return TimeSpan.FromSeconds(timeToOpen);
        }
    }

    public string GetTimerString => IntegerCut.CutTime(GetOpenTimeSpan, true);

    public bool NeedTimer => State != ChestStates.Opened;

    // Looked up once, so that a change of league leaves the chest's time alone.
    private int FullOpenTime => openTime >= 0 ? openTime : openTime = LookUpOpenTime();

    private int LookUpOpenTime()
    {
        if (DataUtility.Rating.GetCurrentLeague()?.GetChestBySid(Sid) is { } chest)
        {
            return chest.TimeToOpen;
        }

        Log.Warning($"The player's league has no opening time for chest {Sid}; using its definition's.");
        return DataUtility.Storage.GetObjectBySid(Sid) switch
        {
            DataCardsboxRating rating => rating.TimeToOpen,
            DataCardBox box => box.TimeToOpen,
            _ => 0,
        };
    }
}
