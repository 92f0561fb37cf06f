namespace Verdane.Game.Items;

/// <summary>The tab of the crafting screen that lists a recipe.</summary>
public enum CraftingRecipeType
{
    Tools = 0,
    Consumables = 1,
    Ammo = 2,
    Food = 3,
}
