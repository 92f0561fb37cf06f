/*
 * Counts the uses left per item and rarity, and the stock left at each merchant location. FindUses
 * is the shared lookup for uses: reading and decreasing accept that there is no entry, while
 * setting and adding make one through FindQuantityOfUsableItem. An entry whose rarity is -1
 * answers for every rarity, so a change made for one rarity then shows for all. Merchant stock is
 * replaced as a whole or sold off one unit at a time.
 */
namespace Verdane.Game.Save;

/// <summary>The uses left in a character's items, and the stock left at the merchants.</summary>
public static class CharacterSupplies
{
    private const RarityType AnyRarity = (RarityType)(-1);

    extension(PlayerCharacterSave save)
    {
        // Reading gives 0 when there is no entry, and does not make one.
        public int GetUseQuantityOfUsableItem(int itemId, RarityType rarity) => FindUses(save, itemId, rarity)?.amount ?? 0;

        public void SetUseQuantityOfUsableItem(int itemId, RarityType rarity, int amount) =>
            save.FindQuantityOfUsableItem(itemId, rarity).amount = amount;

        /// <summary>The live entry, which is made when there is none.</summary>
        public AmountToId FindQuantityOfUsableItem(int itemId, RarityType rarity)
        {
            // When nothing is found, the assignment inside Add stores the new entry and also makes
            // it the one returned below.
            if (FindUses(save, itemId, rarity) is not { } uses)
                save.UsableItemUseQuantity.Add(uses = new AmountToIdRarity { id = itemId, rarityType = rarity });
            return uses;
        }

        public void AddUseQuantityToUsableItem(int itemId, RarityType rarity, int toAdd)
        {
            save.FindQuantityOfUsableItem(itemId, rarity).amount += toAdd;
            save.RaiseWeaponBuyAmmo(itemId);
        }

        public void DecreaseUsableItemUseQuantity(int itemId, RarityType rarity, int toUse = 1)
        {
            // Never goes below zero: with 2 left, using 3 leaves 0. Without an entry nothing
            // happens.
            if (FindUses(save, itemId, rarity) is { } uses)
                uses.amount = Math.Max(0, uses.amount - toUse);
        }

        /// <summary>Leaves an entry that serves every rarity alone.</summary>
        public void ClearUsableItemQuantity(int itemId, RarityType rarity) =>
            save.UsableItemUseQuantity.Find(uses => uses.id == itemId && uses.rarityType == rarity)?.amount = 0;

        /// <summary>What was paid for arrives even when the backpack is full.</summary>
        public void BuyWeaponCustomAmmo(Item item, int amount, RarityType rarity)
        {
            // The ammunition goes into the backpack as an item, and the use quantities are not
            // touched.
            BackpackController.Instance.AddItem(item, amount, RewardModifiers.IgnoreLimit, rarity);
            save.RaiseWeaponBuyAmmo(item.itemId);
        }

        // The list is kept, not copied, so later sales also change the caller's list.
        public void SetMerchantSave(MerchantShopLocation location, List<AmountToObject<int>> items)
        {
            var index = save.MerchantSaves.FindIndex(merchant => merchant.MerchantShopLocation == location);
            if (index < 0)
                save.MerchantSaves.Add(new MerchantSave(location, items));
            else
                save.MerchantSaves[index] = new MerchantSave(location, items);
        }

        // Null when nothing is stored for the location, otherwise the live stock.
        public List<AmountToObject<int>>? GetMerchantItems(MerchantShopLocation location) =>
            save.MerchantSaves.Find(merchant => merchant.MerchantShopLocation == location)?.Items;

        public void DecreaseMerchantItem(MerchantShopLocation location, int itemId)
        {
            // The amount drops only once the entry is found. From 3 it goes to 2 and stays listed,
            // from 1 it goes to 0 and is removed.
            if (save.GetMerchantItems(location) is { } stock && stock.Find(entry => entry.obj == itemId) is { } sold && --sold.amount <= 0)
                stock.Remove(sold);
        }
    }

    /// <summary>
    /// The first match in list order wins, whether its rarity is exact or -1.
    /// </summary>
    private static AmountToIdRarity? FindUses(PlayerCharacterSave save, int itemId, RarityType rarity)
    {
        foreach (var uses in save.UsableItemUseQuantity)
        {
            if (uses.id == itemId && (uses.rarityType == AnyRarity || uses.rarityType == rarity))
                return uses;
        }

        return null;
    }
}
