/*
 * Fills the large reward card and counts the player's stock up from what it was before the reward.
 * Init sets the pace and must come before a Load that counts. Load tells cards from materials,
 * works out the earlier stock and hands over to LoadCard or LoadMaterial, which show the final
 * numbers and then start a counting routine if there is a difference. FlyOut and FadeAway replay
 * the tweens gathered while the tree was built, and do not depend on the counting.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Widgets;

namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>The large card that comes out of a chest, and beside it the player's stock of it counting up.</summary>
public sealed partial class CardFromChest : Component
{
    private const string LevelText = "flash:1551866979757";
    private const string YourGoldText = "flash:1563987952944";
    private const string YourOrensText = "flash:1563987808850";

    /// <summary>
    /// Seconds for the whole count, shared out among its steps. The delay before the first step
    /// comes on top.
    /// </summary>
    private float progressTime;
    /// <summary>
    /// The most steps a material's count may take. Cards ignore it and count copy by copy.
    /// </summary>
    private int progressTicksAmount;
    private float progressDelay;
    private Routine? progressCoroutine;

    public int Sid { get; private set; }

    public void Init(float progressTime, int progressTicksAmount, float progressDelay) =>
        (this.progressTime, this.progressTicksAmount, this.progressDelay) = (progressTime, progressTicksAmount, progressDelay);

    /// <summary>The stock must hold the reward already.</summary>
    public void Load(int sid, int amountAdded)
    {
        Sid = sid;
        nameText.Text = TextTranslate.GetTitleForSid(sid);
        // A count still running for the previous reward would go on writing its numbers over this
        // one.
        StopRoutine(progressCoroutine);

        // Null when the sid is not a card, and the reward is then treated as a material.
        var card = DataUtility.Storage.GetObjectBySid<DataCard>(sid);
        // The rarity text's parent is the row that also holds the rarity icon, so both go
        // together.
        foreach (var part in (Node[])[CardItem.Node, cardInfoHolder, amountCardsAddedHolder, rarityText.Node.Parent!])
        {
            part.SetActive(card != null);
        }

        MaterialCardItem.SetActive(card == null);
        materialInfoHolder.SetActive(card == null);

        var owned = ManagerUtility.Instance.Stock.GetItemCount(sid);
        // With 50 owned and 20 added the count starts at 30. The floor of zero covers a reward
        // larger than the stock. When progress is off or the node is not active, both values are
        // equal and no routine starts.
        var before = playProgress && Node.ActiveInHierarchy ? Math.Max(0, owned - amountAdded) : owned;
        if (card == null)
        {
            LoadMaterial(before, owned);
        }
        else
        {
            LoadCard(card, amountAdded, before, owned);
        }
    }

    /// <summary>Spins out of the chest and lands in a burst; the text follows.</summary>
    public void FlyOut()
    {
        SoundUtils.PlaySfx(SoundNames.CardReveal);
        flight.ForEach(tween => tween.Restart());
    }

    public void FadeAway() => fading.ForEach(tween => tween.Restart());

    /// <summary>
    /// Counts one copy at a time, so more copies mean shorter waits: from 30 to 34 with a progress
    /// time of 1 second, each step waits 0.25.
    /// </summary>
    public IEnumerator<Wait> ProgressForCard(int current, int target, int maximum)
    {
        ShowCopies(current, maximum);
        yield return Wait.Seconds(progressDelay);
        var tick = Wait.Seconds(progressTime / Math.Max(1, target - current));
        while (current < target)
        {
            Count();
            ShowCopies(++current, maximum);
            yield return tick;
        }
    }

    public IEnumerator<Wait> ProgressForMaterial(int current, int target)
    {
        // Rounded up so that the count fits the allowed steps. For 250 more in 20 ticks the step
        // is 13, giving 19 full steps and a last one of 3.
        var step = Math.Max(1, Maths.CeilToInt((float)(target - current) / progressTicksAmount));
        ShowAmount(current, $"+{target - current}");
        yield return Wait.Seconds(progressDelay);
        var tick = Wait.Seconds(progressTime / Math.Max(1, Maths.CeilToInt((float)(target - current) / step)));
        while (current < target)
        {
            Count();
            // The cap keeps the last step from passing the target when the difference is not a
            // multiple of the step.
            current = Math.Min(target, current + step);
            ShowAmount(current, $"+{target - current}");
            yield return tick;
        }

        // Clears the "+0" that the last step leaves on the card.
        ShowAmount(target, "");
    }

    private void LoadMaterial(int before, int owned)
    {
        MaterialCardItem.Init(Sid, -1, null);
        yourMaterialIcon.Sprite = ManagerUtility.Sprite.GetCurrencySprite(Sid);
        if ((MaterialType)Sid is MaterialType.Gold or MaterialType.Oren)
        {
            yourMaterialText.Text = TextTranslate.GetTextByPath((MaterialType)Sid == MaterialType.Gold ? YourGoldText : YourOrensText);
        }

        Light(MaterialCardItem.ColorOf(Sid), CardRarity.Normal);
        // The final total stands if nothing is counted; otherwise the routine starts over from the
        // earlier amount.
        ShowAmount(owned, "");
        if (before < owned)
        {
            progressCoroutine = StartRoutine(ProgressForMaterial(before, owned));
        }
    }

    private void LoadCard(DataCard card, int amountAdded, int before, int owned)
    {
        var level = ManagerUtility.User.GetCardLevel(Sid);
        CardItem.Initialize(Sid, showMaxLevelShine: playProgress, showProgress: true);
        amountCardsAddedText.Text = $"+{amountAdded}";
        cardLevelText.Text = TextTranslate.Format(LevelText, level);
        rarityText.Text = TextTranslate.GetRarityForCard(card.rarity);
        resourceImg.Sprite = ManagerUtility.Sprite.GetCardByRarity(card.rarity);
        Light(Theme.Of(card.rarity), card.rarity);

        // Levelling up is paid in copies of the card itself, so its own sid is looked up in the
        // price of the next level. No price, or none in copies, gives 0.
        var needed = card.GetPrice(level + 1)?.GetValueOrDefault(Sid) ?? 0;
        canLevelUp = needed > 0;
        if (!canLevelUp)
        {
            TWDebug.Log($"<color=red>ERROR</color> Upgrade price is not set for sid {Sid} on level {level}");
            // With nothing to aim for, the stock itself becomes the goal. The bar ends full, as in
            // 7/7, and the arrow stays hidden because canLevelUp is false.
            needed = owned;
        }

        ShowCopies(owned, needed);
        if (before < owned)
        {
            progressCoroutine = StartRoutine(ProgressForCard(before, owned, needed));
        }
    }

    /// <summary>The rarer the card, the greater the show.</summary>
    private void Light(Color color, CardRarity rarity)
    {
        rarityText.Color = color;
        foreach (var light in lights)
        {
            light.Color = color;
        }

        // Relies on the order of the rarity values: Epic and those above it get the extra burst.
        // Materials are passed as Normal and so go without.
        grandBurst.SetActive(rarity >= CardRarity.Epic);
    }

    private void ShowCopies(int count, int maximum)
    {
        // A goal of zero shows a full bar and avoids a division by zero. With 12 of 10 copies the
        // bar stops at full, while the text still reads 12/10.
        progressBar.Value = maximum > 0 ? Maths.Clamp01((float)count / maximum) : 1;
        progressBar.progressBarImage!.Color = count >= maximum ? ManagerUtility.Sprite.cardsFull : ManagerUtility.Sprite.cardsNotFull;
        progressText.Text = $"{count}/{maximum}";
        upgradeArrow.SetActive(canLevelUp && count >= maximum);
    }

    private void ShowAmount(int owned, string coming) => (materialAmountText.Text, MaterialCardItem.AmountText.Text) = ($"{owned}", coming);

    private void Count()
    {
        SoundUtils.PlaySfx(SoundNames.CoinCount);
        countPulse.Restart();
    }

    /// <summary>
    /// Called when the card's spin finishes, so the fireworks start with the landing and not with
    /// the launch.
    /// </summary>
    private void Land() => bursts.GetAllInChildren<UiParticles>().ForEach(particles => particles.Play());
}
