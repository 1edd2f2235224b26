/*
 * Shows the rating before and after there is anything in it, then the profiles, rewards, archive,
 * help and renaming reached from it. The two-argument Tap names a target and a picture, while
 * game.Tap just moves on. The rating is left before players and battles are added, and opened anew
 * to show them.
 */
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Social;
using GaleFront.Game.UI.Social.Rating;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The rating tab from an empty top to a climb past the bots, and the profiles that its rows lead to.</summary>
internal sealed class RatingChapter : SocialChapter
{
    protected override void Play()
    {
        using var game = Start();
        game.OpenRating();
        Show("empty");
        game.Tap(MainWindow.Instance!.mapButton);
        game.AddPlayer("Iron_Maiden_1917", wins: 40);
        game.AddPlayer("Штурман", wins: 14);
        game.SettleBattles(wins: 3, defeats: 1);
        game.OpenRating();
        Show("top");
        Tap("StickedItem", "own-row");
        game.Wheel(Screen.Size / 2, 5);
        Show("pinned");
        // The row must belong to a bot and be tappable where it now lies, as rows may be scrolled
        // away or covered. First throws if none fits.
        game.Tap(game.Visible<TopRatingItem>().First(row => row.GetInChildren<PlayerName>()!.IsBot && game.CanTap(row.Node)));
        Show("bot-profile");
        game.PressBack();
        Tap("RewardsButton", "rewards");
        Tap("ArchiveButton", "archive-empty");
        Tap("InfoButton", "help");
        game.Tap("NextButton");
        Tap("NextButton", "help-bots");
        game.Tap("InfoPanel/CloseButton");
        Tap("PlayerItem", "profile");
        Tap("EditNameButton", "rename");
        game.Tap("InputField");
        game.Type("Storm Petrel");
        Show("rename-typed");
        Tap("RenameButton", "renamed");
        Tap("EditNameButton", "rename-paid");
    }
}
