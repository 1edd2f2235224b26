using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data;

/// <summary>The news feed. The game data carries no news, so it holds placeholders.</summary>
public sealed class DataNews
{
    private const int Placeholders = 5;

    public List<NewsItem> news { get; } = [];

    public void Init(JToken? data = null)
    {
        for (var i = 0; i < Placeholders; i++)
        {
            news.Add(new NewsItem("News from the front", "Esports", likesAmount: 256, time: ManagerUtility.unixTime.GetServerTime()));
        }
    }
}

/// <summary>One item of the news feed.</summary>
public sealed record NewsItem(string title, string category, int likesAmount, int time)
{
    public bool seenByPlayer { get; set; }
}
