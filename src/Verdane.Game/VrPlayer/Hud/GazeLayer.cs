namespace Verdane.Game.VrPlayer;

/// <summary>
/// Keeps a layer of the HUD clear of what the player looks at: above what lies on the ground and what they do with their hands, but below
/// the faces and names of people. It trails behind the eyes a little.
/// </summary>
public sealed class GazeLayer : Component
{
    private const float Pace = 9;

    /// <summary>Whoever looks down as steeply as this, in degrees, is at work, until they look up again.</summary>
    private const float AtWork = 33;
    private const float LookingUp = 25;

    /// <summary>How many degrees beside the line of sight somebody may stand to be in view, and how many once the player has turned to them.</summary>
    private const float InView = 35;
    private const float StillInView = 48;

    /// <summary>Half of what it takes up at most, together with a widget that would peek out from behind it.</summary>
    private static readonly Vector2 Cover = new(300, 80);

    internal float distance = 1.3f;

    /// <summary>How far below the line of sight the layer hangs, in degrees, or how far above it.</summary>
    internal float drop = 20;
    internal float rise = 24;

    /// <summary>How far away the layer hangs while a board or a wheel is open, above which there is less room.</summary>
    internal float distanceAtBoard = 1.75f;
    internal float riseAtBoard = 28.3f;

    private float pitch;
    private float yaw;
    private bool isAbove;

    private static bool IsAtBoard => UiBoard.Current is { IsShowing: true } || (HUDManager.Current as VRHUDManager)?.OpenWheel is not null;

    /// <summary>Whoever has a gun in hand or the small map open is busy with that.</summary>
    private static bool IsFreeToMeet => MapViewController.Current is not { miniMap.Object.IsActive: true }
        && PlayerIdentity.LocalPlayerInstance?.Inventory.DominantHandItem.OrNull() is not FirearmBehavior;

    private static Camera? Eyes => CameraController.Current?.MainCamera.OrNull();

    /// <summary>Whether what hangs at a point of the world would be half hidden by it.</summary>
    public bool Covers(Vector3 point, Camera eyes)
    {
        var (from, ahead) = (eyes.Transform.Position, Transform.Forward);
        var depth = Vector3.Dot(point - from, ahead);
        if (depth <= 0)
            return false;
        var place = Transform.ToLocalPoint(from + (point - from) * (Vector3.Dot(Transform.Position - from, ahead) / depth));
        return MathF.Abs(place.X) < Cover.X && MathF.Abs(place.Y) < Cover.Y;
    }

    protected override void OnEnable()
    {
        if (Eyes is { } eyes)
            Follow(eyes, share: 1);
        HudVisor.Current?.Lesson = this;
    }

    protected override void OnDisable() => HudVisor.Current?.Lesson = null;

    protected override void OnBeforeRender()
    {
        if (Eyes is not { } eyes)
            return;
        Follow(eyes, 1 - MathF.Exp(-Pace * Time.UnscaledDelta));
        isAbove = !IsMeetingSomebody(eyes) || pitch > (isAbove ? LookingUp : AtWork);
        var (up, away) = IsAtBoard ? (riseAtBoard, distanceAtBoard) : (isAbove ? rise : -drop, distance);

        // In a narrower view it stays as large, and as far from the middle.
        var narrowing = HudVisor.NarrowingOf(eyes);
        var above = MathF.Atan(MathF.Tan(up * Scalar.ToRadians) / narrowing) * Scalar.ToDegrees;
        var raised = HudVisor.KeepUp(eyes, pitch, yaw) * Quaternion.FromEuler(-above, 0, 0);
        Transform.Pose = new Pose(eyes.Transform.Position + raised * Vector3.Forward * (away * narrowing), raised);
    }

    /// <summary>Whether the player turns to somebody. Those at their back would have a lesson hide the ground that it speaks of.</summary>
    private bool IsMeetingSomebody(Camera eyes)
    {
        if (HUDManager.Current.OrNull()?.NpcBadgeController is not { IsOverSomebody: true } badge || !IsFreeToMeet)
            return false;
        var way = badge.overlayGUIPositionController.Transform.Position - eyes.Transform.Position;
        return MathF.Abs(Scalar.AngleBetween(eyes.Transform.Euler.Y, way.Yaw)) < (isAbove ? InView : StillInView);
    }

    private void Follow(Camera eyes, float share)
    {
        var gaze = eyes.Transform.Euler;
        (pitch, yaw) = (Scalar.MixAngle(pitch, gaze.X, share), Scalar.MixAngle(yaw, gaze.Y, share));
    }
}
