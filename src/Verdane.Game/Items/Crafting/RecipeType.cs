namespace Verdane.Game.Items;

/// <summary>Which list of ingredients applies. An expert wastes less.</summary>
public enum RecipeType
{
    Normal = 0,
    Expert = 1,
}
