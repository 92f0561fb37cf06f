namespace Verdane.Game.Player;

/// <summary>Lets the shop sell a type of weapon.</summary>
public sealed class WeaponTypeUnlockPlayerSkillEffetController : SkillEffect
{
    internal WeaponTypes weaponType;

    public override void ApplyEffect(int tier) => UnlockedWeaponTypesManager.Instance.SetIsUnlocked(weaponType, tier > 0);

    public override float GetValue(int tier) => (int)(tier >= 1 ? weaponType : WeaponTypes.NotWeapon);
}
