/*
 * Builds a mock menu page out of the kit's widgets, with no game started behind it, and
 * photographs it in several states. Play spawns the canvas from Gallery, works its input field and
 * dropdown by node name, then hangs the Reward dialog under the same canvas. Gallery is put
 * together from Missions, Offers and Controls, which return layouts and keep no state. The
 * finished screen is captured into a texture before the canvas is destroyed, because Extras shows
 * that capture on a canvas of its own.
 */
namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Every widget of the kit, as a page and under a dialog.</summary>
internal sealed class KitChapter : Chapter
{
    protected override void Play()
    {
        var ui = new UiDriver();
        var canvas = Kit.Canvas(0, Gallery()).Spawn();
        ui.Tap("Name");
        // The tap on the field has to come first, since typing names no target. The Cyrillic text
        // puts a second script in the picture beside the Latin labels.
        ui.Type("Капитан Шквал");
        Frames.Pass(1);
        Shot("widgets");

        // The list is photographed while it hangs open; picking an option afterwards closes it, so
        // it does not cover the dialog that follows.
        ui.Tap("League");
        Frames.Pass(1);
        Shot("dropdown");
        ui.Tap("Option1");

        // Spawned under the canvas's node, the dialog lies over the gallery and goes away together
        // with it when that node is destroyed.
        Reward().Spawn(canvas.Node);
        Frames.Pass(1);
        Shot("dialog");

        // Half the screen each way keeps its proportions: a 1920 by 1080 window gives a texture of
        // 960 by 540.
        var capture = new RenderTexture(Screen.Width / 2, Screen.Height / 2);
        Graphics.Capture(capture);
        // The capture must be taken before this, while page and dialog still stand. Destroying
        // them at once leaves the screen free for what Extras spawns in the same frame.
        canvas.Node.DestroyNow();
        Extras(capture);
        Frames.Pass(1);
        Shot("extras");
    }

    /// <summary>A captured frame, fills and particles on a camera's canvas, and text that stands in the world.</summary>
    private static void Extras(Texture capture)
    {
        // The camera stands 5 up and 10 back, tilted down by 20 degrees, and is kept in a variable
        // because the canvas below is tied to it.
        var camera = new Node { Tag = Camera.MainTag, LocalPosition = new(0, 5, -10), LocalEulerAngles = new(20, 0, 0) }
            .Add(new Camera { BackgroundColor = Theme.Raised }).Spawn();
        Kit.WorldCanvas(1, Kit.Chip(Kit.Icon("icon_flag"), Kit.Heading("Standing in the world"))).Spawn().Node.Position = new(6, 2, 0);

        // Sparks are born white, turn gold and end as the same gold at zero alpha, so they fade
        // out instead of vanishing. Looping keeps 40 a second coming for as long as the canvas
        // lives.
        var sparks = new ParticleSettings
        {
            Picture = "ui_spark",
            Additive = true,
            Loops = true,
            PerSecond = 40,
            Spread = new(0, 180),
            Speed = new(80, 240),
            Size = new(24, 56),
            Colors = [Color.White, Theme.Gold, Theme.Gold.WithAlpha(0)],
        };
        // The captured image is 540 high and takes its width from the screen's aspect, 960 at
        // 16:9, so the capture is not stretched. The row holds one icon for each FillMethod value,
        // so a value added to the enum appears without a change here, and ends with the crown that
        // carries the sparks. The camera is set before the canvas is spawned.
        Kit.Canvas(
            0,
            Kit.Image(Color.White).Size(540 * Screen.Aspect, 540).At(Anchor.TopLeft, 64, 64).Set(image => image.Show(capture)),
            Kit.Row([.. Enum.GetValues<FillMethod>().Select(Filled), Kit.Icon("icon_crown", 160).Holding(Kit.Widget(new UiParticles(sparks)).At(Anchor.Center))])
                .Gap(64).At(Anchor.Bottom, 0, 144)).Set(canvas => canvas.Camera = camera).Spawn();

        // A grey icon lies underneath and a coloured copy of the same size, filled to 0.65, lies
        // on top, so the missing 35 percent shows as grey and reveals the direction of the fill.
        static Image Filled(FillMethod method) => Kit.Icon("icon_gold", 160).Set(grey => grey.Grey = 1)
            .Holding(Kit.Icon("icon_gold", 160).Set(image => (image.FillMethod, image.FillAmount) = (method, 0.65f)));
    }

    /// <summary>
    /// Stacks a top bar, a growing middle and a row of buttons. The buttons cover the styles side
    /// by side, among them a locked one and one made non-interactable.
    /// </summary>
    private static Box Gallery() => Kit.Page<Box>(_ =>
    [
        Kit.Column(
            Kit.Row(
                Kit.BackButton(() => { }),
                Kit.Title("Field depot"),
                Kit.Spacer(),
                Kit.Chip(Kit.Icon("icon_trophy"), Kit.Heading("1 240", Theme.LeadSize)),
                Kit.Chip(Kit.Icon("icon_orens"), Kit.Heading("18 450", Theme.LeadSize).Tinted(Theme.Orens)),
                Kit.Chip(Kit.Icon("icon_gold"), Kit.Heading("320", Theme.LeadSize).Tinted(Theme.Gold)),
                Kit.IconButton("icon_mail", ButtonStyle.Secondary).Holding(Kit.Badge(3))).Gap(24).GrowWidth(),
            Kit.Row(Missions(), Kit.Column(Offers(), Controls()).Gap(24).Grow()).Gap(Theme.Margin).Grow(),
            Kit.Row(
                Kit.Button("Cancel", ButtonStyle.Secondary).Width(260),
                Kit.Button("Share", ButtonStyle.Blue, icon: "icon_globe").Width(260),
                Kit.Button("Retreat", ButtonStyle.Bad, icon: "icon_flag").Width(260),
                Kit.Button("League 3", ButtonStyle.Locked, icon: "icon_lock").Width(280),
                Kit.Button("Taken", ButtonStyle.Good).Width(220).Set(button => button.Interactable = false),
                Kit.Spacer(),
                Kit.Button("To battle!", ButtonStyle.Primary, icon: "icon_fight").Size(400, 112)).GrowWidth()).Gap(24).Fill(Theme.Margin),
    ]);

    private static LinearLayout Missions() => Kit.Column(
        Kit.Tabs(null, "Daily", "Contracts", "Испытания"),
        Kit.Scroll(Axis.Vertical, Kit.Column(
            Mission("class_infantry", "Deploy 20 infantry squads", Theme.Good, 1),
            Mission("class_vehicle", "Destroy 12 vehicles", Theme.Rare, 0.6f),
            Mission("class_air", "Сбейте пять воздушных отрядов", Theme.Rare, 0.4f),
            Mission("icon_energy", "Spend 300 energy on support", Theme.Energy, 0.75f),
            Mission("class_hero", "Win three battles with a hero", Theme.Gold, 0.33f),
            Mission("class_building", "Hold the big gun for a minute", Theme.Rare, 0.1f)).Pad(Theme.Gap)).On(PanelStyle.Well)).Gap(0).Width(800).GrowHeight();

    /// <summary>
    /// Progress is a fraction, and 1 means done: the infantry row at 1 gets a Take button on an
    /// accent panel, while a row at 0.6 gets a chip with 15 stars on a raised panel. Both
    /// conditional expressions test the same limit and have to change together.
    /// </summary>
    private static LinearLayout Mission(string icon, string text, Color color, float progress) => Kit.Row(
        Kit.Icon(icon, 88),
        Kit.Column(Kit.Label(text), Kit.Bar(color, progress).GrowWidth()).Gap(8).Aligned(Anchor.Left).GrowWidth(),
        progress < 1 ? Kit.Chip(Kit.Icon("icon_star", 48), Kit.Heading("15", Theme.BodySize)) : Kit.Button("Take", ButtonStyle.Good).Size(150, 80))
        .Gap(24).Pad(new Insets(24, 16)).GrowWidth().On(progress < 1 ? PanelStyle.Raised : PanelStyle.Accent);

    private static LinearLayout Offers() => Kit.Row(
        Offer("Squad cards", "icon_cards", Theme.Rare, "icon_orens", 1500, true),
        Offer("War chest", "icon_chest", Theme.Epic, "icon_gold", 250, true),
        Offer("Marshal's gift", "icon_gift", Theme.Legendary, "icon_gold", 900, false)).Gap(24).Grow();

    /// <summary>
    /// The affordable flag changes just the style of the price button, which is not disabled here.
    /// The price is written without grouping, so 1500 reads as "1500", unlike the hand-written "18
    /// 450" in the top bar.
    /// </summary>
    private static LinearLayout Offer(string name, string icon, Color color, string currency, int price, bool affordable) => Kit.Column(
        Kit.Heading(name, Theme.LeadSize).Tinted(color),
        Kit.Box(Kit.Glow(color, 280), Kit.Rays(color, 300), Kit.Icon(icon, 168)).Grow(),
        Kit.PriceButton(affordable ? ButtonStyle.Good : ButtonStyle.Secondary).GrowWidth().Set(button =>
        {
            button.Price.Show($"{price}");
            button.ShowIcon(Pictures.Get(currency));
        }))
        .Pad(24).Grow().On(PanelStyle.Raised);

    /// <summary>
    /// The names League and Name given here are the ones Play taps, so renaming either breaks the
    /// chapter. One switch is turned on and the other left as built, to show both states.
    /// </summary>
    private static LinearLayout Controls() => Kit.Column(
        Kit.Row(
            Kit.Icon("icon_music"),
            Kit.Slider().GrowWidth().Set(slider => slider.Value = 0.65f),
            Kit.Icon("icon_sound"),
            Kit.Switch().Set(toggle => toggle.IsOn = true),
            Kit.Switch(),
            Kit.Checkbox().Set(toggle => toggle.IsOn = true),
            Kit.Spinner(64)).Gap(24).GrowWidth(),
        Kit.Row(
            Kit.Dropdown().Named("League").Set(list => list.SetOptions(["Steppe league", "Desert league", "Forest league"])),
            Kit.Input("Your name").Named("Name").GrowWidth()).Gap(24).GrowWidth(),
        Kit.Note("Text <color=orange>takes colour</color>, and shrinks or wraps to fit.")).Pad(24).GrowWidth().On(PanelStyle.Plain);

    private static Box Reward() => Kit.Dialog<Box>(DialogSize.Medium, _ =>
    [
        Kit.Header("New division", () => { }),
        Kit.Box(Kit.Glow(Theme.Gold, 380), Kit.Rays(Theme.Gold, 400), Kit.Icon("icon_medal", 224)).Height(240),
        Kit.Ribbon(Kit.Title("Iron crossing")),
        Kit.Paragraph("The river forts have fallen and the road east lies open. Headquarters sends <color=orange>a war chest</color> with its thanks."),
        Kit.Row(Kit.Button("Later", ButtonStyle.Secondary), Kit.Button("Take reward", ButtonStyle.Primary).Width(400)).Gap(24),
    ]);
}
