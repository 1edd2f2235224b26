/*
 * Builds and fills one player's entry in a season's top, either as a flat list row or as a podium
 * tile. Both builders hand their layout to On, which makes it tappable, and Init then fills the
 * same fields in either look. MarkStickedItem has to follow Init, because Init dresses the same
 * back image and puts the shade back to its start. The entry keeps the uid it was last filled with
 * and passes it to the click action.
 */
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Social.Rating;

/// <summary>One player of a season's top.</summary>
public sealed class TopRatingItem : Component
{
    private const float topPlaceHeight = 104;
    private const float simplePlaceHeight = 84;
    private const float TileHeight = 168;

    /// <summary>
    /// Created with the object, because Shade attaches it while the layout is still being built. It
    /// starts from 0, so the shade stays unseen until played.
    /// </summary>
    private readonly TweenAlphaUI userBackTween = new() { from = 0 };
    private Image backImage = null!;
    private Image placeInListBackImage = null!;
    private Image leagueImage = null!;
    private Label playerLevelText = null!;
    /// <summary>
    /// Null in a tile, which is built without a number. Init takes the null as the sign of a tile
    /// when it picks the height.
    /// </summary>
    private Label? indexText;
    private PlayerName playerNameText = null!;
    private Label ratingText = null!;
    private Action<string>? OnClickAction;

    public string playerId { get; private set; } = "";

    public int Place { get; private set; }

    public static TopRatingItem Build()
    {
        var item = new TopRatingItem();
        return item.On(Kit.Row(
            item.Shade(),
            item.Back(),
            Kit.Box(Kit.Icon("ui_clear").Size(136, 92).Into(out item.placeInListBackImage), Kit.Heading().Into(out item.indexText)).Size(136, 80),
            Kit.Icon("ui_clear", 72).Into(out item.leagueImage),
            PlayerName.Build(Theme.LeadSize).Into(out item.playerNameText),
            Kit.Label("", Theme.CaptionSize).Width(170).Aligned(Anchor.Left).Into(out item.playerLevelText),
            item.Score()));
    }

    /// <summary>One step of the archive's podium.</summary>
    public static TopRatingItem BuildTile()
    {
        var item = new TopRatingItem();
        return item.On(Kit.Column(
                item.Shade(),
                item.Back(),
                Kit.Row(Kit.Icon("ui_clear").Size(136, 92).Into(out item.placeInListBackImage), Kit.Spacer(), item.Score()).Gap(0).GrowWidth(),
                Kit.Row(
                        Kit.Icon("ui_clear", 64).Into(out item.leagueImage),
                        Kit.Column(PlayerName.Build(Theme.CaptionSize).Into(out item.playerNameText), Kit.Note().Into(out item.playerLevelText))
                            .Gap(0).Aligned(Anchor.Left).GrowWidth())
                    .Gap(8).GrowWidth())
            .Gap(0));
    }

    /// <returns>The row's height.</returns>
    public float Init(int index, TopPlayerData playerData)
    {
        var own = ManagerUtility.User.UserInfoData;
        var onPodium = index <= Podium.Places;
        Place = index;
        playerId = playerData.uid;
        Podium.Dress(index, backImage, placeInListBackImage);
        // A refilled entry may still carry the shade of an earlier mark, so it is taken back here.
        userBackTween.StopAtBeginning();
        indexText?.Text = onPodium ? "" : $"{index}";
        playerLevelText.Text = $"{TextTranslate.GetTextByPath(TermTexts.Level)} {playerData.level}";
        playerLevelText.Color = onPodium || playerId == own.uID ? Theme.Text : Theme.QuietText;
        playerNameText.Show(playerData.aka == own.aka ? TextTranslate.Format(RatingTexts.OwnName, playerData.aka) : playerData.aka);
        ratingText.Text = $"{playerData.rating}";
        leagueImage.Sprite = ManagerUtility.Sprite.GetLeagueSprite(playerData.globalRating);
        // A tile has one fixed height. Among flat rows, the podium places and the player's own row
        // are taller: at place 50 the player's own row gets 104 and another's gets 84.
        return this.Height(indexText is null ? TileHeight + Theme.Gap : onPodium || playerId == own.uID ? topPlaceHeight : simplePlaceHeight).RectNode.Height;
    }

    /// <param name="shade">Darkens the list round a row that lies over it.</param>
    public void MarkStickedItem(bool mark, bool shade)
    {
        backImage.Color = ManagerUtility.Sprite.userPlaceInRating;
        backImage.SetActive(mark);
        // Rewinding first lets a repeated mark fade in from the start, and leaves the shade hidden
        // when none is asked for.
        userBackTween.StopAtBeginning();
        if (shade)
        {
            userBackTween.PlayForward();
        }
    }

    /// <summary>
    /// A later action replaces the earlier one; they do not add up.
    /// </summary>
    public void SetOnClickAction(Action<string> action) => OnClickAction = action;

    public void Interaction() => OnClickAction?.Invoke(playerId);

    /// <summary>
    /// The tap is bound to Interaction, which looks up the action and the uid at the moment of the
    /// tap. Both may therefore be set after building.
    /// </summary>
    private TopRatingItem On(LinearLayout look) =>
        Kit.Tappable(look.Pad(new Insets(16, 0, 20, 0)).Height(simplePlaceHeight).GrowWidth().Named(nameof(TopRatingItem)), Interaction).As(this);

    /// <summary>
    /// The negative insets let the fade reach beyond the row's own edges, over the list around it.
    /// </summary>
    private Image Shade() => Kit.Image("ui_fade").Tinted(Theme.Ink).Fill(new Insets(-12, -56, -12, 0)).With(userBackTween);

    private Image Back() => Kit.Image("ui_panel_raised").Fill().Holding(Kit.Image("rating_row").Fill().Into(out backImage));

    private LinearLayout Score() =>
        Kit.Row(Kit.Icon("icon_season", 48), Kit.Heading("", Theme.LeadSize).GrowWidth().Aligned(Anchor.Right).Into(out ratingText))
            .Gap(4).Pad(new Insets(10, 0, 18, 0)).Size(176, 60).On("ui_plate", Theme.Shade);
}
