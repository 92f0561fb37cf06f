namespace Verdane.Game.Items;

/// <summary>A loot table: decides what a container holds when it comes into the world.</summary>
public sealed class ItemsRandomizer : DataAsset
{
    internal List<LootPresetEntry> presets = [];

    private WeightedRandom? presetsRandom;

    public List<NetworkItemData> GetRandomItems()
    {
        presetsRandom ??= new WeightedRandom(presets.ConvertAll(entry => entry.PresetWeight));
        return presets.ElementAtOrDefault(presetsRandom.GetRandom())?.LootChestPreset.GetItems() ?? [];
    }
}
