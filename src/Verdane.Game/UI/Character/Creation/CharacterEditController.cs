/*
 * Prepares the selectable bodies, keeps one of them on show, and turns hovering and clicking into
 * a request to open character creation. OnStart dresses every body from the save or with defaults,
 * then brings the saved or default body into view. Hover callbacks set isHovered, which both the
 * hint texts and StartCustomization read. Taps and the optional input action end in the same
 * StartCustomization call. The selected character itself is held by the selection window, so both
 * components see the same one.
 */
namespace Verdane.Game.UI;

/// <summary>The lobby's stage: it shows the chosen body, and opens character creation when the player clicks on it.</summary>
public sealed class CharacterEditController : Component, IRaycastColliderTarget, IHoverTarget, ITapTarget
{
    [Wired] internal CharacterSelectionWindow characterSelectionWindow;
    [Wired] internal ICharacterCustomization iCharacterCustomization;
    [Wired] internal SceneObject unhoveredText;
    [Wired] internal SceneObject hoveredText;
    internal PlayerModelType defaultCharacter = PlayerModelType.Male;
    internal List<SelectableCharacter> selectableCharacters = [];

    /// <summary>For pointing hands; a mouse or a finger just clicks.</summary>
    internal ActionReference? editCharacterInput;

    private bool isHovered;

    public CharacterCustomizationWindow CharacterCustomizationWindow => characterSelectionWindow.CharacterCustomizationWindow;

    public SelectableCharacter? SelectedCharacter
    {
        get => characterSelectionWindow.SelectedCharacter;
        set => characterSelectionWindow.SelectedCharacter = value;
    }

    /// <summary>
    /// True only if a model exists and the slot names a defined type. With no model the slot is not
    /// read, and modelType comes out as Undefined.
    /// </summary>
    public static bool HasExistingCharacter(out PlayerModelType modelType)
    {
        modelType = CharacterSelectionView.HasModel ? UserSaveManager.CurrentPlayerSaveSlot.ModelType : PlayerModelType.Undefined;
        return modelType != PlayerModelType.Undefined;
    }

    /// <summary>Puts one body in view. The others wait out of sight, at the world's origin.</summary>
    public void SelectModel(PlayerModelType modelType)
    {
        // All bodies go to the world's origin first; the chosen one then moves to its parent's
        // origin. In the reverse order the chosen body would be sent away with the rest.
        selectableCharacters.ForEach(character => character.Transform.Position = Vector3.Zero);
        // First throws if no body has this type. The selection must be set before the next calls,
        // because SelectCharacterUI compares each button with it.
        SelectedCharacter = selectableCharacters.First(character => character.ModelType == modelType);
        SelectedCharacter.Transform.LocalPosition = Vector3.Zero;
        characterSelectionWindow.SelectCharacterUI();
        CharacterCustomizationWindow.UpdateCustomizationWindow(SelectedCharacter);
    }

    /// <summary>
    /// Also serves as the way back when the creation screen is left: the slot's model type changes
    /// only on confirmation, so a body that was merely previewed is dropped here.
    /// </summary>
    public void SelectExistingModelType() => SelectModel(HasExistingCharacter(out var modelType) ? modelType : defaultCharacter);

    public void SetCharactersLook()
    {
        // Asked once, so that all bodies take the same branch even though applying a look writes
        // to the save slot.
        var hasCharacter = HasExistingCharacter(out _);
        foreach (var character in selectableCharacters)
        {
            // LoadSavedCharacterLook reads the worn outfits from the equipper, so the equipper has
            // to be filled from the save first.
            character.OutfitEquipper.EquipAllOutfitsFromSave();
            if (hasCharacter)
                CharacterCustomizationWindow.LoadSavedCharacterLook(character);
            else
                CharacterCustomizationWindow.SetCharactersDefaultStyle(character);
        }
    }

    public void SetAllCharactersIdle() => selectableCharacters.ForEach(character => character.CharacterAnimationController.SetIdleState());

    public void OnCustomizationFinished() =>
        selectableCharacters.ForEach(character => character.CharacterAnimationController.PlayRandomAction());

    public void StartCustomization()
    {
        // The input action is not tied to this object, so isHovered decides whether the press was
        // meant for it.
        if (isHovered && iCharacterCustomization.CanCustomizeCharacter)
            iCharacterCustomization.CustomizeCharacter();
    }

    /// <summary>
    /// At most one text shows, and neither does while customizing is not possible. That can change
    /// without any hovering, so window visibility changes call this too.
    /// </summary>
    public void UpdateHoverStateText()
    {
        unhoveredText.SetActive(!isHovered && iCharacterCustomization.CanCustomizeCharacter);
        hoveredText.SetActive(isHovered && iCharacterCustomization.CanCustomizeCharacter);
    }

    public void OnDetected() => SetHovered(true);

    public void OnDetectionLost() => SetHovered(false);

    public void OnHoverStart(UiPointer pointer) => OnDetected();

    public void OnHoverEnd(UiPointer pointer) => OnDetectionLost();

    public void OnTap(UiPointer pointer) => StartCustomization();

    protected override void OnStart()
    {
        editCharacterInput?.Action?.Performed += OnEditInput;
        iCharacterCustomization.OnCustomizationFinished += OnCustomizationFinished;
        iCharacterCustomization.OnWindowVisibilityChanged += UpdateHoverStateText;
        // The order matters: panels are connected before default styles are set, and every body
        // has its styles before SelectExistingModelType reads them for the panels. That last call
        // also replaces the selection which setting defaults leaves on the last body.
        CharacterCustomizationWindow.SetupCustomizationWindow();
        SetCharactersLook();
        SelectExistingModelType();
        UpdateHoverStateText();
    }

    protected override void OnDestroy() => editCharacterInput?.Action?.Performed -= OnEditInput;

    private void OnEditInput(BoundAction action) => StartCustomization();

    private void SetHovered(bool hovered)
    {
        isHovered = hovered;
        UpdateHoverStateText();
    }
}
