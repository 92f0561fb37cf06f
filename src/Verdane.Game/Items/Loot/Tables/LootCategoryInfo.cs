namespace Verdane.Game.Items;

/// <summary>A pool within a preset. One that prevents duplicates is drawn from only once.</summary>
public sealed record LootCategoryInfo(LootItemsPool ItemsPool, int Weight, bool IsGuaranteed = false, bool PreventDuplicates = false);
