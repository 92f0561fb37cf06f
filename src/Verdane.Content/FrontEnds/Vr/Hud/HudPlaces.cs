using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Where the layers of the HUD are in a headset, which has no screen.</summary>
internal static class HudPlaces
{
    /// <summary>Small enough for its corners to be seen without turning the head.</summary>
    private static readonly Vector2 VisorSize = new(1120, 660);

    private const float VisorDistance = 1.4f;
    private const float MetresPerUnit = 0.0021f;

    /// <summary>Marks and scrolls where hands point, and has layers of the HUD hang before the eyes.</summary>
    public static void AddVisor(SceneDraft scene)
    {
        var dots = scene.Child("Beam ends");
        dots.Add(new UIDotController
        {
            UIPointerObjectLeft = AddDot(dots.Child("Left")), UIPointerObjectRight = AddDot(dots.Child("Right")),
        });
        dots.Add(new UIScrollController { scrollAction = ActionReference.Global("ScrollGui") });

        var visor = scene.Child("Visor");
        visor.Add(new HudVisor());
        visor.Add(new InFrontPlayerGUIPositionController
        {
            isFollowingPlayer = true, distanceInFrontPlayer = VisorDistance, minGUISnapAngle = 1, maxGUISnapAngle = 2,
        });
    }

    /// <summary>What blacks out the view near walls.</summary>
    public static void AddBlackout(SceneDraft scene)
    {
        var fade = scene.Child("Blackout");
        AddFade(fade);
        fade.Add(new PLMGlobalFadeFinder());
    }

    public static PLMCanvasFade AddFade(SceneObject owner)
    {
        var screen = owner.Child("Cover");
        var group = screen.Add(new UiGroup { Alpha = 0, BlocksPointer = false });
        screen.Veil(HudOrders.Death + 100, Ui.Cover(Color.Black));
        screen.SetActive(false);
        return owner.Add(new PLMCanvasFade { CanvasGroup = group });
    }

    public static void HangOnVisor(UiCanvas canvas)
    {
        var rect = Detach(canvas);

        // The wheels are put where hands can point at them.
        if (canvas.Order == HudOrders.Wheel)
        {
            canvas.ShowsThroughWalls = false;
            return;
        }

        rect.Size = VisorSize;
        var group = rect.Object.Scaled(MetresPerUnit).Add(new UiGroup { BlocksPointer = false });
        rect.Object.Add<Component>(canvas.Order == TutorialScreens.OverlayOrder
            ? new GazeLayer()
            : new VisorLayer { canvas = canvas, group = group, windowOrder = ScreenOrders.WorldWindow });
    }

    public static void HangBeforeEyes(UiCanvas canvas) => canvas.Object.Add(new VeilLayer { rect = Detach(canvas) });

    /// <summary>Gives a widget a canvas of its own, which hangs over things and can be pointed at.</summary>
    public static GUIPositionController HangOverThings(SceneObject widget)
    {
        var canvas = widget.Add(new UiCanvas { Order = HudOrders.OverWorld, IsInWorld = true, ShowsThroughWalls = true, TakesFocus = false });
        return widget.Add(new HoveringGUIPositionController { canvas = canvas });
    }

    /// <summary>Adds a dot that is drawn on top of all that it may point at.</summary>
    private static SceneObject AddDot(SceneObject root)
    {
        root.Inactive().Add(new SizeInView { fullSizeDistance = 1 });
        var canvas = root.Child("Circle").WorldPanel(0.001f, Ui.Circle(Palette.Lamplight, 13));
        (canvas.FacesCamera, canvas.ShowsThroughWalls, canvas.TakesFocus, canvas.Order) = (true, true, false, int.MaxValue);
        return root;
    }

    private static UiRect Detach(UiCanvas canvas)
    {
        (canvas.IsInWorld, canvas.ShowsThroughWalls) = (true, true);

        // Mirrors leave this layer out.
        canvas.Object.Layer = LayersConverter.GetLayerNr(LayerType.AlwaysOnTopUI);
        var rect = UiRect.Of(canvas.Object);
        (rect.AnchorMin, rect.AnchorMax) = (new Vector2(0.5f), new Vector2(0.5f));
        return rect;
    }
}
