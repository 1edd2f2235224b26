using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.UI.Cards.Info;

/// <summary>The unit classes against which a card is strong, weak or useless. A group with none in it is not shown.</summary>
public sealed class SuperiorityImagesHolder : Component
{
    private readonly List<SuperiorityIcon> superiorityImages = [];
    private Node strongHolder = null!;
    private Node weakHolder = null!;
    private Node noInteractionHolder = null!;

    /// <summary>As wide as its row or column lets it be.</summary>
    public static SuperiorityImagesHolder Build()
    {
        var section = new SuperiorityImagesHolder();
        return Kit.Row(
                Group(CardTexts.Strong, Theme.Good, Kit.Row().Into(out section.strongHolder)),
                Group(CardTexts.Weak, Theme.Gold, Kit.Row().Into(out section.weakHolder)),
                Group(CardTexts.Useless, Theme.BadText, Kit.Row().Into(out section.noInteractionHolder)))
            .Gap(56).Pad(new Insets(16, 0)).On("ui_well").Height(HeroSkillHolder.Height).GrowWidth().As(section);

        static LinearLayout Group(string caption, Color color, LinearLayout icons) => Kit.Column(Kit.Note(caption).Tinted(color), icons.Gap(12)).Gap(6);
    }

    public void InitSuperiorityImages(IReadOnlyDictionary<UnitClassType, float> factors)
    {
        DestroyIcons();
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
