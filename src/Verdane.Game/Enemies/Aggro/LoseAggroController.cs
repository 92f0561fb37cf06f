namespace Verdane.Game.Enemies;

/// <summary>A zone in which enemies give up the chase, and into which none comes from afar.</summary>
public sealed class LoseAggroController : Component
{
    private const float SecondsToWalkAway = 8;
    private const float Afar = 7;

    private static readonly List<LoseAggroController> Zones = [];

    [Wired] internal TriggerEvents triggerEvents;

    private Collider area = null!;

    /// <summary>Whether an enemy would only run up to somebody and turn back, again and again.</summary>
    public static bool Shelters(Vector3 target, Vector3 enemy) =>
        Vector3.DistanceSquared(target, enemy) >= Afar * Afar && Covers(target);

    protected override void OnCreate() => area = Require<Collider>();

    protected override void OnEnable() => Zones.Add(this);

    protected override void OnDisable() => Zones.Remove(this);

    protected override void OnStart() => triggerEvents.onTriggerEnter += CalmDown;

    private static bool Covers(Vector3 point)
    {
        foreach (var zone in Zones)
        {
            if (Vector3.DistanceSquared(zone.area.ClosestPoint(point), point) < 1e-4f)
                return true;
        }

        return false;
    }

    private static void CalmDown(Collider visitor)
    {
        if (visitor.Get<AggroController>() is { HasAuthority: true } aggro)
            aggro.GiveUp(SecondsToWalkAway);
    }
}
