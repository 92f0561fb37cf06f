/*
 * Holds the zoom state both as IsZooming, for other code to read, and as the animator's parameter.
 * Changes go through SetZoom, which writes the two together so that they do not drift apart.
 */
namespace Verdane.Game.Player;

/// <summary>Keeps the zoom flag of the camera's animator.</summary>
public sealed class PlayerCameraAnimationController : Component, IMotionDriver
{
    public static readonly BoolParameter IsZoomHash = new("isZoom");

    [Wired] internal MotionPlayer animator;

    public bool IsZooming { get; private set; }

    public IEnumerable<MotionParameter> DrivenParameters => [IsZoomHash];

    public void StartZoom() => SetZoom(true);

    public void ForceCancelZoom() => SetZoom(false);

    public void ChangeZoomState() => SetZoom(!IsZooming);

    private void SetZoom(bool zoom)
    {
        IsZooming = zoom;
        animator.Set(IsZoomHash, zoom);
    }
}
