/*
 * Looks up the Camera component in OnStart, before which the property is null.
 */
namespace Verdane.Game.Pellam;

/// <summary>Marks the headset's camera.</summary>
public sealed class PLMCamera : Component
{
    public Camera Camera { get; private set; } = null!;

    protected override void OnStart() => Camera = Require<Camera>();
}
