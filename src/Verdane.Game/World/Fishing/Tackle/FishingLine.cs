/*
 * Redraws two lines in each late frame: one from the reel through the rod's loops, and one as a
 * curve from the tip to the float. The curve hangs by a timed share, which climbs to 1 after a
 * landing or a fake bite, falls to 0 on a real one, and is cleared at once on a reset.
 */
namespace Verdane.Game.World;

/// <summary>Draws the line along the rod, and from its tip to the float with a sag.</summary>
public sealed class FishingLine : Component
{
    [Wired] internal FishingRodController fishingController;
    [Wired] internal FishingHook fishingHook;
    [Wired] internal LineVisual lineToHook;
    [Wired] internal LineVisual lineOnRod;
    [Wired] internal Transform reel;
    [Wired] internal Transform rodEnd;
    [Wired] internal Transform fishingFloat;
    internal List<Transform> rodLoops = [];
    internal int lineSegments = 12;
    internal float lineSagTime = 2;
    internal float lineTenseTime = 0.3f;

    private readonly TimedShare sag = new(progress => progress);

    protected override void OnCreate()
    {
        fishingHook.OnHookLand += StartLineSagging;
        fishingHook.OnHookReset += sag.Reset;
        fishingController.OnFishFakeBite += StartLineSagging;
        fishingController.OnFishRealBite += StartLineTenseBig;
    }

    protected override void OnLateFrame()
    {
        UpdateLineOnRod();
        UpdateLineToHook();
    }

    private void UpdateLineOnRod()
    {
        lineOnRod.Points.Clear();
        lineOnRod.Points.Add(reel.Position);
        foreach (var loop in rodLoops)
            lineOnRod.Points.Add(loop.Position);
    }

    private void UpdateLineToHook()
    {
        var (tip, end) = (rodEnd.Position, fishingFloat.Position);
        // Full sag lowers the control point to the float's height: with the tip at 3 and the float
        // at 0, it goes from 1.5 down to 0.
        var middle = (tip + end) / 2 + Vector3.Down * ((tip.Y - end.Y) / 2 * Easing.OutCircular(sag.Value));
        lineToHook.Points.Clear();
        // lineSegments counts points, not gaps: 12 of them run from 0/11 to 11/11, so both ends
        // are met. It must be at least 2, as a single point would divide zero by zero.
        for (var index = 0; index < lineSegments; index++)
            lineToHook.Points.Add(BezierCurve.CalculateQuadraticBezierPoint(index / (lineSegments - 1f), tip, middle, end));
    }

    private void StartLineSagging() => sag.MoveTo(1, lineSagTime);

    private void StartLineTenseBig() => sag.MoveTo(0, lineTenseTime);
}
