/*
 * Keeps one item's saved state and hands out the pointers that tell instances apart. The static
 * counter is shared by all lists: the id constructor and Copy draw from it, and InventorySave
 * raises it past the highest pointer it has loaded. Saved lists must therefore be loaded before
 * new items are made, or numbers could repeat.
 */
namespace Verdane.Game.Save;

/// <summary>One owned item, or a stack of them.</summary>
public sealed class ItemSaveData : IPointerableItem
{
    private static int nextPointer;

    /// <summary>
    /// Takes no number from the counter, so Pointer stays 0 until it is set.
    /// </summary>
    public ItemSaveData()
    {
    }

    public ItemSaveData(int id)
    {
        Id = id;
        Pointer = nextPointer++;
    }

    /// <summary>
    /// The caller picks the pointer here and the counter does not move, so the caller must keep it
    /// unique.
    /// </summary>
    public ItemSaveData(NetworkItemData data, int index)
    {
        (Id, Amount, Rarity) = data;
        Pointer = index;
    }

    public static int NextPointer => nextPointer;

    /// <summary>Raises the number that the next new item gets.</summary>
    public static int SetNextPointer
    {
        set
        {
            // An equal value is accepted. With the counter at 5, 9 makes the next new item 9,
            // while 3 is refused and leaves 5.
            if (value < nextPointer)
                Log.Warning("item pointer should not decreased");
            else
                nextPointer = value;
        }
    }

    [Stored("id")] public int Id { get; set; }

    /// <summary>Unique among the user's items. Equipment slots refer to items by it.</summary>
    [Stored("pointer")] public int Pointer { get; private set; }

    [Stored("isSpecial")] public bool IsSpecial { get; set; }
    [Stored("isNew")] public bool IsNew { get; set; }
    [Stored("amountOfNewItems", Boxed = true)] public int AmountOfNewItems { get; set; }
    [Stored("rarity", Boxed = true)] public RarityType Rarity { get; set; }
    [Stored("amount", Boxed = true)] public int Amount { get; set; } = 1;
    [Stored("exp", Boxed = true)] public int Exp { get; set; }
    [Stored("rank", Boxed = true)] public int Rank { get; set; }
    [Stored("lvl", Boxed = true)] public int Lvl { get; set; }
    [Stored("skinId", Boxed = true)] public int SkinId { get; set; }
    [Stored("ammoInMagazine", Boxed = true)] public int AmmoInMagazine { get; set; }
    [Stored("isBulletChambered")] public bool IsBulletChambered { get; set; }
    [Stored("isMagazineEjected")] public bool IsMagazineEjected { get; set; } = true;

    /// <summary>A negative pointer stands for a fresh one.</summary>
    public static ItemSaveData Copy(ItemSaveData item, int pointer = -1)
    {
        // A shallow clone is enough, because the stored members are plain values.
        var copy = (ItemSaveData)item.MemberwiseClone();
        copy.Pointer = pointer < 0 ? nextPointer++ : pointer;
        return copy;
    }
}
