namespace Verdane.Content.Data;

/// <summary>One kind of food in the three states that a campfire can leave it in.</summary>
internal sealed record CookedItems(Item Raw, Item Baked, Item Burned);
