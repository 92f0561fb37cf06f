/*
 * Turns melee parts into a weapon with a trail, a trigger box for the blade and a controller that
 * uses both. The slash event calls the weapon's own HitAllInFront, and the weapon is returned so
 * that the caller can attach more to it.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Melee weapons that the holder's animation swings.</summary>
internal static class TopDownBlades
{
    /// <summary>
    /// Where the sweep begins in front of the holder. The reach must be greater, or the box cast
    /// below gets no depth: a reach of 2 gives (2 - 0.5) / 3 = 0.5.
    /// </summary>
    private const float SweepStart = 0.5f;

    public static MeleeBehavior Add(MeleeParts parts)
    {
        var (root, design) = (parts.Root, parts.Design);
        var trail = parts.Tip.Child("Trail").Inactive();
        trail.Add(new TrailVisual
        {
            Material = ParticleMaterials.Flat,
            Lifetime = 0.14f,
            StartWidth = 0.22f,
            Tint = Color.White.WithAlpha(0.5f),
        });

        // The controller stands this box on the holder's feet, with its Z up and its -Y towards the blade.
        var blade = root.Child("Blade").Inactive();
        // With a reach of 2 the box runs from 0 to -2 in Y and from 0 to 1.8 in Z, so it starts at
        // the holder and stands on the ground.
        var reach = blade.Add(new BoxCollider
        {
            IsTrigger = true,
            Size = new(0.3f, design.Reach, 1.8f),
            Center = new(0, -design.Reach / 2, 0.9f),
        });

        var weapon = WeaponTemplates.Wield(parts, new MeleeBehavior
        {
            continuousUse = true,
            damageType = design.DamageType,
            hitTrigger = blade.Add(new TriggerEvents()),
            hitPoint = parts.Tip.Transform,
            particleEffects = trail,
            fireAudioSource = root.AddSpeaker(parts.Swings[parts.Item.Id % 2]),
            characterToMeleeHitboxOffset = new Vector3(0, 1, SweepStart),
            boxCastSize = new Vector3(design.Sweep, 0.95f, (design.Reach - SweepStart) / 3),
        });
        weapon.onSlash.Wire(weapon.HitAllInFront);
        root.Add(new TopDownMeleeController
        {
            meleeBehaviour = weapon,
            hitCollider = reach,
            hitPoint = parts.Tip.Transform,
            hitSoundPlayer = ItemParts.Sounds(root, parts.Impacts),
        });
        return weapon;
    }
}
