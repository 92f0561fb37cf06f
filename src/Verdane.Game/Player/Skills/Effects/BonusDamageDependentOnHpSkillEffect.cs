/*
 * The bonus is set while the item in the dominant hand is of the chosen weapon type and health is
 * at or below the tier's threshold, and goes back to 1 otherwise. ApplyEffect chooses the tier and
 * follows the local player, whose health and inventory events each lead to a new check. isApplied
 * keeps the bonus from being set or cleared twice.
 */
namespace Verdane.Game.Player;

/// <summary>Multiplies the damage of one type of weapon while the player is badly hurt.</summary>
public sealed class BonusDamageDependentOnHpSkillEffect : SkillEffect
{
    private static readonly DamageBuff Unlearnt = new(0, 1);

    internal WeaponTypes weaponType;
    internal List<DamageBuff> buffsValue = [];
    internal BonusType bonusType = BonusType.BonusDamageDependentOnHp;

    private PlayerController? player;
    private int currentTier = -1;
    private bool isApplied;

    public float GetHpThreshold() => OfTier(buffsValue, currentTier, Unlearnt).hpThreshold;

    public float GetBonusDamageMultiplier() => GetValue(currentTier);

    public override float GetValue(int tier) => OfTier(buffsValue, tier, Unlearnt).bonusDamage;

    public override void ApplyEffect(int tier)
    {
        // AddBonus does nothing while a bonus is applied, so the old tier's must go first or its
        // multiplier would stay.
        RemoveBonus();
        currentTier = tier;
        Follow(PlayerIdentity.LocalPlayerInstance);
        ChangeBonusDamage(player?.Inventory.DominantHandItem);
    }

    protected override void OnDestroy()
    {
        RemoveBonus();
        Follow(null);
    }

    private void Follow(PlayerController? localPlayer)
    {
        // Leaving the old player first keeps a second tier from subscribing twice; passing null
        // only unsubscribes.
        player?.Health.OnHealthChange -= ChangeBonusDamage;
        player?.Inventory.OnItemChange -= ChangeBonusDamage;
        player = localPlayer;
        player?.Health.OnHealthChange += ChangeBonusDamage;
        player?.Inventory.OnItemChange += ChangeBonusDamage;
    }

    private void ChangeBonusDamage(int hp) => ChangeBonusDamage(player?.Inventory.DominantHandItem);

    private void ChangeBonusDamage(ItemBehavior? item)
    {
        // Without an item or a player the comparisons are false, so the bonus is removed.
        if (item?.AdditionalType == weaponType && player?.Health.HpRatio <= GetHpThreshold())
            AddBonus();
        else
            RemoveBonus();
    }

    private void AddBonus()
    {
        if (!isApplied)
            SkillsBonusesController.Instance.SetBonus(bonusType, GetBonusDamageMultiplier());
        isApplied = true;
    }

    private void RemoveBonus()
    {
        // Current may be null when this runs from OnDestroy, and then there is nothing to reset.
        if (isApplied)
            SkillsBonusesController.Current?.SetBonus(bonusType, 1);
        isApplied = false;
    }

    /// <summary>A multiplier, and the share of the maximum health at and below which it applies.</summary>
    internal readonly record struct DamageBuff(float hpThreshold, float bonusDamage);
}
