/*
 * Turns the bolt's handle by how far the cocking handle has slid between its forward and backward
 * positions, with a curve deciding how the turn is spread over the slide.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Turns the handle of a bolt up before it slides back.</summary>
public sealed class CockingHandleRotator : Component
{
    [Wired] internal PLMCockingHandle cockingHandle;
    internal Quaternion forwardRotation = Quaternion.Identity;
    internal Quaternion backwardRotation;
    [Wired] internal Curve rotationChangeCurve;

    private float maxDistance;

    /// <summary>
    /// Measured once and used as a divisor, so the two positions must lie apart.
    /// </summary>
    protected override void OnCreate() => maxDistance = Vector3.Distance(cockingHandle.ForwardPosition, cockingHandle.BackwardPosition);

    protected override void OnFrame()
    {
        // The share of the travel: 0.02 out of 0.08 is 0.25. A curve that already reaches 1 there
        // has the handle fully turned after a quarter of the slide.
        var drawn = Vector3.Distance(cockingHandle.Transform.LocalPosition, cockingHandle.ForwardPosition) / maxDistance;
        Transform.LocalRotation = Quaternion.Mix(forwardRotation, backwardRotation, Scalar.Clamp01(rotationChangeCurve.Evaluate(drawn)));
    }
}
