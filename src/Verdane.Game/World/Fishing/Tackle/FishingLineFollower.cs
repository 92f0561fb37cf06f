namespace Verdane.Game.World;

/// <summary>Carries the hook up to the rod's tip once it can slide no further over the water, along the line as it hung at that moment.</summary>
public sealed class FishingLineFollower : Component
{
    private const float Inactive = -1;

    [Wired] internal FishingHook fishingHook;
    [Wired] internal LineVisual fishingLine;
    internal float moveSpeedMultiplier = 2;

    /// <summary>From the tip to the hook, as seen from the tip. The line that is drawn ends at the hook, so it cannot lead it.</summary>
    private readonly List<Vector3> path = [];

    private int passedPoints;
    private float interpolationDistance = Inactive;
    private float distance = 1;

    public bool IsOutOfWater => interpolationDistance > Inactive;

    public bool DidReachEnd => passedPoints > 0 && CurrentIndex < 1;

    private int CurrentIndex => path.Count - 1 - passedPoints;

    public void OnReelRotation(float step)
    {
        if (!IsOutOfWater)
            LearnPath();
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

        var (tip, from, to) = (fishingHook.rodEnd.Position, path[CurrentIndex], path[CurrentIndex - 1]);
        distance = MathF.Max(Vector3.Distance(from, to), 0.001f);
        Transform.Pose = new Pose(tip + Vector3.Lerp(from, to, Scalar.Clamp01(interpolationDistance)), Quaternion.Between(Vector3.Up, to - from));
    }

    /// <summary>The float hangs a little off the hook, and more so while a fish pulls it under.</summary>
    private void LearnPath()
    {
        path.Clear();
        var points = fishingLine.Points;
        for (var index = 0; index < points.Count; index++)
            path.Add(points[index] - points[0] + (Transform.Position - points[^1]) * (index / (points.Count - 1f)));
    }

    private void Reset() => (passedPoints, interpolationDistance, distance) = (0, Inactive, 1);
}
