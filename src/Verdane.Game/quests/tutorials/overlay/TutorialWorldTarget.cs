namespace Verdane.Game.Quests;

/// <summary>Keeps a rectangle over something in the world, or at the edge of the screen nearest to it, for a lesson to point at.</summary>
public sealed class TutorialWorldTarget : Component
{
    private const float EdgeShare = 0.2f;

    [Wired] internal UiRect screen;
    [Wired] internal Func<Vector3?> position;

    protected override void OnLateFrame()
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player || position() is not { } target)
            return;

        // Far things can be behind the camera, so only their direction is used.
        var from = player.MovementTransformRoot.Position;
        var near = from + (target - from).Normalized * MathF.Min(Vector3.Distance(from, target), 12);
        var pixel = CameraController.Instance.MainCamera.ToScreen(near);
        var inside = Vector2.Clamp(new(pixel.X, pixel.Y), screen.ToScreen(new(EdgeShare)), screen.ToScreen(new(1 - EdgeShare)));
        Transform.Position = new Vector3(inside, 0);
    }
}
