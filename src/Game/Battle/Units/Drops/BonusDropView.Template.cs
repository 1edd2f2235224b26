/*
 * Builds the crate nodes from the crate templates and declares the fields that the other half of
 * the class plays with. Asset wraps each template in a factory, so a crate is built only when that
 * factory is called. Build joins the model, its glow particles, a ground shadow and an icon under
 * one root, and gives the two sprites a tween for each direction of fading.
 */
using GaleFront.Game.Battle.Units.Templates;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Drops;

public sealed partial class BonusDropView
{
    private const float AppearTime = 0.8f;
    private const float IconHeight = 1.7f;
    private const float IconSize = 0.9f;
    private const float GlowHeight = 0.06f;
    private const float GlowSize = 2;

    private readonly List<TweenAlpha> appearTweens = [];
    private readonly List<TweenAlpha> dissappearTweens = [];
    private List<ParticleEmitter> particles = [];
    private MapBonusDropType dropType;
    /// <summary>
    /// Seconds from the start of vanishing until the crate returns to the pool.
    /// </summary>
    private float removeDelay;
    /// <summary>
    /// Null when the model has no animator; the crate then only fades.
    /// </summary>
    private Animator? anim;

    /// <summary>The templates of all crates.</summary>
    public static BonusDropsAsset Asset() => new()
    {
        bonusDrops = [.. UnitTemplates.Crates.Select(crate => new BonusDropAssetItem(crate.Model, crate.Bonus, () => Build(crate).Node))],
    };

    private static BonusDropView Build(CrateTemplate crate)
    {
        var root = new Node(crate.Model);
        var model = root.AddChild(Models.Build(crate.Model));
        var view = new BonusDropView
        {
            dropType = crate.Bonus,
            removeDelay = crate.RemoveDelay,
            anim = model.GetInChildren<Animator>(),
            particles = root.AddChild(Models.Build("crate_glow")).GetAllInChildren<ParticleEmitter>(),
        };

        AddFading("Shadow", GlowHeight, new() { Sprite = Pictures.Get("ui_glow"), Color = crate.Glow, Size = new(GlowSize), Facing = SpriteFacing.Ground });
        AddFading("Icon", IconHeight, new() { Sprite = Pictures.Get(crate.Icon), Size = new(IconSize), Facing = SpriteFacing.Billboard });
        return root.Add(view);

        void AddFading(string name, float height, SpriteRenderer sprite)
        {
            var node = root.AddChild(new Node(name) { LocalPosition = Vector3.UnitY * height });
            node.Add(sprite);
            view.appearTweens.Add(node.Add(new TweenAlpha { From = 0, To = 1, Duration = AppearTime, RealTime = false }));
            // Half the removal delay, so the sprites are gone before the crate is pooled: a delay
            // of 3 gives a fade of 1.5.
            view.dissappearTweens.Add(node.Add(new TweenAlpha { From = 1, To = 0, Duration = crate.RemoveDelay / 2, RealTime = false }));
        }
    }
}
