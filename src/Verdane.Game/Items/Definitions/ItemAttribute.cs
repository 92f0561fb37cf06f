namespace Verdane.Game.Items;

/// <summary>What may be done with an item.</summary>
[Flags]
public enum ItemAttribute
{
    None = 0,
    Grabbable = 2,
    Droppable = 4,
    Refillable = 8,
    RemoveIfEmpty = 16,
    UseByOwnerOnly = 32,
    Dismantable = 64,
    Bakeable = 128,
    NetworkedAfterDrop = 256,
    SettableToSlot = 1024,
    AutoEquipAfterUse = 2048,
    Stashable = 4096,
    IsRaw = 8192,
    IsAnAntidote = 16384,
}
