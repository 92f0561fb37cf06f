namespace Verdane.Engine.UI;

/// <summary>The pointers of the running game, and what lies under them.</summary>
public static class Pointers
{
    private const float SecondsOfHaste = 0.8f;

    /// <summary>How far apart two taps at one spot may land, as a share of the screen's height.</summary>
    private const float TapScatter = 0.08f;

    /// <summary>The button is held weakly, or it would keep the scene that it has left.</summary>
    private static (WeakReference<Button> Button, Vector2 Middle, Vector2 Place, float Time)? lastTap;

    public static IPointerSource Source { get; set; } = new DevicePointers();

    /// <summary>The layers whose colliders receive pointer events. None, until the game asks.</summary>
    public static LayerMask ColliderLayers { get; set; }

    /// <summary>
    /// Whether the mouse is on the UI, so that its press should not also act in the world. That is true from the moment that it gets there,
    /// while its pointer may still be where the last frame left it.
    /// </summary>
    public static bool IsOverUi => Inputs.Mouse.IsPointing && HitThroughWindow(Inputs.Mouse.Position) is { Object: not null, IsUi: true };

    /// <summary>
    /// Whether a tap has just taken away the button that was at this pixel, as that of a window which it closed. Another tap there is an
    /// impatient second one, and not meant for what lay behind. A button that is still there, though of no more use, is not in doubt.
    /// </summary>
    public static bool IsSecondTap(Vector2 pixel) =>
        lastTap is { } tap && Time.SteadyNow < tap.Time + SecondsOfHaste && Vector2.Distance(pixel, tap.Place) < TapScatter * Display.Height
        && !(tap.Button.TryGetTarget(out var button) && (button.IsUsable || TopmostAt(tap.Middle)?.IsInside(button.Object) == true));

    /// <summary>Puts the mouse somewhere, cursor and all. The second tap that may be on its way comes along, and is still none.</summary>
    public static void PutMouse(Vector2 pixel)
    {
        if (lastTap is { } tap)
            lastTap = tap with { Place = tap.Place + pixel - Inputs.Mouse.Latest };
        Inputs.Mouse.Put(pixel);
    }

    /// <summary>What is at a screen point: a screen canvas first, wherever it shows, or else what the main camera sees there.</summary>
    public static PointerHit HitAt(Vector2 screenPoint)
    {
        if (TopmostAt(screenPoint) is { } hit)
            return new PointerHit(hit, new Vector3(screenPoint, 0));

        return HitBehind(screenPoint);
    }

    /// <summary>All that would stop a pointer on the screen's canvases, the frontmost first.</summary>
    public static IEnumerable<SceneObject> AllAt(Vector2 screenPoint)
    {
        foreach (var canvas in UiSystem.Current.Canvases.Reverse())
        {
            if (canvas is not { IsInWorld: false, IsLive: true } || canvas.Board?.Shows(canvas) == false)
                continue;

            var place = canvas.DrawOrder.Nodes.Count;
            while (canvas.DrawOrder.NextHit((screenPoint - Display.Size / 2) / canvas.Scale, ref place) is { } rect)
                yield return rect.Object;
        }
    }

    /// <summary>Whether a panel lies over a pixel, even one that lets the pointer through. What tints most of the screen is none.</summary>
    public static bool IsPanelAt(Vector2 screenPoint)
    {
        var canvases = UiSystem.Current.Canvases;
        for (var i = 0; i < canvases.Count; i++)
        {
            if (canvases[i] is { IsInWorld: false, IsLive: true, Board: null } canvas
                && canvas.DrawOrder.HasPanelAt((screenPoint - Display.Size / 2) / canvas.Scale, Display.Size / canvas.Scale / 2))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The nearest rectangle on the board or of a world canvas, or collider, along a ray.</summary>
    public static PointerHit HitAlong(Ray ray, float reach)
    {
        var nearest = new PointerHit(null, ray.At(reach), reach);
        if (ColliderLayers != LayerMask.None && Probe.CastRay(ray, out var solid, reach, ColliderLayers))
            nearest = new PointerHit(solid.Collider.Object, solid.Point, solid.Distance, IsUi: false);

        if (UiBoard.Current is { } board && board.Meets(ray, out var pixel, out var away) && away <= nearest.Distance)
        {
            nearest = TopmostAt(pixel, onBoard: true) is { } onBoard ? new PointerHit(onBoard, ray.At(away), away) : nearest;
            nearest = nearest with { BoardPixel = pixel };
        }

        var canvases = UiSystem.Current.Canvases;
        for (var i = 0; i < canvases.Count; i++)
        {
            if (canvases[i] is not { IsInWorld: true, IsLive: true } canvas
                || !Matrix4x4.Invert(canvas.ToWorld(Camera.Main), out var toCanvas))
            {
                continue;
            }

            var (origin, direction) = (Vector3.Transform(ray.Origin, toCanvas), Vector3.TransformNormal(ray.Direction, toCanvas));
            var distance = -origin.Z / direction.Z;
            var point = origin + direction * distance;
            if (distance >= 0 && distance <= nearest.Distance && canvas.DrawOrder.HitAt(new Vector2(point.X, point.Y)) is { } rect)
                nearest = new PointerHit(rect.Object, ray.At(distance), distance);
        }

        return nearest;
    }

    /// <summary>What is at a pointer on the window, which meets the board only where it is seen to stand.</summary>
    internal static PointerHit HitThroughWindow(Vector2 pixel, float breadth = 0)
    {
        var hit = TopmostAt(pixel, onBoard: false);
        if (breadth > 0 && !IsTarget(hit))
            hit = ControlNear(pixel, breadth) ?? hit;
        return hit is not null ? new PointerHit(hit, new Vector3(pixel, 0)) : HitBehind(pixel);
    }

    internal static void NoteTap(Button button, Vector2 pixel) =>
        lastTap = (new(button), button.Rect.ToScreen(new Vector2(0.5f)), pixel, Time.SteadyNow);

    internal static void Reset() => (Source, ColliderLayers, lastTap) = (new DevicePointers(), default, null);

    private static bool IsTarget(SceneObject? hit)
    {
        for (; hit is not null; hit = hit.Parent)
        {
            foreach (var component in hit.Components)
            {
                if (component is { IsLive: true } and (IPressTarget or ITapTarget or IDragTarget))
                    return true;
            }
        }

        return false;
    }

    private static SceneObject? ControlNear(Vector2 pixel, float breadth)
    {
        for (var ring = 1; ring <= 2; ring++)
        {
            for (var angle = 0; angle < 360; angle += 45)
            {
                var beside = pixel + (Vector2.UnitY * breadth * ring / 2).Rotated(angle);
                if (TopmostAt(beside, onBoard: false) is { } found && found.GetInParents<Control>() is { IsUsable: true })
                    return found;
            }
        }

        return null;
    }

    private static PointerHit HitBehind(Vector2 pixel) =>
        Camera.Main is { } camera ? HitAlong(camera.RayThrough(pixel), camera.Far) : default;

    private static SceneObject? TopmostAt(Vector2 pixel, bool? onBoard = null)
    {
        var canvases = UiSystem.Current.Canvases;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            if (canvases[i] is { IsInWorld: false, IsLive: true } canvas
                && (onBoard is null || canvas.Board is not null == onBoard)
                && canvas.Board?.Shows(canvas) != false
                && canvas.DrawOrder.HitAt((pixel - Display.Size / 2) / canvas.Scale) is { } rect)
            {
                return rect.Object;
            }
        }

        return null;
    }
}
