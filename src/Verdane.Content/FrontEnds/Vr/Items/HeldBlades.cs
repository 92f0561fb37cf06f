using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Melee weapons that a hand swings.</summary>
internal static class HeldBlades
{
    /// <summary>How far a handle goes on above the fist before the blade begins, in metres.</summary>
    private const float HandleEnd = 0.07f;

    /// <summary>The metres a second that a full swing has reached when it meets somebody at arm's length. No blow can do more.</summary>
    private const float FullSwing = 5;

    public static void Add(MeleeParts parts)
    {
        var root = parts.Root;
        var weapon = WeaponTemplates.Wield(parts, new MeleeBehaviorVR
        {
            damageType = parts.Design.DamageType,
            collisionEvents = root.Add(new CollisionEvents()),
            hitSoundPlayer = ItemParts.Sounds(root, parts.Impacts),
        });
        weapon.plmGrabbable = root.Require<PLMGrabbable>();
        weapon.weaponVelocityRange = weapon.weaponVelocityRange with { Max = FullSwing };

        var handle = root.Require<BoxCollider>();
        var (low, high) = (handle.Center - handle.Size / 2, handle.Center + handle.Size / 2);
        var blade = root.Add(new BoxCollider());
        SetBounds(handle, low, high with { Y = HandleEnd });
        SetBounds(blade, low with { Y = HandleEnd }, high);
        weapon.hitColliders.Add(blade);
        weapon.ItemPhysics.colliders = [handle, blade];

        var trail = parts.Tip.Add(new TrailVisual
        {
            Material = ParticleMaterials.Flat, Lifetime = 0.1f, StartWidth = 0.09f, Tint = Color.White.WithAlpha(0.35f), IsEmitting = false,
        });
        root.Add(new SwingTrail { weapon = weapon, trail = trail });
        root.Add(new ItemSwingSounds
        {
            item = weapon,
            plmGrabbable = weapon.plmGrabbable,
            swingSoundPlayer = ItemParts.Sounds(root, parts.Swings),
            soundVolume = 1,
        });
    }

    private static void SetBounds(BoxCollider box, Vector3 low, Vector3 high) => (box.Center, box.Size) = ((low + high) / 2, high - low);
}
