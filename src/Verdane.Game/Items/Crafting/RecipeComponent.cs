namespace Verdane.Game.Items;

/// <summary>An ingredient of a recipe.</summary>
public sealed record RecipeComponent(Item Item, int Quantity);
