namespace Verdane.Content.Models;

/// <summary>Where a garment is worn; one at a time in each.</summary>
public enum GarmentSlot
{
    Head,
    Top,
    Back,
    Trousers,
    Shoes,
    OnTop,
    Gloves,
    Hair,
    Beard,
    Moustache,
    Goatee,
    Sideburns,
}
