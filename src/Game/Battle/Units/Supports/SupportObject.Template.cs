/*
 * Turns a template into a support node that a pool can hold. The kind picks the subclass and the
 * cast sound, and the other values fill the fields that CastSpell, Spell and Remove run on. A cast
 * model or crater that the template leaves out stays null, and those methods skip it. The card's
 * data comes from OnPop, not from here, so a support must be popped before it is cast.
 */
using GaleFront.Game.Battle.Units.Templates;
using GaleFront.Game.Core.Sound;

namespace GaleFront.Game.Battle.Units.Supports;

public abstract partial class SupportObject
{
    private const float CraterHeight = 0.04f;

    private int sid;
    private float startDelay;
    private float removeObjectTime;
    private bool isVibraOn;
    private SupportHitMarkScript MarkScript = null!;
    private TweenAlpha? CraterTween;

    /// <summary>What falls or gathers while the support is cast.</summary>
    protected Node? CastObject { get; private set; }

    public static SupportObject Build(SupportTemplate template)
    {
        (SupportObject support, string castSound) = template.Kind switch
        {
            SupportKind.Artillery => ((SupportObject)new ArtillerySupport(), "Support_Artillery"),
            SupportKind.PoisonCapsule => (new PoisonCapsuleSupport(), "Support_Gas"),
            SupportKind.ElectricShock => (new ElectricShockOrder(), "Support_Shock"),
            SupportKind.TornHealing => (new TornHealingSupport(), "Support_Heal"),
            SupportKind.MonarchBoots => (new MonarchBootsSupport(), "Support_Shield"),
            _ => throw new ArgumentException($"Support {template.Sid} is of no known kind."),
        };

        var root = new Node($"{template.Kind} support");
        root.Add(new EventSounds(new EventSounds.Entry(nameof(SfxEventType.PlayCast), castSound)));
        if (template.StrikeSound is { } strikeSound)
        {
            root.Add(new EventSounds(new EventSounds.Entry(nameof(SfxEventType.PlayDamage), strikeSound)));
        }

        support.sid = template.Sid;
        support.startDelay = template.StartDelay;
        support.removeObjectTime = template.RemoveTime;
        support.isVibraOn = template.Vibrate;
        support.MarkScript = SupportHitMarkScript.Build(template.Mark);
        root.AddChild(support.MarkScript.Node);
        if (template.Cast is { } cast)
        {
            support.CastObject = root.AddChild(Models.Build(cast));
            // CastSpell shows it and Remove hides it again, so that a reused support starts
            // without it.
            support.CastObject.SetActive(false);
        }

        if (template.Crater is { } picture)
        {
            var crater = root.AddChild(new Node("Crater") { LocalPosition = Vector3.UnitY * CraterHeight });
            crater.Add(new SpriteRenderer { Sprite = Pictures.Get(picture), Size = new Vector2(template.CraterSize), Facing = SpriteFacing.Ground });
            // The fade lasts as long as the wait from strike to removal, so the picture is gone
            // just as the support leaves. Spell restarts it for each cast.
            support.CraterTween = crater.Add(new TweenAlpha { From = 1, To = 0, Duration = template.RemoveTime, RealTime = false });
            crater.SetActive(false);
        }

        return root.Add(support);
    }
}
