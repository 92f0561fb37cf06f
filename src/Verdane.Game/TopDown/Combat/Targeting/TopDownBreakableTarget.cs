namespace Verdane.Game.TopDown;

/// <summary>
/// A thing that the player is helped to hit by turning to it: with a gun while there is no enemy about, or with the one item that is meant
/// to be thrown at it.
/// </summary>
public sealed class TopDownBreakableTarget : TopDownShootTarget
{
    private const float Range = 12;
    private const float HalfConeOfGun = 15;

    /// <summary>Keys only turn a player by eighths.</summary>
    private const float HalfConeOfThrow = 35;

    private static readonly List<TopDownBreakableTarget> All = [];

    /// <summary>Null for what a gun can break.</summary>
    internal Item? thrownItem;

    public static Transform? AheadOf(Pose player, Item? thrownItem = null)
    {
        var (nearest, distance) = ((Transform?)null, Range);
        var halfCone = thrownItem is null ? HalfConeOfGun : HalfConeOfThrow;
        foreach (var target in All)
        {
            var offset = target.ShootPosition - player.Position;
            if (target.thrownItem == thrownItem && offset.Length() < distance && Vector3.Angle(player.Forward, offset.Flat) < halfCone)
                (nearest, distance) = (target.Transform, offset.Length());
        }

        return nearest;
    }

    protected override void OnEnable() => All.Add(this);

    protected override void OnDisable() => All.Remove(this);
}
