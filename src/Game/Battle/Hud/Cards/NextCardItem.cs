using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Bars;
using GaleFront.Game.UI.Framework.Items;

namespace GaleFront.Game.Battle.Hud.Cards;

/// <summary>The preview of the card that will be dealt next.</summary>
public sealed class NextCardItem : ImageItemUI
{
    private CardFace face = null!;
    private IProgressBar progress = null!;
    private Tween positionTween = null!;

    public static NextCardItem Build() => Kit.Widget<NextCardItem>(item =>
    [
        CardFace.Build(ShadowMaskForCard.Build().Into(out item.progress)).Into(out item.face).Set(face => item.icon = face.Art)
            .SlidingIn(0, -2f * CardFace.Height, out item.positionTween),
    ]).Size(CardFace.Width, CardFace.Height);

    /// <summary>With nothing left to deal, the preview is blank.</summary>
    public void Init(int cardSid)
    {
        Sid = cardSid;
        var card = BattleCards.Find(cardSid);
        face.SetActive(card != null);
        if (card != null)
        {
            face.Show(card, ManagerUtility.User.GetCardLevel(cardSid));
            LoadIcon();
        }
    }

    /// <param name="val">How near the card is to being dealt, from 0 to 1.</param>
    public void SetMask(float val) => progress.Value = val;

    public void TogglePosition(bool visible) => positionTween.Play(visible);
}
