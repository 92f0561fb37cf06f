namespace Verdane.Game.Application;

/// <summary>An equipment slot that a new character starts with.</summary>
public sealed class EquipmentSlotData
{
    internal int slotNr;
    internal bool isLocked;
}
