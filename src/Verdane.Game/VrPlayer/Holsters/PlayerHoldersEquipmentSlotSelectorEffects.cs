/*
 * Swaps one image between a default icon and the icon of the highlighted equipment slot. With
 * holsters switched on, enabling subscribes to the selector and shows the image; disabling
 * unsubscribes whatever the setting.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Shows where on the body the slot is that the player points at.</summary>
public sealed class PlayerHoldersEquipmentSlotSelectorEffects : Component
{
    private const int NoSlot = -1;

    [Wired] internal EquipmentSlotSelector equipmentSlotSelector;
    [Wired] internal Image iconImage;
    [Wired] internal Sprite defaultIcon;
    internal List<HolderSlotIcon> holdersIcons = [];

    /// <summary>
    /// The slot whose icon was shown last; it decides which unhighlight event counts.
    /// </summary>
    private int selectedSlotNr = NoSlot;

    protected override void OnEnable()
    {
        if (!UserGameSettings.Settings.isWeaponHolster)
            return;

        equipmentSlotSelector.OnHighlightedEquipmentSlot += ShowHolder;
        equipmentSlotSelector.OnUnhighlightedEquipmentSlot += ShowDefault;
        iconImage.Sprite = defaultIcon;
        iconImage.Object.SetActive(true);
    }

    protected override void OnDisable()
    {
        // The setting may have changed since.
        equipmentSlotSelector.OnHighlightedEquipmentSlot -= ShowHolder;
        equipmentSlotSelector.OnUnhighlightedEquipmentSlot -= ShowDefault;
        if (!UserGameSettings.Settings.isWeaponHolster)
            return;
        iconImage.Object.SetActive(false);
        selectedSlotNr = NoSlot;
    }

    private void ShowHolder(int slotNr)
    {
        // A slot without an icon of its own leaves image and selection as they were.
        if (holdersIcons.Find(entry => entry.SlotNr == slotNr) is { } holder)
            (iconImage.Sprite, selectedSlotNr) = (holder.Icon, slotNr);
    }

    private void ShowDefault(int slotNr)
    {
        // If 2 is highlighted before 1 is unhighlighted, the late 1 differs from the selected 2
        // and leaves its icon alone.
        if (slotNr == selectedSlotNr)
            iconImage.Sprite = defaultIcon;
    }

    internal sealed record HolderSlotIcon(int SlotNr, Sprite Icon);
}
