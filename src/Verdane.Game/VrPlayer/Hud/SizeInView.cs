namespace Verdane.Game.VrPlayer;

/// <summary>Shows what was made for a distant camera no larger than that when it is near the eyes.</summary>
public sealed class SizeInView : Component
{
    private const float Smallest = 0.08f;

    /// <summary>From where it has its full size.</summary>
    internal float fullSizeDistance = 12;

    protected override void OnBeforeRender()
    {
        if (Camera.Main is { } eyes)
        {
            Transform.LocalScale = new Vector3(
                Scalar.Clamp(Vector3.Distance(eyes.Transform.Position, Transform.Position) / fullSizeDistance, Smallest, 1));
        }
    }
}
