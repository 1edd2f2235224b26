/*
 * Runs the separate 3D scene in which a chest falls and opens. TakeOver swaps the menu's camera
 * for this one, also on the main canvas, and HandBack restores both. In between, LoadChestModel
 * prepares a hidden model and DropChest reveals it and starts its animation, in that order for
 * each chest. LateUpdate keeps the field of view matched to the canvas's shape.
 */
using GaleFront.Game.Core.Sound;

namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>The vault in which chests are opened: a camera that stands in for the menu's, a backdrop, and the chest on show.</summary>
public sealed class ChestStage : Component
{
    /// <summary>
    /// The stage's camera draws only this layer, so anything added to the scene later must be put
    /// on it to be seen.
    /// </summary>
    private const int StageLayer = 21;
    private const float ReferenceFieldOfView = 60;
    /// <summary>
    /// Must be present among the bundled chests, as it is looked up without a further fallback.
    /// </summary>
    private const string FallbackModel = "wooden_chest_preview";

    private static readonly Vector3 CameraPlace = new(0, 9, -10);
    private static readonly Vector3 ChestPlace = new(0, -56, 152);
    private static readonly Vector3 effectsPosition = new(0, 9, 400);

    private Camera windowCamera = null!;
    private Node chestHolder = null!;
    private Camera? menuCamera;
    private Canvas? mainCanvas;
    private Camera? oldCanvasCamera;
    /// <summary>
    /// The kind of chest that the current model was built for, or 0 when the next load must build
    /// one.
    /// </summary>
    private int currentChestModelSid;

    public ChestModel Chest { get; private set; } = null!;

    public static ChestStage Build()
    {
        var root = new Node(nameof(ChestStage));
        root.AddChild(WindowEffects());
        // Covers only the effects added so far. Chest models arrive later and get the layer in
        // LoadChestModel.
        root.SetLayerRecursively(StageLayer);
        root.SetActive(false);
        return root.Add(new ChestStage
        {
            chestHolder = root.AddChild(new Node("ChestHolder") { LocalPosition = ChestPlace }),
            windowCamera = root.AddChild(new Node("Camera") { LocalPosition = CameraPlace }).Add(new Camera
            {
                NearClip = 20,
                FarClip = 450,
                CullingMask = LayerMask.Of(StageLayer),
                BackgroundColor = Theme.Backdrop,
                Lighting = Lighting.Studio with { SunDirection = new(0.12f, -0.74f, 0.66f), ShadowDistance = 220 },
            }),
        });
    }

    /// <summary>
    /// Remembers the present cameras before replacing them. It must be paired with HandBack: a
    /// second call in a row would record the stage's own camera as the canvas's old one.
    /// </summary>
    public void TakeOver()
    {
        menuCamera = Camera.Main;
        menuCamera?.SetActive(false);
        mainCanvas = ManagerUtility.WindowManager.CanvasObject?.Get<Canvas>();
        oldCanvasCamera = mainCanvas?.Camera;
        mainCanvas?.Camera = windowCamera;
        SetActive(true);
    }

    /// <summary>Harmless when nothing was taken over.</summary>
    public void HandBack()
    {
        // Makes the next visit build a new model, even for the same kind of chest.
        currentChestModelSid = 0;
        SetActive(false);
        menuCamera.OrNull()?.SetActive(true);
        mainCanvas?.Camera = oldCanvasCamera;
        (menuCamera, mainCanvas) = (null, null);
    }

    /// <summary>Empties the stage, and keeps a chest of this kind ready for <see cref="DropChest"/>.</summary>
    public void LoadChestModel(int chestSid)
    {
        // Comes before the early return, so that a reused chest is hidden as well until DropChest.
        chestHolder.SetActive(false);
        if (chestSid == currentChestModelSid)
        {
            return;
        }

        var models = ManagerUtility.Bundles.Chests;
        // A chest whose preview name has no model of its own is shown with the fallback.
        var template = models.GetValueOrDefault(DataUtility.Storage.GetObjectPreview(chestSid) ?? "") ?? models[FallbackModel];
        chestHolder.DestroyChildren();
        Chest = ChestModel.Build(template()).Spawn(chestHolder);
        Chest.Node.SetLayerRecursively(StageLayer);
        currentChestModelSid = chestSid;
    }

    /// <summary>
    /// Needs a model from LoadChestModel. The holder is shown first, then the chest is put back in
    /// its starting place, since a reused model may still stand aside from its last opening.
    /// </summary>
    public void DropChest()
    {
        chestHolder.SetActive(true);
        Chest.StepAside.StopAtBeginning();
        Chest.Animator.SetTrigger(ChestModel.Start);
        SoundUtils.PlaySfx(SoundNames.ChestFall);
    }

    protected override void LateUpdate()
    {
        // A taller canvas sees more of the vault, so that the chest keeps its size and place among the cards.
        var windows = ManagerUtility.WindowManager;
        // Scales the half-height of the view, not the angle, because the visible height grows with
        // the tangent. At the reference height the angle stays 60 degrees; on a canvas 1.25 times
        // as tall it becomes about 71.6.
        var halfHeight = MathF.Tan(float.DegreesToRadians(ReferenceFieldOfView / 2)) * windows.CurrentResolution.Y / windows.ReferenceScreenHeight;
        windowCamera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(halfHeight));
    }

    private static Node WindowEffects()
    {
        var effects = Models.Build("vault_air");
        effects.LocalPosition = effectsPosition;
        effects.AddChild("Wall").Add(new SpriteRenderer { Sprite = Pictures.Get("chest_vault"), Size = new(1280, 640), SortingOrder = -10 });
        return effects;
    }
}
