namespace Verdane.Game.Items;

/// <summary>Shows the plate around the names of the loot within reach only while there are any, and not amid a fight.</summary>
public sealed class LootPreviewPlate : Component
{
    [Wired] internal SceneObject plate;

    protected override void OnFrame() => plate.SetActive(ItemPieceTrigger.ItemsToPickup.Count > 0 && !CloseQuarters.IsFighting);
}
