namespace Verdane.Engine.Rendering;

/// <summary>Shakes the main camera, if that is a <see cref="FollowCamera"/>.</summary>
public class ShakeSource : Component
{
    public float Strength { get; set; } = 1;

    public void Emit(Vector3 kick) => Camera.Main?.Get<FollowCamera>()?.Shake(kick * Strength);
}
