/*
 * Draws a line to the shoot point while target detection is active, and hides line and tip
 * otherwise. The line is cut at the longest distance, and the tip shows only if the point lies
 * within it.
 */
namespace Verdane.Game.TopDown;

/// <summary>The laser from the muzzle to the point that a shot would hit.</summary>
public sealed class TopDownShootIndicator : Component
{
    [Wired] internal MeshVisual laserTipRenderer;
    [Wired] internal LineVisual laserLineRenderer;
    [Wired] internal TopDownShootTargetController targetController;
    [Wired] internal PlayerController playerController;
    internal float maxLaserDistance;
    internal int laserResolution = 2;

    /// <summary>
    /// OnLateFrame fills the points by index, so their count has to match the resolution
    /// beforehand.
    /// </summary>
    protected override void OnCreate() => laserLineRenderer.PointCount = laserResolution;

    /// <summary>After the animation, which moves the muzzle.</summary>
    protected override void OnLateFrame()
    {
        laserLineRenderer.Enabled = targetController.IsActive;
        if (!targetController.IsActive)
        {
            laserTipRenderer.Object.SetActive(false);
            return;
        }

        var origin = Transform.Position;
        var reach = targetController.ShootPoint - origin;
        // With a limit of 10 and a point 14 away, the line ends 10 along the way and the tip stays
        // hidden.
        var end = origin + reach.LimitedTo(maxLaserDistance);
        var start = playerController.Inventory.DominantHandItem is FirearmBehavior firearm ? firearm.FirePoint.Position : origin;
        // The shares run from 0 to 1: three points give 0, 0.5 and 1. The resolution has to be 2
        // or more, as the divisor is one less.
        for (var index = 0; index < laserResolution; index++)
            laserLineRenderer.Points[index] = Vector3.Mix(start, end, index / (laserResolution - 1f));
        laserTipRenderer.Transform.Position = end;
        laserTipRenderer.Object.SetActive(reach.Length() <= maxLaserDistance);
    }
}
