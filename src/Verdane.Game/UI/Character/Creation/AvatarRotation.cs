namespace Verdane.Game.UI;

/// <summary>Reports sideways drags on a touch field as turns.</summary>
public sealed class AvatarRotation : Component
{
    [Wired] internal TouchField touch;

    public event Action<float>? OnChangeRotationEvent;

    protected override void OnFrame()
    {
        if (touch.Direction.X != 0)
            OnChangeRotationEvent?.Invoke(-touch.Direction.X);
    }
}
