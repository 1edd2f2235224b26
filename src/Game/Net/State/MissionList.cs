using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.State;

/// <summary>The current missions of one kind, in the server's order, with their progress and the rewards already taken.</summary>
internal sealed class MissionList
{
    private OrderedDictionary<int, int> progress = [];
    private HashSet<int> taken = [];

    public List<int> Ids => [.. progress.Keys];

    public int? ProgressOf(int id) => progress.TryGetValue(id, out var count) ? count : null;

    public bool IsTaken(int id) => taken.Contains(id);

    public void Load(JToken? block)
    {
        progress = new(block.Member("list").IntTable());
        taken = [.. block.Member("taken").Numbered().Select(entry => entry.Id)];
    }

    /// <summary>Puts a fresh mission in the place of a current one.</summary>
    public void Replace(int oldId, int newId)
    {
        if (!progress.ContainsKey(oldId))
        {
            return;
        }

        if (newId != oldId)
        {
            progress.Remove(newId);
        }

        progress.SetAt(progress.IndexOf(oldId), newId, 0);
    }
}
