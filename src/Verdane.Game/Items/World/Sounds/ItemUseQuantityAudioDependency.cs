namespace Verdane.Game.Items;

/// <summary>Gives a bottle's sounds a pitch that follows how full it is.</summary>
public sealed class ItemUseQuantityAudioDependency : Component
{
    [Wired] internal ItemBehavior item;
    internal MinMax<float> pitchRange;

    public float GetPitch()
    {
        var left = PlayerSaveController.CurrentPlayerSave.GetUseQuantityOfUsableItem(item.ItemId, item.ItemData.Rarity);
        return Scalar.Mix(pitchRange.Min, pitchRange.Max, (float)left / item.ItemData.UsageCountPerItem);
    }
}
