namespace Verdane.Game.Combat;

/// <summary>Reads items that are known to be weapons.</summary>
public static class WeaponItems
{
    extension(Item item)
    {
        public UpgradePattern PatternFor(RarityType rarity) => item.WeaponData.GetUpgradePatern(rarity);

        /// <summary>The player's rounds for the weapon: items in the backpack if it has ammunition of its own.</summary>
        public int OwnedRounds(RarityType rarity) => item.WeaponData.customAmmo is { } ammo
            ? BackpackController.Instance.GetAmountOfItem(ammo.itemId)
            : PlayerSaveController.CurrentPlayerSave.GetUseQuantityOfUsableItem(item.itemId, rarity);

        /// <summary>Rounds that were paid for arrive even when the backpack is full.</summary>
        public void GiveRounds(RarityType rarity, int rounds)
        {
            var save = PlayerSaveController.CurrentPlayerSave;
            if (item.WeaponData.customAmmo is { } ammo)
            {
                BackpackController.Instance.AddItem(ammo.itemId, rounds, RewardModifiers.IgnoreLimit);
                save.RaiseWeaponBuyAmmo(ammo.itemId);
            }
            else
            {
                save.AddUseQuantityToUsableItem(item.itemId, rarity, rounds);
            }
        }
    }
}
