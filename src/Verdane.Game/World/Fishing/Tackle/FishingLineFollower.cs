namespace Verdane.Game.World;

/// <summary>Carries the hook back along the drawn line once it can slide no further over the water.</summary>
public sealed class FishingLineFollower : Component
{
    private const float Inactive = -1;

    [Wired] internal FishingHook fishingHook;
    [Wired] internal LineVisual fishingLine;
    internal float moveSpeedMultiplier = 2;

    private int passedPoints;
    private float interpolationDistance = Inactive;
    private float distance = 1;

    public bool IsOutOfWater => interpolationDistance > Inactive;

    public bool DidReachEnd => passedPoints > 0 && CurrentIndex < 1;

    private int CurrentIndex => fishingLine.Points.Count - 1 - passedPoints;

    public void OnReelRotation(float step)
    {
        interpolationDistance += moveSpeedMultiplier * step / distance;
        if (interpolationDistance < 1)
            return;

        interpolationDistance--;
        passedPoints++;
    }

    protected override void OnEnable() => fishingHook.OnHookReset += Reset;

    protected override void OnDisable()
    {
        fishingHook.OnHookReset -= Reset;
        Reset();
    }

    protected override void OnFrame()
    {
        if (!IsOutOfWater || CurrentIndex < 1)
            return;

        var (from, to) = (fishingLine.Points[CurrentIndex], fishingLine.Points[CurrentIndex - 1]);
        distance = MathF.Max(Vector3.Distance(from, to), 0.001f);
        Transform.Pose = new Pose(Vector3.Lerp(from, to, Scalar.Clamp01(interpolationDistance)), Quaternion.Between(Vector3.Up, to - from));
    }

    private void Reset() => (passedPoints, interpolationDistance) = (0, Inactive);
}
