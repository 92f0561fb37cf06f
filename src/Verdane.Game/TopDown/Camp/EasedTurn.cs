namespace Verdane.Game.TopDown;

/// <summary>Has a body turn to where its parent faces no faster than a person can.</summary>
public sealed class EasedTurn : Component
{
    internal float degreesPerSecond = 420;

    private float yaw;

    protected override void OnEnable() => yaw = Transform.Euler.Y;

    protected override void OnFrame()
    {
        var left = Scalar.AngleBetween(yaw, Object.Parent!.Transform.Euler.Y);
        yaw += Scalar.Approach(0, left, degreesPerSecond * Time.Delta);
        Transform.Rotation = Quaternion.FromYaw(yaw);
    }
}
