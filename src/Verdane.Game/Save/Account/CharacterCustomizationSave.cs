/*
 * One row of a slot's customization list, found by body and category, neither of which has a
 * public setter; a new choice overwrites the style id in place.
 */
namespace Verdane.Game.Save;

/// <summary>The style chosen in one category for one body.</summary>
public sealed class CharacterCustomizationSave(PlayerModelType modelType, StyleCategory category, int styleId)
{
    private CharacterCustomizationSave() : this(default, default, 0)
    {
    }

    [Stored("modelType")] public PlayerModelType ModelType { get; private set; } = modelType;
    [Stored("category")] public StyleCategory Category { get; private set; } = category;
    [Stored("styleId")] public int StyleId { get; set; } = styleId;
}
