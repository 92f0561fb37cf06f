using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>
/// What the player works by pointing: the board on which menus open, the wheel, or what there is to do with somebody. While there is one,
/// the mouse is a cursor, and the hand points where that is seen.
/// </summary>
internal static class Panel
{
    /// <summary>A board is far away until it has been set up, and so is the whole world from where the player waits for it.</summary>
    private const float Furthest = 5;

    private const float FurthestGlance = 20;

    /// <summary>The few words over somebody's head are read, and pressed, while looking them in the face.</summary>
    private const float ChoiceAside = 18;

    public static bool IsOpen => Surface is not null;

    /// <summary>The middle of it.</summary>
    public static Transform? Surface =>
        Near(UiBoard.Current is { IsShowing: true } board ? board.Transform : null)
        ?? Near((HUDManager.Current as VRHUDManager)?.OpenWheel ?? Choice);

    /// <summary>How far from the middle of the view, in degrees, it may stay.</summary>
    public static float FurthestAside => Choice is { } choice && Surface == choice ? ChoiceAside : 0;

    /// <summary>From the eyes.</summary>
    public static float Distance => Surface is { } surface && Camera.Main is { } eyes
        ? Vector3.Distance(surface.Position, eyes.Transform.Position)
        : Furthest;

    private static Transform? Choice => HUDManager.Current.OrNull()?.NpcBadgeController.OpenChoice;

    public static bool IsPressedBy(PLMHandSide side)
    {
        foreach (var pointer in Pointers.Source.Active)
        {
            if (pointer.Id == PLMUIPointer.IdOf(side))
                return pointer.IsDown;
        }

        return false;
    }

    /// <summary>Turns a controller at some place, in the space of the devices, for its beam to end where a pixel of the panel is seen.</summary>
    public static Pose PointFrom(Vector3 place, Vector2 pixel)
    {
        var from = PlaySpace.ToWorld(place);
        return new Pose(place, PlaySpace.FromWorld(new Pose(from, Quaternion.Look(PlaceOf(pixel) - from))).Rotation);
    }

    /// <summary>What the cursor is on, looking past the panel.</summary>
    public static Vector3 Behind()
    {
        if (Camera.Main?.RayThrough(Inputs.Mouse.Position) is not { } ray)
            return Vector3.Zero;
        return Probe.CastRay(ray, out var hit, FurthestGlance, triggers: false) ? hit.Point : ray.At(FurthestGlance);
    }

    private static Transform? Near(Transform? surface) =>
        surface is not null && PLMManager.Current?.Camera.OrNull() is { } head && Vector3.Distance(surface.Position, head.Position) < Furthest
            ? surface
            : null;

    private static Vector3 PlaceOf(Vector2 pixel)
    {
        if (Camera.Main is not { } camera || Surface is not { } surface)
            return Vector3.Zero;

        var ray = camera.RayThrough(pixel);
        var distance = Vector3.Dot(surface.Position - ray.Origin, surface.Forward) / Vector3.Dot(ray.Direction, surface.Forward);
        return ray.At(distance > 0 ? distance : Vector3.Distance(ray.Origin, surface.Position));
    }
}
