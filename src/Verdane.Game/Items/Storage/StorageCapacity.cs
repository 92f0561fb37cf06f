namespace Verdane.Game.Items;

/// <summary>What may still enter a container. Without a list of types, every type takes space.</summary>
public readonly record struct StorageCapacity(
    int Slots,
    int ItemsThatTakeSpaceMaxCount,
    int ItemsThatDontTakeSpaceMaxCount,
    int MaxItemsPerSlot,
    List<ItemType>? TypesThatTakesSpace = null)
{
    public const int Unlimited = int.MaxValue;

    public StorageCapacity Clamp(int clampTo) => this with
    {
        Slots = Math.Max(0, Math.Min(Slots, clampTo)),
        ItemsThatTakeSpaceMaxCount = Math.Max(0, Math.Min(ItemsThatTakeSpaceMaxCount, clampTo)),
    };

    public bool TakesSpace(Item item) => TypesThatTakesSpace?.Contains(item.Type) ?? true;
}
