using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.UI.Cards.Info;

/// <summary>The unit classes against which a card is strong, weak or useless. A group with none in it is not shown.</summary>
public sealed class SuperiorityImagesHolder : Component
{
    private readonly List<SuperiorityIcon> superiorityImages = [];
    private Node strongHolder = null!;
    private Node weakHolder = null!;
    private Label weakCaption = null!;
    private Node noInteractionHolder = null!;

    /// <summary>As wide as its row or column lets it be.</summary>
    public static SuperiorityImagesHolder Build()
    {
        var section = new SuperiorityImagesHolder();
        return Kit.Row(
                Group(Kit.Note(CardTexts.Strong).Tinted(Theme.Gold), Kit.Row().Into(out section.strongHolder)),
                Group(Kit.Note().Tinted(Theme.Text).Into(out section.weakCaption), Kit.Row().Into(out section.weakHolder)),
                Group(Kit.Note(CardTexts.Useless), Kit.Row().Into(out section.noInteractionHolder)))
            .Gap(56).Pad(new Insets(16, 0)).On("ui_well").Height(HeroSkillHolder.Height).GrowWidth().As(section);

        static LinearLayout Group(Label caption, LinearLayout icons) => Kit.Column(caption, icons.Gap(12)).Gap(6);
    }

    public void InitSuperiorityImages(IReadOnlyDictionary<UnitClassType, float> factors)
    {
        DestroyIcons();

        // Full damage is no weakness, though it falls in the same group.
        weakCaption.Saying(factors.Values.Contains(1) ? CardTexts.Hits : CardTexts.Weak);
        foreach (var (unitClass, factor) in factors)
        {
            var holder = factor == 0 ? noInteractionHolder : factor > 1 ? strongHolder : weakHolder;
            holder.Parent!.SetActive(true);
            superiorityImages.Add(SuperiorityIcon.Build().Spawn(holder));
            superiorityImages[^1].Init(factor, unitClass);
        }
    }

    public void DestroyIcons()
    {
        superiorityImages.ForEach(icon => icon.Node.DestroyNow());
        superiorityImages.Clear();
        foreach (var holder in (Node[])[strongHolder, weakHolder, noInteractionHolder])
        {
            holder.Parent!.SetActive(false);
        }
    }
}
