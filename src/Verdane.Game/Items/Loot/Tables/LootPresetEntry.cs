namespace Verdane.Game.Items;

/// <summary>One kind of filling in a loot table, and how often it comes up.</summary>
public sealed record LootPresetEntry(int PresetWeight, LootChestPreset LootChestPreset);
