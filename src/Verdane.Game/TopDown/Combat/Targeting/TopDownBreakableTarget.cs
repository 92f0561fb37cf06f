namespace Verdane.Game.TopDown;

/// <summary>Something on the ground that a gun is helped to hit, when it is pointed that way and there is no enemy about.</summary>
public sealed class TopDownBreakableTarget : TopDownShootTarget
{
    private const float Range = 12;
    private const float HalfConeDegrees = 15;

    private static readonly List<TopDownBreakableTarget> All = [];

    public static Transform? AheadOf(Pose shooter)
    {
        var (nearest, distance) = ((Transform?)null, Range);
        foreach (var target in All)
        {
            var offset = target.ShootPosition - shooter.Position;
            if (offset.Length() < distance && Vector3.Angle(shooter.Forward, offset.Flat) < HalfConeDegrees)
                (nearest, distance) = (target.Transform, offset.Length());
        }

        return nearest;
    }

    protected override void OnEnable() => All.Add(this);

    protected override void OnDisable() => All.Remove(this);
}
