/*
 * Switches a character between its bodies and passes questions about hands, outfits and damage to
 * the active one. EnableModelFromSave reads the slot, has EnableModel swap the visible body and
 * tell the listeners, then colours and dresses the body that is now active. The active body is
 * remembered in activeModel, and chosen from the save when it is needed before one is set.
 */
namespace Verdane.Game.Appearance;

/// <summary>Keeps exactly one of a character's bodies visible, and answers for it.</summary>
public class PlayerModelsController : Component
{
    /// <summary>Menu characters have none.</summary>
    internal PlayerController? playerController;
    internal List<ModelReferences> availableModels = [];

    /// <summary>
    /// False until EnableModel has shown a body, and again after DisableAllModels; while false,
    /// EnableModel does the whole switch even for the same type.
    /// </summary>
    private bool wasActiveModelChanged;
    private ModelReferences? activeModel;

    public event Action? OnModelChangedEvent;

    public event Action<BoneTree>? OnAvatarChanged;

    /// <summary>Passes the previous equipper, then the new one.</summary>
    public event Action<OutfitEquipper, OutfitEquipper>? OnOutfitEquipperChanged;

    public ModelReferences ActiveModelReference
    {
        get => activeModel ??= ChooseModelFromSave();
        set => activeModel = value;
    }

    public CharacterModel ActiveModel => ActiveModelReference.CharacterModel;

    public OutfitEquipper OutfitEquipper => ActiveModelReference.OutfitEquipper;

    public DamageModifierController ActiveDamageModifierController => ActiveModelReference.DamageModifierController;

    public virtual HandData DominantHand => GetHand(isDominant: true);

    public virtual HandData Offhand => GetHand(isDominant: false);

    /// <summary>
    /// Without a player the right hand is dominant. For a left-handed player, true gives the left
    /// hand and false the right.
    /// </summary>
    public HandData GetHand(bool isDominant) =>
        isDominant == (playerController?.IsRightHandDominant ?? true) ? ActiveModel.HandDataRight : ActiveModel.HandDataLeft;

    public void EnableModel(PlayerModelType modelType, bool forceModelUpdate = false)
    {
        var previous = ActiveModelReference;
        if (!wasActiveModelChanged)
            DisableAllModels();

        if (forceModelUpdate || !wasActiveModelChanged || ActiveModel.PlayerModelType != modelType)
        {
            // Hidden before the other is shown, because both can be the same body, which must end
            // up visible.
            SetModelActive(previous, false);
            // If no body has this type, activeModel becomes null and the next read of
            // ActiveModelReference chooses one again.
            activeModel = FindModel(modelType);
            SetModelActive(ActiveModelReference, true);
            OnOutfitEquipperChanged?.Invoke(previous.OutfitEquipper, OutfitEquipper);
            OnAvatarChanged?.Invoke(ActiveModel.Avatar);
            OnModelChangedEvent?.Invoke();
        }

        wasActiveModelChanged = true;
    }

    public void EnableModelFromSave(int saveSlotIndex = SaveSlots.Current, bool forceModelUpdate = false)
    {
        if (SaveSlots.Find(saveSlotIndex) is not { HasExistingCharacter: true } slot)
        {
            DisableAllModels();
            return;
        }

        EnableModel(slot.ModelType, forceModelUpdate);
        // Colours and outfits follow EnableModel, since they go to whichever body is active, and
        // are applied even when that body has not changed.
        ActiveModelReference.CharacterMaterialStyle.UpdateTexturesAndColorsFromSave(slot);
        OutfitEquipper.EquipAllOutfitsFromSave(saveSlotIndex);
    }

    public void DisableAllModels()
    {
        foreach (var model in availableModels)
            SetModelActive(model, false);

        // With nothing visible, asking for the same body again must show it.
        wasActiveModelChanged = false;
    }

    private static void SetModelActive(ModelReferences model, bool active)
    {
        // An equipper that first woke up now would hide the body again.
        model.OutfitEquipper.Initialize();
        model.CharacterModel.Object.SetActive(active);
    }

    private ModelReferences? FindModel(PlayerModelType? type) =>
        availableModels.Find(model => model.CharacterModel.PlayerModelType == type);

    private ModelReferences ChooseModelFromSave()
    {
        // With no slot the type is null, which no body matches. The fallback takes the first body,
        // so availableModels must not be empty.
        if (FindModel(SaveSlots.Find(SaveSlots.Current)?.ModelType) is { } saved)
            return saved;

        Log.Warning("Player modelType is not selected \n using the first available model");
        return availableModels[0];
    }
}
