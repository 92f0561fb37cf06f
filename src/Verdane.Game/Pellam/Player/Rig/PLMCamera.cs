namespace Verdane.Game.Pellam;

/// <summary>Marks the headset, and tells the rest of the framework where it is.</summary>
public sealed class PLMCamera : Component
{
    /// <summary>The camera on it, or riding on it.</summary>
    public Camera? Camera => GetInChildren<Camera>();

    protected override void OnStart() => PLMManager.Current?.Camera = Transform;
}
