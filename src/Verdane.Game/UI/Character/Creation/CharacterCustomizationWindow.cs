/*
 * Carries style choices between the category panels and the character being edited. A panel
 * reports a choice through OnStyleUpdated, UpdateCharacterLook clears what conflicts with it, and
 * the selected character applies and saves it. In the other direction, UpdateCustomizationWindow
 * shows the panels that fit a body and marks the styles which that body has recorded. Subscribe
 * with SetupCustomizationWindow first, then give each body its saved or default look, and only
 * then show a body.
 */
namespace Verdane.Game.UI;

/// <summary>Applies the choices of the category panels to the character being edited.</summary>
public sealed class CharacterCustomizationWindow : Component
{
    [Wired] internal CharacterSelectionWindow characterSelectionWindow;
    [Wired] internal ToggleOutfitsButton toggleOutfits;
    internal List<CharacterCustomizationCategoryPanel> characterCustomizationPanels = [];

    public SelectableCharacter? SelectedCharacterModel => characterSelectionWindow.SelectedCharacter;

    /// <summary>
    /// A panel marked Undefined serves every body; any other serves only the body it names.
    /// </summary>
    public static bool IsPanelForModelType(CharacterCustomizationCategoryPanel panel, PlayerModelType modelType) =>
        panel.CharacterCustomization.PlayerModelType is var served && (served == PlayerModelType.Undefined || served == modelType);

    /// <summary>
    /// Beard excludes both others, but Goatee and Sideburn exclude only Beard, so those two can be
    /// worn together. Keep the pairs mutual, or the result will depend on which was picked first.
    /// </summary>
    public static List<StyleCategory> GetConflictingOutfits(StyleCategory outfitType) => outfitType switch
    {
        StyleCategory.Beard => [StyleCategory.Goatee, StyleCategory.Sideburn],
        StyleCategory.Goatee or StyleCategory.Sideburn => [StyleCategory.Beard],
        _ => [],
    };

    public void SetupCustomizationWindow()
    {
        foreach (var panel in characterCustomizationPanels)
        {
            panel.OnStyleUpdated += UpdateCharacterLook;
            panel.SetupButtons();
        }
    }

    public void UpdateCharacterLook(CharacterCustomization characterCustomization, int styleId)
    {
        // Without the NoOutfit test, taking off a goatee would also clear the beard, and a
        // deselection reported by a panel would set off another round.
        if (characterCustomization.StyleEditType == StyleEditType.Outfit && styleId != SelectableCharacter.NoOutfit)
            DeselectConflictingStyles(characterCustomization.StyleCategory);
        SelectedCharacterModel?.Apply(characterCustomization, styleId);
    }

    public void DeselectConflictingStyles(StyleCategory style)
    {
        var conflicts = GetConflictingOutfits(style);
        foreach (var panel in characterCustomizationPanels.Where(panel => conflicts.Contains(panel.CharacterCustomization.StyleCategory)))
            panel.SelectStyle(SelectableCharacter.NoOutfit);
    }

    public void LoadSavedCharacterLook(SelectableCharacter character)
    {
        foreach (var category in PanelsFor(character).Select(panel => panel.CharacterCustomization))
        {
            // Outfits are read from what the equipper wears, so it must have been dressed from the
            // save before this runs. Colours and textures are stored per body in the slot.
            var styleId = category.StyleEditType == StyleEditType.Outfit
                ? character.OutfitEquipper.GetEquippedOutfitId(category.StyleCategory)
                : UserSaveManager.CurrentPlayerSaveSlot.GetCustomizationStyleId(character.ModelType, category.StyleCategory);
            character.Apply(category, styleId);
        }
    }

    public void UpdateCustomizationWindow(SelectableCharacter character)
    {
        foreach (var panel in characterCustomizationPanels)
            panel.Object.SetActive(IsPanelForModelType(panel, character.ModelType));
        // GetStyleId throws for a category that was never applied to this character, so its look
        // must be loaded beforehand.
        foreach (var panel in PanelsFor(character))
            panel.SelectStyle(character.GetStyleId(panel.CharacterCustomization.StyleCategory));
        toggleOutfits.OutfitEquipper = character.OutfitEquipper;
    }

    public void SetCharactersDefaultStyle(SelectableCharacter character)
    {
        // Styles reported by the panels go to the selected character, so this body has to be
        // selected before the loop. It stays selected afterwards.
        characterSelectionWindow.SelectedCharacter = character;
        foreach (var panel in PanelsFor(character))
            panel.SetDefaultStyle();
    }

    private IEnumerable<CharacterCustomizationCategoryPanel> PanelsFor(SelectableCharacter character) =>
        characterCustomizationPanels.Where(panel => IsPanelForModelType(panel, character.ModelType));
}
