/*
 * Holds one body's current styles and carries each change to three places: the selectedStyles
 * record, the visible model and the current save slot. Apply picks the update method from the
 * category's edit type, for choices made in the panels as well as for looks loaded from the save.
 * Colours and textures go through the material changer, outfits through the equipper. GetStyleId
 * reads only the record, so a category has to be applied once before it can be asked for.
 */
namespace Verdane.Game.UI;

/// <summary>One of the bodies that the player can choose. Each change of its look goes into the save slot at once.</summary>
public sealed class SelectableCharacter : Component
{
    /// <summary>The style of an outfit category that wears nothing.</summary>
    public const int NoOutfit = -1;

    internal PlayerModelType modelType;
    [Wired] internal CharacterMaterialStyleChanger characterMaterialStyleChanger;
    [Wired] internal OutfitEquipper outfitEquipper;
    [Wired] internal LobbyCharacterAnimationController characterAnimationController;

    private readonly Dictionary<StyleCategory, int> selectedStyles = [];

    public PlayerModelType ModelType => modelType;

    public OutfitEquipper OutfitEquipper => outfitEquipper;

    public CharacterMaterialStyleChanger CharacterMaterialStyleChanger => characterMaterialStyleChanger;

    public LobbyCharacterAnimationController CharacterAnimationController => characterAnimationController;

    /// <summary>
    /// Looked up on each use, so a change of slot takes effect with the next write.
    /// </summary>
    private static PlayerSaveSlot Slot => UserSaveManager.CurrentPlayerSaveSlot;

    /// <summary>
    /// Throws KeyNotFoundException for a category that has not been applied yet. NoOutfit is a
    /// recorded value like any other, not a missing entry.
    /// </summary>
    public int GetStyleId(StyleCategory styleCategory) => selectedStyles[styleCategory];

    public void Apply(CharacterCustomization category, int styleId)
    {
        if (category.StyleEditType == StyleEditType.Color)
            UpdateMaterialColor(category.StyleCategory, styleId);
        else if (category.StyleEditType == StyleEditType.Texture)
            UpdateMaterialTexture(category.StyleCategory, styleId);
        else
            UpdateOutfit(category.StyleCategory, styleId);
    }

    public void UpdateMaterialColor(StyleCategory styleCategory, int styleId)
    {
        UpdateSelectedStyles(styleCategory, styleId);
        characterMaterialStyleChanger.UpdateColors(styleCategory, styleId);
        Slot.SetCustomizationStyleId(modelType, styleCategory, styleId);
    }

    public void UpdateMaterialTexture(StyleCategory styleCategory, int styleId)
    {
        UpdateSelectedStyles(styleCategory, styleId);
        characterMaterialStyleChanger.UpdateTextures(styleCategory, styleId);
        Slot.SetCustomizationStyleId(modelType, styleCategory, styleId);
    }

    public void UpdateOutfit(StyleCategory styleCategory, int styleId)
    {
        UpdateSelectedStyles(styleCategory, styleId);
        if (styleId != NoOutfit)
        {
            // The purchase is recorded before the outfit is put on. This also runs when a saved
            // look is loaded again, for outfits that are already worn.
            Slot.PurchaseOutfit(styleId, modelType);
            outfitEquipper.EquipOutfitAndSave(styleId, equip: true);
        }
        else if (outfitEquipper.GetEquippedOutfitId(styleCategory) is var worn and not NoOutfit)
        {
            outfitEquipper.EquipOutfitAndSave(worn, equip: false);
        }
    }

    public void UpdateSelectedStyles(StyleCategory styleCategory, int styleId) => selectedStyles[styleCategory] = styleId;
}
