namespace Verdane.Game.Items;

/// <summary>The main category of an item. The numbers are stored in saves.</summary>
public enum ItemType
{
    Weapon = 1,
    Usable = 2,
    Food = 3,
    Ammo = 4,
    Material = 5,
    Schematic = 6,
    Quest = 7,
    Improvement = 8,
    TreasureHint = 9,
    Potion = 10,
    FoodNotEdible = 11,
}
