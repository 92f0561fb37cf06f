using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Where the space that the devices are tracked in lies in the game's world.</summary>
internal static class PlaySpace
{
    private static Pose origin = Pose.Identity;
    private static float scale = 1;

    /// <summary>The player whose rig the devices move, if there is one yet. One who still waits for the world only stands in it.</summary>
    public static PLMPlayerController? Player =>
        PLMManager.Current is { } manager && manager.PlayerController.OrNull() is { } player && player.Camera == manager.Camera ? player : null;

    /// <summary>Whether there is a world around the headset yet.</summary>
    public static bool IsEntered { get; private set; }

    /// <summary>Whether it is a place to stroll about in, and not yet the game's world.</summary>
    public static bool IsVisiting => PLMManager.Current?.Camera.OrNull()?.Object.GetInParents<TeleportationController>() is not null;

    /// <summary>Looks it up for this frame: it is what the headset lies in.</summary>
    public static void Find()
    {
        var space = PLMManager.Current?.Camera.OrNull()?.Parent;
        IsEntered = space is not null;
        (origin, scale) = space is null ? (Pose.Identity, 1) : (space.Pose, MathF.Max(space.WorldScale.Y, 0.01f));
    }

    public static Vector3 ToWorld(Vector3 tracked) => origin * (tracked * scale);

    public static Pose ToWorld(Pose tracked) => new(ToWorld(tracked.Position), origin.Rotation * tracked.Rotation);

    public static Vector3 FromWorld(Vector3 point) => origin.Inverted * point / scale;

    public static Vector3 DirectionFromWorld(Vector3 direction) => origin.Rotation.Inverted * direction;

    public static Pose FromWorld(Pose pose) => new(FromWorld(pose.Position), origin.Rotation.Inverted * pose.Rotation);
}
