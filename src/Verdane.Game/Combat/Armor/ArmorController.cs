/*
 * Shows or hides each armour part by its IsActive flag and registers the damage modifiers of the
 * worn ones with DamageModifierController. Spawning triggers this through Dress, unless the armour
 * has already been initialised.
 */
namespace Verdane.Game.Combat;

/// <summary>Puts on the pieces of armour that are marked as worn.</summary>
public class ArmorController : NetComponent
{
    [Wired] internal DamageModifierController damageModifierController;

    public event Action? OnArmorInitialized;

    public List<ArmorPart> ArmorParts { get; init; } = [];

    public bool ArmorInitialized { get; protected set; }

    public virtual void EnableAndApplyPartsModifiers()
    {
        // Clears the earlier modifiers first, so that calling this again after a change of armour
        // does not apply them twice.
        RemoveModifiers();
        foreach (var part in ArmorParts)
        {
            part.SetArmorObjectsActive(part.IsActive);
            if (part.IsActive)
                damageModifierController.AddDamageModifier(part.CoveredParts, part.ModifierData);
        }

        // Set before the event, so that its handlers already see the armour as initialised.
        ArmorInitialized = true;
        OnArmorInitialized?.Invoke();
    }

    public virtual void RemoveModifiers()
    {
        // Covers unworn parts too, since a part may have been taken off after its modifier was
        // added.
        foreach (var part in ArmorParts)
            damageModifierController.RemoveDamageModifier(part.ModifierData);
    }

    protected override void OnSpawned()
    {
        if (!ArmorInitialized)
            Dress();
    }

    protected virtual void Dress() => EnableAndApplyPartsModifiers();
}
