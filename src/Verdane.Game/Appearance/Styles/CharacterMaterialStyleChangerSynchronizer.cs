/*
 * Carries the style ids of a player's skin, hair and facial hair to the other clients.
 * InitNetworkState reads them from the current save slot, and OnSpawned hands them to the material
 * changer on each client. The ids have no change callback, so a later change shows only after
 * another call to SetTexturesAndColors.
 */
namespace Verdane.Game.Appearance;

/// <summary>Shows the room a player's skin and hair colours. They are fixed once the player has spawned.</summary>
public sealed partial class CharacterMaterialStyleChangerSynchronizer : NetComponent, INetworkStateInit
{
    [Wired] internal CharacterMaterialStyleChanger characterMaterialStyleChanger;

    [Synced] public partial int TextureIndex { get; set; }

    [Synced] public partial int HairColorIndex { get; set; }

    [Synced] public partial int FacialHairColorIndex { get; set; }

    public void InitNetworkState()
    {
        var slot = UserSaveManager.CurrentPlayerSaveSlot;
        // Returning here leaves the ids at their initial values, which OnSpawned still applies.
        if (!slot.HasExistingCharacter || slot.CharacterCustomizationSaveCount == 0)
            return;

        TextureIndex = slot.GetCustomizationStyleId(slot.ModelType, StyleCategory.SkinTone);
        HairColorIndex = slot.GetCustomizationStyleId(slot.ModelType, StyleCategory.HairColor);
        FacialHairColorIndex = slot.GetCustomizationStyleId(slot.ModelType, StyleCategory.FacialHairColor);
    }

    public void SetTexturesAndColors()
    {
        // Each update copies the shared material afresh, so if two categories drive the same slot
        // the last call, here the skin tone, decides its look.
        characterMaterialStyleChanger.UpdateColors(StyleCategory.HairColor, HairColorIndex);
        characterMaterialStyleChanger.UpdateColors(StyleCategory.FacialHairColor, FacialHairColorIndex);
        characterMaterialStyleChanger.UpdateTextures(StyleCategory.SkinTone, TextureIndex);
    }

    public void ResetRenderers() => characterMaterialStyleChanger.ResetRenderers();

    protected override void OnSpawned() => SetTexturesAndColors();
}
