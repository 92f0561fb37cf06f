namespace Verdane.Game.World;

/// <summary>
/// Runs down what a car drives into, and shoves aside what survives it. A creature costs the car some speed but never stops it, or
/// a horde would turn it over. Every peer has cars of its own, which strike only where its own player sees them.
/// </summary>
public sealed class CarBumper : Component
{
    private const float MetresInSight = 45;
    private const float SlowestImpact = 2.5f;
    private const float SecondsBetweenHeavyHits = 0.8f;
    private const float ShoveSpeed = 4;

    /// <summary>How much a body is thrown to the side, rather than ahead.</summary>
    private const float Glance = 0.5f;

    [Wired] internal BoxCollider hull;
    internal LayerMask creatureLayers;

    /// <summary>The share of its health that a creature loses for each metre a second.</summary>
    internal float damagePerSpeed = 0.25f;

    /// <summary>
    /// The share of its health that a creature loses for each metre a second if it is too heavy for a player to shoulder aside.
    /// </summary>
    internal float damagePerSpeedToHeavy = 0.02f;

    internal float creatureMass = 80;

    private readonly Collider[] touched = new Collider[16];
    private float nextHeavyHitTime;

    private Body Body => field ??= Require<Body>();

    protected override void OnPhysicsStep()
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player
            || Vector3.Distance(player.movementTransformRoot.Position, Transform.Position) > MetresInSight)
        {
            return;
        }

        var center = Transform.ToWorldPoint(hull.Center);
        var count = Probe.OverlapBox(center, hull.Size / 2, Transform.Rotation, touched, creatureLayers, triggers: false);
        for (var index = 0; index < count; index++)
        {
            if (touched[index].Get<EnemyStats>() is { IsAlive: true } creature)
                RunInto(creature, isLight: touched[index].IsSoft);
        }

        Array.Clear(touched, 0, count);
    }

    private void RunInto(EnemyStats creature, bool isLight)
    {
        var place = Transform.ToLocalPoint(creature.Transform.Position);
        var aside = Transform.Right * MathF.CopySign(1, place.X);
        var speed = Vector3.Dot(Body.Velocity, Transform.Forward);
        if (place.Z > 0 && speed > SlowestImpact && (isLight || Time.Now > nextHeavyHitTime))
        {
            if (!isLight)
                nextHeavyHitTime = Time.Now + SecondsBetweenHeavyHits;

            var blow = creatureMass * speed;
            Body.Push(-Transform.Forward * blow, PushKind.Impulse);
            creature.GiveDamage(new DamageInfo
            {
                damage = Scalar.Round((isLight ? damagePerSpeed : damagePerSpeedToHeavy) * speed * creature.MaxHp),
                damageType = DamageType.Crushing,
                byItemId = -1,
                hitPosition = creature.Transform.Position,
                direction = (Transform.Forward + Glance * aside).Normalized,
                forceValue = blow,
            });
        }

        if (creature.IsAlive)
            creature.Get<AgentController>()?.Shove(ShoveSpeed * Time.Delta * aside);
    }
}
