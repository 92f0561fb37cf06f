namespace Verdane.Game.Items;

/// <summary>Players can hurt each other only in PVP rooms.</summary>
public static class PlayerDamage
{
    public static bool IsAllowed => RoomSettingsController.Current?.IsRoomPVP == true;

    /// <summary>
    /// The layers of a mask that may be hurt in the current room. Asked anew each time, as pooled weapons outlive a room.
    /// </summary>
    public static LayerMask Allow(LayerMask mask) => IsAllowed ? mask : mask & ~LayersConverter.GetLayerMask(LayerType.Player);
}
