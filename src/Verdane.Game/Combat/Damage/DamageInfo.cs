namespace Verdane.Game.Combat;

/// <summary>One hit.</summary>
public struct DamageInfo
{
    public int damage;

    /// <summary>A further factor for a hit that lands on a weak spot.</summary>
    public float weakSpotMultiplier;

    public Transform? from;

    /// <summary>The weapon's item id; -1 for a blast.</summary>
    public int byItemId;

    public DamageType damageType;
    public HitSurfaceType impactType;
    public bool headshot;
    public bool isKnockback;
    public bool isCritical;
    public Vector3 hitPosition;
    public Vector3? direction;
    public float forceValue;
    public CastHit? hit;
    public Collider? collider;

    /// <summary>Rebuilds a hit that has travelled. It has lost its collider and its ray.</summary>
    public DamageInfo(DamageInfoRpc sent)
    {
        damage = sent.damage;
        weakSpotMultiplier = 1;
        from = sent.GetFromNetworkObject()?.Transform;
        byItemId = sent.idWeapon == DamageInfoRpc.NoWeapon ? -1 : sent.idWeapon;
        damageType = (DamageType)sent.damageType;
        impactType = (HitSurfaceType)sent.surfaceImpactType;
        headshot = sent.headShot == 1;
        isKnockback = sent.isKnockback == 1;
        isCritical = sent.isCritical == 1;
        hitPosition = sent.hitPosition;
        direction = sent.direction;
        forceValue = sent.forceValue;
    }

    public readonly bool IsFromLocalPlayer => from is not null && from == PlayerIdentity.LocalPlayerInstance?.Transform;
}
