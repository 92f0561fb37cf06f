namespace Verdane.Content.Screens;

/// <summary>Blood, the arrows towards attackers, and the covers that fade the screen.</summary>
internal static class ScreenEffects
{
    private static readonly Color Blood = Color.Hex(0x8E0B10);
    private static readonly MotionGraph ArrowMotion = Flash(
        "HitArrow", HitDirectionIndicator.StartDisplayAnimationTrigger, 1.6f, nameof(HitDirectionIndicator.StopDisplay));
    private static readonly MotionGraph SplatterMotion = Flash("Splatter", BloodOnScreenSingleDropController.Splatter, 0.9f);
    private static readonly List<Sprite> Splatters = [.. Enumerable.Range(1, 3).Select(Splatter)];

    private static readonly List<BloodOnScreenController.HpToImage> BloodyEdges =
    [
        new(0.5f, Edges(reach: 0.2f, opacity: 0.5f)),
        new(0.3f, Edges(reach: 0.34f, opacity: 0.68f)),
        new(0.15f, Edges(reach: 0.52f, opacity: 0.85f)),
    ];

    private static readonly Template HitArrow = new("HitArrow", root =>
    {
        const float degrees = 44;
        var arc = Ui.Frame(Theme.Danger, 6).Rounded().Do(ring => (ring.FillStyle, ring.Fill) = (FillStyle.Clockwise, degrees / 360));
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
        var wounds = root.Child("Wounds").Veil(
            HudOrders.Effects,
            Ui.Picture().Named("Blood").Stretched().Hidden().Do(image => image.KeepsAspect = false).As(out var blood),
            SplatterDrop().As(out var drop),
            Ui.Area().Named("HitArrows").Floating().As(out var arrows),
            Ui.Cover(Color.Black).Named("Grey").Do(cover => cover.Tint = Color.White.WithAlpha(0.3f))
                .With(new GreyscaleOverlay()).Hidden().As(out var grey));
        root.Add(new WoundsOverWindows { canvas = wounds, restingOrder = HudOrders.Effects, orderOverWindows = ScreenOrders.Menu + 1 });
        root.AddRegional(new ChinaReleaseGraphicElementMaterialSwitcher
        {
            materialsInGraphicsToChange = [.. new[] { blood, drop.bloodSprite }.Select(
                gore => new ChinaSwitcherData<UiVisual, Color>(gore, Color.Black, gore.Color))],
        });
        var attackers = arrows.Object.Add(new HitDirectionIndicatorController
        {
            indicatorTemplate = HitArrow.Get<HitDirectionIndicator>(),
            rectTransformForCenter = arrows,
        });
        attackers.onAttacked.Wire(drop.RandomBloodSplatter);

        root.Child("Blackout").Veil(HudOrders.Blackout, Ui.Cover(Color.Black.WithAlpha(0)).Hidden().As(out var black));
        root.Add(new DeathScreenEffectController { grayscaleEffectPanel = grey, fadeToBlackPanel = black });
        AddController(root).effects =
        [
            root.Add(new BloodOnScreenController { bloodEffectImage = blood, bloodEffectThresholds = BloodyEdges }),
            JourneyFade(root.Child("TeleportFade")),
        ];
    }

    public static ScreenEffectsController AddController(SceneObject root)
    {
        root.Child("Covers").Veil(
            HudOrders.Fade,
            Ui.Cover(Color.Black).Named("Fade").Transparent(out var cover),
            Ui.Plate(Ui.Text("Hud_QualityWarning")).Docked(Dock.Bottom, 90).Hidden().As(out var warning));
        var delay = warning.Object.Add(new DelayEvent { delayTime = 3 });
        delay.toRun.Wire(() => warning.Object.SetActive(false));
        return root.Add(new ScreenEffectsController
        {
            fadeEffect = root.Add(new Fade { canvasGroup = cover, fadeInOnStart = false }),
            changingQualityWarning = delay,
        });
    }

    private static TopDownTeleportFadeOut JourneyFade(SceneObject root)
    {
        root.Veil(HudOrders.Journey, Ui.Cover(Color.Black).Group(out var overlay));
        (overlay.Alpha, overlay.BlocksPointer) = (0, false);
        return root.Add(new TopDownTeleportFadeOut { overlay = overlay });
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
        var clip = MotionClip.Once(name, seconds).Sets<UiGroup>(BoneName.Self, (group, progress) => group.Alpha = 1 - progress * progress);
        var layer = new MotionLayer(name);
        layer.State("Hidden");
        layer.FromAnyTo(layer.State("Shown", endEvent is null ? clip : clip.Raises(endEvent, at: 0.99f))).When(trigger);
        return new MotionGraph(name, layer);
    }

    private static Sprite Edges(float reach, float opacity) => new($"BloodyEdges{reach}", () => Texture.Paint(320, 180, uv =>
    {
        var fromCenter = Vector2.Abs(uv * 2 - Vector2.One);
        var distance = MathF.Cbrt(MathF.Pow(fromCenter.X, 3) + MathF.Pow(fromCenter.Y, 3));
        var ragged = distance + (Noise.Layered(uv.X * 12, uv.Y * 7, 3) - 0.5f) * 0.3f;
        return Blood.WithAlpha(opacity * Scalar.Smooth(1 - reach, 1.2f, ragged));
    }));

    private static Sprite Splatter(int seed) => new($"Splatter{seed}", () => Texture.Paint(192, 192, uv =>
    {
        var wetness = Noise.Layered(uv.X * 9, uv.Y * 9, 3, seed) - Vector2.Distance(uv, new Vector2(0.5f)) * 0.85f;
        return Blood.WithAlpha(0.42f * Scalar.Smooth(0.36f, 0.39f, wetness));
    }));
}
