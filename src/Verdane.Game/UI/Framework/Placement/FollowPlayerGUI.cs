namespace Verdane.Game.UI;

/// <summary>Keeps a screen upright, straight ahead of the camera.</summary>
public sealed class FollowPlayerGUI : Component
{
    internal float distanceInFrontPlayer = 2;

    protected override void OnFrame()
    {
        if (GameplayCamera.Current?.Transform is { } eye)
            Transform.Pose = new Pose(eye.Position + eye.Forward.Flat.Normalized * distanceInFrontPlayer, eye.Euler.Y);
    }
}
