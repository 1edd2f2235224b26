/*
 * Walks through the card screens in one game session, in five parts that share the game field.
 * Play first prepares the account and grants the cards on which the later steps rely, then runs
 * the parts in order. Deck, Pages and Upgrade work through the menu's own buttons, while Unopened
 * and Widgets open windows and build widgets directly. Moment and Dialog do the timing and the
 * shots.
 */
using GaleFront.Game.Core;
using GaleFront.Game.Core.Localisation;
using GaleFront.Game.Data;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Explainers;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Cards.Upgrade;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Store;
using static GaleFront.Harness.Sid;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The deck and the collection, the pages of cards, an upgrade to its end, and the card windows that the menu does not open.</summary>
internal sealed class CardsChapter : Chapter
{
    /// <summary>
    /// Play sets this before it calls the other methods. Its local with using owns the session and
    /// disposes of it when Play ends, so the field is not to be used after that.
    /// </summary>
    private TestGame game = null!;

    protected override void Play()
    {
        using var launched = game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        // Level 12 gives Buggy its "last-level" page, and clearing slot 7 of deck 2 gives the
        // "empty-slot" shot.
        game.ChangeAccount(account => (account.Player.CardLevels[Buggy], account.Player.Decks[2][7]) = (12, EmptySlot), tellGame: false);
        game.Grant((Riflemen, 5), (Tank, 12), (Snipers, 3), (Flamers, 1), (Gyrocopters, 2), (GunNest, 1), (Torn, 1), (Alchemists, 1), (TankDestroyer, 1));
        Deck();
        Pages();
        Upgrade();
        Unopened();
        Widgets();
    }

    private void Deck()
    {
        game.OpenDeck();
        Shot("deck");
        game.PickDeck(2);
        Shot("empty-slot");
        // Back to deck 0 before equipping, so the emptied deck stays out of the steps that follow.
        game.PickDeck(0);
        game.TapCard(Snipers);
        Shot("card-actions");
        game.TapAndRest("EquipButton");
        Shot("equip");
        game.Tap("Slot4");
        // The two shots catch one flight, 0.2 and 0.5 seconds after the tap on the slot.
        Moment(0.2f, "equip-flight");
        Moment(0.3f, "equip-landing");
        game.EquipCard(Alchemists);
        Shot("hero-question");
        game.TapAndRest("CloseButton");
        game.EquipCard(TankDestroyer);
        Shot("hero-missing");
        game.Pass(2);
        game.Wheel(Screen.Size / 2, -10);
        Moment(0.5f, "collection");
    }

    private void Pages()
    {
        foreach (var (sid, name) in new[] { (Airship, "locked"), (Gyrocopters, "flyer"), (GunNest, "building"), (Flamers, "infantry"), (Barrage, "support"), (Gas, "gas"), (Buggy, "last-level"), (Walker, "hero") })
        {
            game.OpenCard(sid);
            Shot($"page-{name}");
            game.TapAndRest("BackButton");
        }

        // The hero's page leads to the page of its squad, where the upgrade is refused for want of
        // cards. The notice is shot early, and three seconds pass before going back.
        game.OpenCard(Walker);
        game.TapAndRest("SquadLink");
        game.Tap(CardSteps.UpgradeButton);
        Moment(0.45f, "too-few-cards");
        game.Pass(3);
        game.TapAndRest("BackButton");
    }

    /// <summary>
    /// Relies on the Tank cards granted in Play: there are enough of them for the upgrade, but not
    /// enough orens, so the purchase of the missing ones is part of the path.
    /// </summary>
    private void Upgrade()
    {
        game.OpenCard(Tank);
        Shot("page-upgradable");
        game.TapAndRest(CardSteps.UpgradeButton);
        Shot("missing-orens");
        game.Tap("BuyButton");
        // The times add up from the tap on BuyButton: 0.9, 1.9, 2.4 and 6.4 seconds. Changing one
        // moves the later shots too.
        Moment(0.9f, "upgrade-spending");
        Moment(1, "upgrade-charge");
        Moment(0.5f, "upgrade-level");
        Moment(4, "upgrade-result");
        game.TapAndRest("WindowUpgradeCardResult");
        Moment(1, "level-up-charge");
        Moment(3, "level-up");
        game.TapAndRest("CloseButton");
        game.TapAndRest("BackButton");
        // Both effects start from the middle of the screen in the same frame, so that one shot
        // shows a resource and a card in flight.
        CollectResourceEffectController.Instance!.PlayEffect(Gold, 50, new Vector3(Screen.Size / 2, 0));
        CollectResourceEffectController.Instance.PlayEffect(Airship, 5, new Vector3(Screen.Size / 2, 0));
        Moment(0.7f, "fly-in");
        game.Pass(2);
    }

    private void Unopened()
    {
        var windows = ManagerUtility.WindowManager;
        WindowCardInfo.Open(DataUtility.Storage.GetObjectBySid<DataCard>(Alchemists)!);
        Dialog("information");
        WindowSupportUpgrade.Open(Barrage);
        Dialog("support-upgrade");
        windows.OpenWindow<WindowTutorialCardsRarity>();
        Dialog("rarities");
        var superiority = windows.OpenWindow<WindowTutorialUnitsSuperiority>()!;
        // The animation is started by hand here. With the second that Dialog adds, it has run for
        // four seconds when the shot is taken.
        superiority.StartRoutine(superiority.Animate());
        game.Pass(3);
        Dialog("superiority");
    }

    private void Widgets()
    {
        game.TapAndRest("MapButton");
        var camera = Camera.Main!;
        // Just beyond the near plane, the row stands in front of the scene. Its width is taken
        // from the same distance, so its size on the screen stays the same if the near clip
        // changes.
        var distance = 2 * camera.NearClip;
        var row = CardItemForList.Build(worldSize: distance / 16).Spawn();
        row.Node.Position = camera.ViewportToWorldPoint(new Vector3(0.5f, 0.8f, distance));
        row.InitCard(Tank, 1250);
        Moment(0.2f, "world-row");

        var (left, right, title, question) = (HandCardsHolder.Build(0), HandCardsHolder.Build(1), RarityTitle.Build(), CardEquipOptions.Build());
        // The widgets are spawned before their Init calls. The question is filled only after the
        // "sample-hands" shot.
        Kit.Canvas(5, Kit.Backdrop(), Kit.Column(title, Kit.Row(left, right).Gap(160)), question).Spawn();
        title.Init(3, CardRarity.Epic);
        left.Init([]);
        right.Init([]);
        Moment(0.2f, "sample-hands");
        question.Init(Alchemists, Torn, TextTranslate.GetTextByPath("flash:1578152272676"), TextTranslate.GetTextByPath("flash:1578152257261"), null, null);
        Moment(0.5f, "equip-options");
    }

    /// <summary>
    /// Shoots the window that was just opened, then closes it with Back, so the next one doesn't
    /// open on top of it.
    /// </summary>
    private void Dialog(string name)
    {
        Moment(1, name);
        game.PressBack();
    }

    /// <summary>
    /// Time passes before the shot, so calls in a row measure from the previous shot and not from a
    /// common start.
    /// </summary>
    private void Moment(float seconds, string name)
    {
        game.Pass(seconds);
        Shot(name);
    }
}
