namespace Verdane.Game.VrPlayer;

/// <summary>Keeps what is written about a thing above it, however it is turned.</summary>
public sealed class GrabbableItemLabelPositioner : Component
{
    [Wired] internal Transform pivot;
    [Wired] internal UiCanvas canvas;

    /// <summary>Upwards, in metres.</summary>
    internal float offset;

    protected override void OnBeforeRender()
    {
        // It would peek out from behind an open window.
        canvas.Enabled = !HUDManager.IsCovered;
        Transform.Position = pivot.Position + Vector3.Up * offset;
    }
}
