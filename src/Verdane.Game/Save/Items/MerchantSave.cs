/*
 * Holds one merchant's stock as AmountToObject entries, while the save file sees it as a list of
 * Entry. StoredItems converts between the two on each read and write, so changes belong in Items,
 * not in the list that StoredItems returns.
 */
namespace Verdane.Game.Save;

/// <summary>What a merchant has left to sell, by item id.</summary>
public sealed class MerchantSave(MerchantShopLocation location, List<AmountToObject<int>> items)
{
    private MerchantSave() : this(default, [])
    {
    }

    [Stored("merchantShopLocation")] public MerchantShopLocation MerchantShopLocation { get; private set; } = location;

    public List<AmountToObject<int>> Items { get; private set; } = items;

    [Stored("items")]
    private List<Entry> StoredItems
    {
        get => Items.ConvertAll(item => new Entry { ItemId = item.obj, Amount = item.amount });
        set => Items = value.ConvertAll(entry => new AmountToObject<int>(entry.ItemId, entry.Amount));
    }

    private sealed class Entry
    {
        [Stored("obj")] public int ItemId { get; set; }
        [Stored("amount")] public int Amount { get; set; }

        /// <summary>The spelling of early builds.</summary>
        [Stored("ammount")]
        private int MisspeltAmount
        {
            // Feeds the same Amount as the current key. Without a getter the old key can be read
            // but not written.
            set => Amount = value;
        }
    }
}
