/*
 * Keeps one soldier per squad and shows one at a time on the stage. ShowUnit swaps the soldier,
 * taking it from unitsPreviews or, if it is not there yet, building it through AddPreview. A tap
 * starts PlayNextAnimation, which steps through the triggers and, for a shot, leaves KeepShooting
 * running. Both routines act on the soldier on show, so DeactivateModels stops them when it hides
 * that soldier.
 */
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Battle.Units.Templates;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.UI.Cards.Previews;

/// <summary>A squad's soldier, alive on a turntable: a drag spins it, and a tap has it stand, run and shoot in turn.</summary>
public sealed partial class UnitsPreview : Component
{
    private const int None = -1;
    private const float ShotInterval = 2;

    /// <summary>In a unit's local units: flyers hover too high for the stage.</summary>
    private const float FlyerDrop = 57;

    /// <summary>
    /// Keyed by squad sid. Hidden soldiers stay here and under modelsHolder for reuse.
    /// </summary>
    private readonly Dictionary<int, UnitPreview> unitsPreviews = [];
    /// <summary>
    /// Index into animationsToPlay of the step reached. ShowUnit puts it back to 0, so the first
    /// tap moves on to 1, Run.
    /// </summary>
    private int currentPlayedAnimation;
    private Routine? controlShotAnimationCoroutine;
    private Routine? playNextAnimationCoroutine;

    public static UnitsPreview? Instance => field = field.OrNull() ?? Scenes.Find<UnitsPreview>();

    /// <summary>The sid of the squad on show.</summary>
    public int current { get; private set; } = None;

    public UnitPreview? currentPreview { get; private set; }

    public Node PointOnCanvas => pointOnCanvas;

    /// <summary>False for anything but a squad, and for one whose model is in a bundle that has yet to come.</summary>
    public static bool CanShow(int squadSid) => TemplateOf(squadSid) is not null;

    public void ShowUnit(int squadSid)
    {
        Activate();
        // The soldier on show keeps its animation and angle. current is set even when no model was
        // found, so asking again for that sid also ends here.
        if (squadSid == current)
        {
            return;
        }

        DeactivateModels();
        modelsRotator.TurnBack();
        (current, currentPlayedAnimation) = (squadSid, 0);
        currentPreview = unitsPreviews.GetValueOrDefault(squadSid) ?? AddPreview(squadSid);
        currentPreview?.Show();
        if (currentPreview is null)
        {
            Log.Error($"No such model {squadSid} in list");
        }
    }

    public void Activate()
    {
        picture.SetActive(true);
        holder.SetActive(true);
    }

    public void Deactivate()
    {
        DeactivateModels();
        // Without this, showing the same squad again would end at the early return in ShowUnit,
        // with its soldier still hidden.
        current = None;
        picture.SetActive(false);
        holder.SetActive(false);
    }

    /// <summary>Moves the anchor and turns it to the main camera; the models keep facing as they did.</summary>
    public void InitializePosition(Vector3 pointOnCanvas)
    {
        // The facing is read before the anchor turns, because the models hang below it and would
        // turn along.
        var (anchor, facing) = (this.pointOnCanvas, modelsHolder.Rotation);
        anchor.Position = pointOnCanvas with { Z = anchor.Position.Z };
        if (Camera.Main is { } camera)
        {
            // Only the Y angle is used, so the stage stays upright when the camera is higher or
            // lower than the anchor.
            anchor.Rotation = Rotations.Euler(0, Rotations.Look(camera.Node.Position - anchor.Position).ToEuler().Y, 0);
        }

        modelsHolder.Rotation = facing;
    }

    /// <summary>A mesh has one material, so a model's second material is that of its second mesh.</summary>
    public void ChangeMetalMaterialOnModel(Node model) =>
        model.GetAllInChildren<MeshRenderer>(includeInactive: true).ElementAtOrDefault(1)?.Material = metalMaterialToChangeOn;

    public void StopControlShotAnimation() => CoroutineTools.StopAndNullCoroutine(ref controlShotAnimationCoroutine, this);

    public void StopPlayNextAnimation() => CoroutineTools.StopAndNullCoroutine(ref playNextAnimationCoroutine, this);

    protected override void WhenCreated()
    {
        holder.Spawn();
        modelsRotator.Init(() =>
        {
            // A second tap while the first still waits for Idle replaces that wait, so the two do
            // not both move the index on.
            StopPlayNextAnimation();
            playNextAnimationCoroutine = StartRoutine(PlayNextAnimation());
        });
    }

    // The stage is a scene's root of its own, and must not be drawn while its picture is hidden.
    protected override void WhenEnabled() => holder.SetActive(picture.Node.ActiveSelf);

    protected override void WhenDisabled() => holder.OrNull()?.SetActive(false);

    protected override void WhenDestroyed()
    {
        // The stage is a root of its own and not a child of this component, so it has to be
        // destroyed here.
        holder.OrNull()?.Destroy();
        film.Dispose();
    }

    /// <summary>
    /// Needs a card of type Squad with a main soldier, a template for that soldier and an existing
    /// model; if one is missing, the result is null.
    /// </summary>
    private static SoldierTemplate? TemplateOf(int squadSid) =>
        BattleCards.Find(squadSid) is DataSquad { _cardType: CardType.Squad, MainSoldier: { } soldier }
        && UnitTemplates.Soldiers.TryGetValue(soldier.sid, out var template) && Models.Exists(template.Model) ? template : null;

    private UnitPreview? AddPreview(int squadSid)
    {
        if (TemplateOf(squadSid) is not { } template)
        {
            return null;
        }

        var soldier = SoldierCommponent.Build(template with { Weapon = null });
        var unitClass = DataUtility.Storage.GetObjectBySid<DataSoldier>(soldier.soldierSid)!.u_type;
        soldier.Node.LocalScale = new Vector3(scales.GetValueOrDefault(unitClass, 1));
        soldier.Node.SetLayerRecursively(StageLayer);
        foreach (var renderer in soldier.renderersToChangeMaterial)
        {
            renderer.SetColor(ShaderValues.TintColor, Theme.BlueSide);
        }

        if (unitClass == UnitClassType.Airforces)
        {
            soldier.Node.LocalPosition = -Vector3.UnitY * FlyerDrop;
            soldier.ToggleShadow(false);
            soldier.GetAllInChildren<MeshRenderer>(includeInactive: true).ForEach(mesh => mesh.CastShadows = false);
        }

        return unitsPreviews[squadSid] = new UnitPreview(squadSid, soldier.Spawn(modelsHolder));
    }

    private void DeactivateModels()
    {
        // Hiding and resetting go through currentPreview, so it is cleared only after them.
        currentPreview?.Hide();
        currentPreview?.ResetTriggers();
        currentPreview = null;
        StopControlShotAnimation();
        StopPlayNextAnimation();
    }

    private IEnumerator<Wait> PlayNextAnimation()
    {
        // Ends at once when no soldier is on show or it has no animator.
        if (currentPreview is not { anim: { } animator } preview)
        {
            yield break;
        }

        // A shooting loop left running would fire Shot again over the new animation.
        StopControlShotAnimation();
        preview.Fire("Stop");
        while (animator.StateName != "Idle")
        {
            yield return Wait.Frame;
        }

        // With the three default triggers the index runs 1, 2, 0, so taps give Run, Shot, Stop. It
        // moves only after the wait, so an interrupted tap skips no step.
        currentPlayedAnimation = (currentPlayedAnimation + 1) % preview.animationsToPlay.Count;
        preview.Fire(preview.animationsToPlay[currentPlayedAnimation]);
        if (preview.animationsToPlay[currentPlayedAnimation] == "Shot")
        {
            controlShotAnimationCoroutine = StartRoutine(KeepShooting(preview, animator));
        }

        static IEnumerator<Wait> KeepShooting(UnitPreview preview, Animator animator)
        {
            while (true)
            {
                // Stands before the state check so that each pass gives up a frame; the continue
                // below would otherwise loop without end.
                yield return Wait.Frame;
                if (animator.StateName != "WaitFor")
                {
                    continue;
                }

                yield return Wait.Seconds(ShotInterval);
                preview.Fire("Shot");
            }
        }
    }
}
