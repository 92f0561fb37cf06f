namespace Verdane.Game.Items;

/// <summary>The record on which the inventory opens, and the slot that asked for it.</summary>
public sealed record InventoryInitViewData(int ItemPointer = -1, int EquipmentSlotNr = -1) : IMenuViewData;
