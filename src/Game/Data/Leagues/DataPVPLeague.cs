/*
 * Reads three optional rating ranges of a catalogue league, each through ReadRange, which tells an
 * absent range from a damaged one.
 */
using GaleFront.Game.Core.Diagnostics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Leagues;

/// <summary>A league in its catalogue form: borders, and the rating that a win or a defeat moves.</summary>
public sealed class DataPVPLeague : StorageObject
{
    public List<string> maps = [];

    public string? Title => title;
    public string? Description => description;
    public int MinRating { get; private set; }
    public int MaxRating { get; private set; }
    public int MinWinRating { get; private set; }
    public int MaxWinRating { get; private set; }
    public int MinLoseRating { get; private set; }
    public int MaxLoseRating { get; private set; }

    public override void DataParce(JToken item)
    {
        (MinRating, MaxRating) = ReadRange(item.Optional("rating"), "");
        (MinWinRating, MaxWinRating) = ReadRange(item.Optional("won"), " for victory");
        (MinLoseRating, MaxLoseRating) = ReadRange(item.Optional("loose"), " for defeat");
    }

    private (int Min, int Max) ReadRange(JToken? range, string outcome)
    {
        // An absent or null range gives (0, 0) without a message.
        return range == null ? default : (Read("min"), Read("max"));

        int Read(string end)
        {
            // Once the range is there, a missing end throws, while a null or non-integer end is
            // logged and becomes 0: {"min": 100, "max": "x"} gives (100, 0).
            if (!range.RequiredOrNull(end).IsInt(out var value))
            {
                TWDebug.LogError($"No {end} rating for league {sid}{outcome}!");
            }

            return value;
        }
    }
}
