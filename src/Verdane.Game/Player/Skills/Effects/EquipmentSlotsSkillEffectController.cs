/*
 * Unlocks the slots of entries 0 to tier and locks those of later entries, so that a lower tier
 * closes slots again.
 */
namespace Verdane.Game.Player;

/// <summary>Opens equipment slots.</summary>
public sealed class EquipmentSlotsSkillEffectController : SkillEffect
{
    /// <summary>The slots that each tier adds, starting with tier 0.</summary>
    internal SlotsData[] slotsPerTier = [];

    public override void ApplyEffect(int tier)
    {
        // Tier 0 has an entry of its own, hence the + 1: at tier 1, entries 0 and 1 are taken.
        foreach (var slot in slotsPerTier.Take(tier + 1).SelectMany(entry => entry.Slots))
            PlayerSaveController.UnlockEquipmentSlot(slot);
        foreach (var slot in slotsPerTier.Skip(tier + 1).SelectMany(entry => entry.Slots))
            PlayerSaveController.LockEquipmentSlot(slot);
    }

    public override float GetValue(int tier) => slotsPerTier[tier].Slots.Length;

    public sealed record SlotsData(params int[] Slots);
}
