using GaleFront.Game.Core;
using GaleFront.Game.Core.Localisation;

namespace GaleFront.Game.Tests.Core;

public sealed class StartUpTests
{
    private static readonly TestGameOptions BeforeFirstFrame = new() { WaitForMenu = false };

    [Fact]
    public Task Launch_reaches_the_menu_with_the_next_league_downloaded_and_a_second_one_takes_it_from_the_cache() => TestGame.Run(
        game =>
        {
            Assert.True(ManagerUtility.User.UserStateReceived);
            Assert.Equal("en", Lang.currentLanguage);
            Assert.True(Scenes.CanLoad("Map_Desert_Oasis"));
            Assert.False(Scenes.CanLoad("Map_Forest_Lakes"));
            Assert.NotEqual(0ul, ManagerUtility.Bundles.bytesToLoad);
            game.Notes["player"] = ManagerUtility.User.UserInfoData.uID!;
        },
        game =>
        {
            Assert.Equal(game.Notes["player"], ManagerUtility.User.UserInfoData.uID);
            Assert.True(Scenes.CanLoad("Map_Desert_Oasis"));
            Assert.Equal((0ul, 0ul), (ManagerUtility.Bundles.bytesToLoad, ManagerUtility.Bundles.bytesLoaded));
        });
}
