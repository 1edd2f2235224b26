using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Leagues;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Bots;

/// <summary>Dresses the bot as a fair opponent: its name, level, rating and card levels follow the player's.</summary>
public sealed class DataBots
{
    private const int MaxBotLevel = 1000;
    private const int StreakThatShiftsLevel = 3;

    private static readonly List<string> botsNames = [];
    private static string? lastGivenBotName;

    public static LevelModificationTable levelModification { get; private set; } = new();

    private static LocalSessionData Session => LocalPlayerDataManager.Instance.LocalSessionData;

    public static void Init(JToken botsData)
    {
        botsNames.AddRange(AIBotsAsset.BuiltIn.AIPlayers.Select(profile => profile.Name));
        levelModification = GameJson.Map<LevelModificationTable>(botsData);
        levelModification.Init();
    }

    /// <summary>A random name, never the same twice running.</summary>
    public static string? GetBotName()
    {
        if (botsNames.Count < 2)
        {
            return botsNames.FirstOrDefault();
        }

        var index = Rng.Range(0, botsNames.Count - 1);
        return lastGivenBotName = botsNames[botsNames[index] == lastGivenBotName ? index + 1 : index];
    }

    public static int GetBotLevel()
    {
        var shift = Session.WinsRatingInRow >= StreakThatShiftsLevel ? 1 : Session.LosesRatingInRow >= StreakThatShiftsLevel ? -1 : 0;
        return Math.Clamp(ManagerUtility.User.UserInfoData.level + shift, 1, MaxBotLevel);
    }

    // The player's own rating always lies within the player's league.
    public static int GetBotRating() => DataRating.PlayerRating;

    /// <summary>The player's level of each card, shifted up on a winning streak and down on a losing one.</summary>
    public static Dictionary<int, int> GetBotCardLevels(IEnumerable<DataCard> cardsDataPool)
    {
        var player = ManagerUtility.User.UserInfoData;
        var (table, streak) = player.statistic.global.battle.total_battles > DataUtility.Options.botFightsAfterTutorial
            ? levelModification.ChooseTable(Session.WinsRatingInRow, Session.LosesRatingInRow, player.winrate)
            : default;

        var levels = new Dictionary<int, int>();
        foreach (var card in cardsDataPool)
        {
            var level = ManagerUtility.User.GetCardLevel(card.sid) + levelModification.GetModifier(table, streak, card.rarity);
            levels.TryAdd(card.sid, Math.Max(card.startLevel, Math.Min(level, card.MaxLevel)));
        }

        return levels;
    }

    /// <summary>By how many levels the bot's cards differ from the player's, by kind of streak, its length and rarity.</summary>
    public sealed class LevelModificationTable
    {
        public int winRatePercent;
        public Dictionary<string, Dictionary<string, List<int>>> tables = [];

        private Dictionary<int, Dictionary<int, List<int>>> modifiers = [];

        /// <summary>The streak from which a table applies: the first that it lists. A missing table never applies.</summary>
        public int minWins { get; private set; } = int.MaxValue;
        public int minLoses { get; private set; } = int.MaxValue;

        public void Init()
        {
            modifiers = tables.ToDictionary(table => GameJson.Int(table.Key), table => table.Value.WithSidKeys());
            minWins = Table(BotCardsLevelModificationTableType.WinStreak).Keys.FirstOrDefault(int.MaxValue);
            minLoses = Table(BotCardsLevelModificationTableType.LooseStreak).Keys.FirstOrDefault(int.MaxValue);
        }

        public (BotCardsLevelModificationTableType Table, int Streak) ChooseTable(int wins, int loses, float winRate)
        {
            if (wins >= minWins)
            {
                return (winRate > winRatePercent ? BotCardsLevelModificationTableType.WinStreakRate : BotCardsLevelModificationTableType.WinStreak, wins);
            }

            if (loses >= minLoses)
            {
                return (winRate < winRatePercent ? BotCardsLevelModificationTableType.LooseStreakRate : BotCardsLevelModificationTableType.LooseStreak, loses);
            }

            return default;
        }

        /// <summary>The listed streak nearest to the actual one; of two equally near, the later.</summary>
        public int GetClosestWinsAmount(BotCardsLevelModificationTableType tableType, int actualWins) =>
            Table(tableType).Keys.Reverse().DefaultIfEmpty().MinBy(streak => Math.Abs(actualWins - streak));

        /// <summary>0 where the table, its row or the rarity is missing.</summary>
        public int GetModifier(BotCardsLevelModificationTableType tableType, int streak, CardRarity rarity) =>
            Table(tableType).GetValueOrDefault(GetClosestWinsAmount(tableType, streak))?.ElementAtOrDefault((int)rarity) ?? 0;

        private Dictionary<int, List<int>> Table(BotCardsLevelModificationTableType type) => modifiers.GetValueOrDefault((int)type) ?? [];
    }
}
