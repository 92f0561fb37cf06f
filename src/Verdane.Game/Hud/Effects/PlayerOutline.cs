/*
 * Adds an outline to the local player's model when following begins and removes it when following
 * ends. In between, OnFrame widens it during a close fight or behind a wall, and narrows it
 * otherwise. The wall is looked for only every few frames, and isBehindWall holds the answer until
 * the next look.
 */
namespace Verdane.Game.Hud;

/// <summary>Traces the local player through whatever hides them: the bodies that crowd round them, or a wall in front of the camera.</summary>
public sealed class PlayerOutline : LocalPlayerFollower
{
    private const float Width = 3;
    private const float FadeSeconds = 0.3f;
    private const int FramesBetweenLooks = 6;

    private static readonly Vector3 Hips = Vector3.Up * 0.9f;
    private static readonly Vector3 Brow = Vector3.Up * 1.6f;

    internal Color color = Color.White;
    internal LayerMask wallLayers;

    private Outline? outline;
    private Transform? body;
    private bool isBehindWall;

    protected override void Follow(PlayerController player)
    {
        outline = player.ModelData.Object.Add(new Outline { Enabled = false, Width = 0, Color = color, ShowsThroughWalls = true });
        body = player.MovementTransformRoot;
    }

    protected override void Unfollow(PlayerController player)
    {
        // The model may have gone already and taken the outline with it.
        outline.OrNull()?.DestroyComponentNow();
        outline = null;
    }

    protected override void OnFrame()
    {
        if (!outline.Exists())
            return;

        // Both lines must be blocked, so a low wall that covers only the hips doesn't count.
        if (Time.Frame % FramesBetweenLooks == 0 && CameraController.Current is { } view)
            isBehindWall = IsHidden(view.MainCamera, Hips) && IsHidden(view.MainCamera, Brow);
        // The width covers its full 3 in 0.3 seconds, or 10 a second, whichever way it goes.
        outline.Width = Scalar.Approach(outline.Width, CloseQuarters.IsFighting || isBehindWall ? Width : 0, Width * Time.Delta / FadeSeconds);
        outline.Enabled = outline.Width > 0;
    }

    private bool IsHidden(Camera camera, Vector3 height) =>
        Probe.CastLine(camera.Transform.Position, body!.Position + height, out _, wallLayers, triggers: false);
}
