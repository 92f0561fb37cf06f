/*
 * Each entry pairs a weapon type with the skill it requires and a flag for whether it is unlocked.
 * A type without an entry has no requirement.
 */
namespace Verdane.Game.Player;

/// <summary>Which weapon types the shop sells only to those who have a skill. Ask <see cref="HaveRequirement"/> first.</summary>
public sealed class UnlockedWeaponTypesManager : SceneSingleton<UnlockedWeaponTypesManager>
{
    internal List<WeaponRequirement> weaponRequirement = [];

    public bool HaveRequirement(WeaponTypes type) => weaponRequirement.Exists(entry => entry.weaponType == type);

    public bool GetIsUnlocked(WeaponTypes type) => EntryOf(type).isUnlocked;

    public PlayerSkillType GetRequirement(WeaponTypes type) => EntryOf(type).playerSkillType;

    public void SetIsUnlocked(WeaponTypes type, bool isUnlocked) => EntryOf(type).isUnlocked = isUnlocked;

    /// <summary>
    /// Throws for a type without an entry, which is why HaveRequirement comes first.
    /// </summary>
    private WeaponRequirement EntryOf(WeaponTypes type) => weaponRequirement.First(entry => entry.weaponType == type);

    internal sealed record WeaponRequirement(WeaponTypes weaponType, PlayerSkillType playerSkillType)
    {
        /// <summary>
        /// Changed in place: the record is a reference type, so SetIsUnlocked alters the entry in
        /// the list itself.
        /// </summary>
        public bool isUnlocked;
    }
}
