namespace Verdane.Game.Enemies;

/// <summary>A zone in which enemies give up the chase, and into which none sets out after anybody.</summary>
public sealed class LoseAggroController : Component
{
    private const float SecondsToWalkAway = 8;

    private static readonly List<LoseAggroController> Zones = [];

    [Wired] internal TriggerEvents triggerEvents;

    private Collider area = null!;

    /// <summary>Whether somebody stands in such a zone, and the enemy does not. It would only run up and turn back, again and again.</summary>
    public static bool Shelters(Vector3 target, Vector3 enemy)
    {
        foreach (var zone in Zones)
        {
            if (zone.Holds(target) && !zone.Holds(enemy))
                return true;
        }

        return false;
    }

    protected override void OnCreate() => area = Require<Collider>();

    protected override void OnEnable() => Zones.Add(this);

    protected override void OnDisable() => Zones.Remove(this);

    protected override void OnStart() => triggerEvents.onTriggerEnter += CalmDown;

    private bool Holds(Vector3 point) => Vector3.DistanceSquared(area.ClosestPoint(point), point) < 1e-4f;

    private static void CalmDown(Collider visitor)
    {
        if (visitor.Get<AggroController>() is { HasAuthority: true } aggro)
            aggro.GiveUp(SecondsToWalkAway);
    }
}
