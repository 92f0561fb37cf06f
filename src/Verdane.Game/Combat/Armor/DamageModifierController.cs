/*
 * Works out what a struck collider does to a hit by running its list of factors in order. The
 * lists start with the base factor of each part from the config, armour is inserted by priority
 * and taken out again, and GetModifierInfo folds the list into one result.
 */
namespace Verdane.Game.Combat;

/// <summary>Knows, for each hit box of a body, the factors of its part and of the armour over it.</summary>
public sealed class DamageModifierController : Component
{
    [Wired] internal DamageModifiersConfig modifiersConfig;
    /// <summary>
    /// Read once, when Hitboxes is first used, so later changes must go through AddBodyPartHitbox
    /// and RemoveBodyPartHitbox.
    /// </summary>
    internal List<BodyPartHitbox> bodyPartsModifiers = [];

    public Dictionary<Collider, BodyHitboxModifiersData> Hitboxes => field ??= bodyPartsModifiers.ToDictionary(
        hitbox => hitbox.Collider,
        hitbox => new BodyHitboxModifiersData(hitbox, [new() { DamageModifier = modifiersConfig.GetBaseModifier(hitbox.BodyPart) }]));

    public DamageModifierInfo GetModifierInfo(Collider collider)
    {
        if (!Hitboxes.TryGetValue(collider, out var entry))
            return DamageModifierInfo.Default;

        var factor = 1f;
        var isWeakspot = false;
        foreach (var modifier in entry.Modifiers)
        {
            modifier.GetModifier(ref factor);
            // Overwritten each round, so the last factor, the one of highest priority, decides
            // alone.
            isWeakspot = modifier.DamageModifier.IsWeakspot;
        }

        return new DamageModifierInfo(factor, isWeakspot, entry.PartHitbox.SurfaceType);
    }

    public float GetModifierValue(SimplifiedBodyPart part) => modifiersConfig.GetBaseModifier(part).ModifierValue;

    public void AddDamageModifier(List<SimplifiedBodyPart> coveringParts, DamageModifierData modifier)
    {
        foreach (var (hitbox, modifiers) in Hitboxes.Values)
        {
            // Goes in behind its equals: priority 1 into 0, 1, 2 lands at index 2. With nothing at
            // or below it, -1 + 1 puts it first.
            if (coveringParts.Contains(hitbox.BodyPart))
                modifiers.Insert(modifiers.FindLastIndex(other => other.Priority <= modifier.Priority) + 1, modifier);
        }
    }

    public void RemoveDamageModifier(DamageModifierData modifier)
    {
        foreach (var entry in Hitboxes.Values)
            entry.Modifiers.Remove(modifier);
    }

    /// <summary>
    /// Starts without a base factor, so it counts as 1 until a modifier is added.
    /// </summary>
    public void AddBodyPartHitbox(BodyPartHitbox hitbox) => Hitboxes.TryAdd(hitbox.Collider, new BodyHitboxModifiersData(hitbox, []));

    public void RemoveBodyPartHitbox(BodyPartHitbox hitbox) => Hitboxes.Remove(hitbox.Collider);
}
