namespace Verdane.Game.VrPlayer;

/// <summary>Keeps what is written about a thing above it, however it is turned.</summary>
public sealed class GrabbableItemLabelPositioner : Component
{
    [Wired] internal Transform pivot;

    /// <summary>Upwards, in metres.</summary>
    internal float offset;

    protected override void OnBeforeRender() => Transform.Position = pivot.Position + Vector3.Up * offset;
}
