/*
 * Builds the effects drawn over the whole view and connects them to the components that run them.
 * AddToMap makes one tree with a layer each for wounds, attack arrows, blackout and covers, then
 * passes the finished pictures to their controllers. AddBlood, AddJourneyFade and AddController
 * each equip a root that the caller supplies, and AddToMap calls the last of these itself. Stains
 * are painted from noise in Edges and Splatter, and Flash supplies the motion that both the arrow
 * and the splatter use.
 */
namespace Verdane.Content.Screens;

/// <summary>Blood, the arrows towards attackers, and the covers that fade the screen.</summary>
internal static class ScreenEffects
{
    /// <summary>
    /// Static fields initialise from top to bottom, and BloodyEdges reads this colour while it is
    /// being built, so Blood has to stay above it.
    /// </summary>
    public static readonly Color Blood = Color.Hex(0x8E0B10);
    private static readonly MotionGraph ArrowMotion = Flash(
        "HitArrow", HitDirectionIndicator.StartDisplayAnimationTrigger, 1.6f, nameof(HitDirectionIndicator.StopDisplay));
    private static readonly MotionGraph SplatterMotion = Flash("Splatter", BloodOnScreenSingleDropController.Splatter, 0.9f);
    private static readonly List<Sprite> Splatters = [.. Enumerable.Range(1, 3).Select(Splatter)];

    /// <summary>
    /// As the threshold drops from 0.5 to 0.15, alpha climbs from 0.5 to 0.85 and reach from 0.2 to
    /// 0.52, so each stain is denser and comes further in than the one before.
    /// </summary>
    private static readonly List<BloodOnScreenController.HpToImage> BloodyEdges =
    [
        new(0.5f, Edges("BloodyEdges0.2", Blood.WithAlpha(0.5f), reach: 0.2f)),
        new(0.3f, Edges("BloodyEdges0.34", Blood.WithAlpha(0.68f), reach: 0.34f)),
        new(0.15f, Edges("BloodyEdges0.52", Blood.WithAlpha(0.85f), reach: 0.52f)),
    ];

    private static readonly Template HitArrow = new("HitArrow", root =>
    {
        const float degrees = 44;
        var arc = Ui.Frame(Theme.Danger, 6).Rounded().Do(ring => (ring.FillStyle, ring.Fill) = (FillStyle.Clockwise, degrees / 360));
        // The fill covers 44 / 360, about 0.122 of the ring. Rolling it by half of that angle, 22
        // degrees, centres the arc on the arrow docked at the top.
        arc.Object.Turned(0, roll: degrees / 2);
        var rect = root.Shows(arc, Ui.Icon(Icons.Up, 22).Colored(Theme.Danger).Docked(Dock.Top, -19))
            .Sized(210).Floating().Transparent(out _);
        root.Add(new HitDirectionIndicator
        {
            indicatorRectTransform = rect,
            animator = root.Add(new MotionPlayer(ArrowMotion)),
            isRelativeToCamera = true,
        });
    });

    public static void AddToMap(SceneDraft scene)
    {
        var root = scene.Child("ScreenEffects");
        root.Child("Wounds").Veil(
            HudOrders.Effects,
            SplatterDrop().As(out var drop),
            Ui.Cover(Color.Black).Named("Grey").Do(cover => cover.Tint = Color.White.WithAlpha(0.3f))
                .With(new GreyscaleOverlay()).Hidden().As(out var grey));
        root.Child("Attackers").Veil(HudOrders.Attackers, Ui.Area().Named("HitArrows").Floating().As(out var arrows));
        AddRegional(root, drop.bloodSprite);
        var attackers = arrows.Object.Add(new HitDirectionIndicatorController
        {
            indicatorTemplate = HitArrow.Get<HitDirectionIndicator>(),
            rectTransformForCenter = arrows,
        });
        // The drop comes from the Wounds layer, so that layer has to be built before this wiring.
        attackers.onAttacked.Wire(drop.RandomBloodSplatter);

        root.Child("Blackout").Veil(HudOrders.Blackout, Ui.Cover(Color.Black.WithAlpha(0)).Hidden().As(out var black));
        root.Add(new DeathScreenEffectController { grayscaleEffectPanel = grey, fadeToBlackPanel = black });
        AddController(root).effects = scene.FrontEnd.AddScreenEffects(root);
    }

    public static BloodOnScreenController AddBlood(SceneObject root)
    {
        root.Veil(HudOrders.Effects, Edging("Blood").Hidden().As(out var blood));
        AddRegional(root, blood);
        return root.Add(new BloodOnScreenController { bloodEffectImage = blood, bloodEffectThresholds = BloodyEdges });
    }

    public static T AddJourneyFade<T>(SceneObject root, T fade)
        where T : FastTravelFade
    {
        // The caller creates the fade, and its overlay is filled in here before the component
        // joins the root. The cover starts invisible and lets the pointer through, so it does not
        // disturb a screen that is not fading.
        root.Veil(HudOrders.Journey, Ui.Cover(Color.Black).Group(out fade.overlay));
        (fade.overlay.Alpha, fade.overlay.BlocksPointer) = (0, false);
        return root.Add(fade);
    }

    /// <summary>A picture that covers the whole view.</summary>
    public static Image Edging(string name, Sprite? sprite = null) =>
        Ui.Picture().Named(name).Stretched().Do(image => (image.KeepsAspect, image.Sprite) = (false, sprite));

    /// <summary>A ragged stain that leaves the middle of the view clear.</summary>
    public static Sprite Edges(string name, Color color, float reach) => new(name, () => Texture.Paint(320, 180, uv =>
    {
        var fromCenter = Vector2.Abs(uv * 2 - Vector2.One);
        // The cubic distance is 0 in the middle, 1 halfway along an edge and about 1.26 in a
        // corner, so the corners stain most.
        var distance = MathF.Cbrt(MathF.Pow(fromCenter.X, 3) + MathF.Pow(fromCenter.Y, 3));
        var ragged = distance + (Noise.Layered(uv.X * 12, uv.Y * 7, 3) - 0.5f) * 0.3f;
        // The stain begins where the ragged distance passes 1 - reach: at 0.8 for a reach of 0.2,
        // at 0.48 for 0.52. Multiplying by color.A keeps the strength that the caller chose.
        return color.WithAlpha(color.A * Scalar.Smooth(1 - reach, 1.2f, ragged));
    }));

    /// <summary>Blood is black in some releases.</summary>
    public static void AddRegional(SceneObject root, params UiVisual[] gore) =>
        root.AddRegional(new ChinaReleaseGraphicElementMaterialSwitcher
        {
            materialsInGraphicsToChange = [.. gore.Select(visual => new ChinaSwitcherData<UiVisual, Color>(visual, Color.Black, visual.Color))],
        });

    public static ScreenEffectsController AddController(SceneObject root)
    {
        root.Child("Covers").Veil(
            HudOrders.Fade,
            Ui.Cover(Color.Black).Named("Fade").Transparent(out var cover),
            Ui.Plate(Ui.Text("Hud_QualityWarning")).Docked(Dock.Bottom, 90).Hidden().As(out var warning));
        // The delay sits on the warning itself and, when it runs out, switches that same object
        // off.
        var delay = warning.Object.Add(new DelayEvent { delayTime = 3 });
        delay.toRun.Wire(() => warning.Object.SetActive(false));
        return root.Add(new ScreenEffectsController
        {
            fadeEffect = root.Add(new Fade { canvasGroup = cover, fadeInOnStart = false }),
            changingQualityWarning = delay,
        });
    }

    private static BloodOnScreenSingleDropController SplatterDrop()
    {
        var image = Ui.Icon(size: 56).Named("Splatter").Floating().Transparent(out _);
        return image.Object.Add(new BloodOnScreenSingleDropController
        {
            bloodSprite = image,
            availableBloodSprites = Splatters,
            animator = image.Object.Add(new MotionPlayer(SplatterMotion)),
        });
    }

    /// <summary>At full strength on the trigger, then fading.</summary>
    private static MotionGraph Flash(string name, TriggerParameter trigger, float seconds, string? endEvent = null)
    {
        // Squaring the progress holds the picture bright at first: alpha is still 0.75 halfway
        // through and reaches 0 at the end.
        var clip = MotionClip.Once(name, seconds).Sets<UiGroup>(BoneName.Self, (group, progress) => group.Alpha = 1 - progress * progress);
        var layer = new MotionLayer(name);
        layer.State("Hidden");
        layer.FromAnyTo(layer.State("Shown", endEvent is null ? clip : clip.Raises(endEvent, at: 0.99f))).When(trigger);
        return new MotionGraph(name, layer);
    }

    private static Sprite Splatter(int seed) => new($"Splatter{seed}", () => Texture.Paint(192, 192, uv =>
    {
        // Distance from the middle dries the stain out. With noise at 0.5, the centre keeps 0.5
        // and is solid, while the middle of an edge drops to 0.5 - 0.425 = 0.075, well under the
        // 0.36 where colour begins.
        var wetness = Noise.Layered(uv.X * 9, uv.Y * 9, 3, seed) - Vector2.Distance(uv, new Vector2(0.5f)) * 0.85f;
        return Blood.WithAlpha(0.7f * Scalar.Smooth(0.36f, 0.39f, wetness));
    }));
}
