/*
 * Turns pointer angles from the wheel's input into highlighted slots and, on release, into a
 * chosen slot number. Each hover update swaps two pointer-to-button maps, compares them, and
 * raises highlight events only for pointers whose button changed. A release chooses either the
 * button last passed to SelectSlot or the one at a given angle. Cancelling reports -1 and blocks
 * further highlights and choices until the wheel is enabled again.
 */
namespace Verdane.Game.Items;

/// <summary>The wheel on which the player picks a slot for an item. Two hands can highlight two slots at once.</summary>
public sealed class EquipmentSlotSelector : Component
{
    private const int Cancelled = -1;

    internal List<ItemWheelButtonWithAnglesData> itemFieldsProperties = [];
    [Wired] internal ItemWheelInputBase itemCircleInput;
    internal IHapticSender? hapticSender;

    private readonly List<PointerWithSlotButton> changedSlots = [];
    private Dictionary<Transform, EquipmentSlotButton?> selectedSlots = [];
    private Dictionary<Transform, EquipmentSlotButton?> previousSlots = [];
    /// <summary>
    /// Also set for a button whose slot the player lacks, and set to null when a pointer leaves;
    /// Choose therefore checks it again.
    /// </summary>
    private EquipmentSlotButton? lastSelectedButton;
    private bool wasCanceled;

    /// <summary>Passes the slot's number, or -1 when the wheel was closed.</summary>
    public event Action<int>? OnSelectedEquipmentSlot;

    public event Action<int>? OnHighlightedEquipmentSlot;

    public event Action<int>? OnUnhighlightedEquipmentSlot;

    /// <summary>
    /// The first sector that contains the angle wins, and an angle outside them all gives null.
    /// </summary>
    public EquipmentSlotButton? GetSelectedSlot(float angle)
    {
        foreach (var sector in itemFieldsProperties)
        {
            if (sector.IsInAngle(angle))
                return sector.button;
        }

        return null;
    }

    /// <summary>
    /// Swapping the maps keeps the last state for comparison without allocating a new dictionary
    /// per update. A pointer over no sector is still stored, with a null button.
    /// </summary>
    public void UpdateSlotsHighlight(List<PointerWithAngle> pointers)
    {
        (previousSlots, selectedSlots) = (selectedSlots, previousSlots);
        selectedSlots.Clear();
        foreach (var pointer in pointers)
            selectedSlots[pointer.Pointer] = GetSelectedSlot(pointer.Angle);

        foreach (var change in GetChangedSlots())
        {
            // A button loses its highlight only when no pointer rests on it any more. If two hands
            // are on slot 2 and one moves to slot 3, slot 2 stays lit for the other.
            if (previousSlots.GetValueOrDefault(change.Pointer) is { } left && !selectedSlots.ContainsValue(left))
                Unhighlight(left);

            SelectSlot(change.SlotButton, change.Pointer);
        }
    }

    public void SelectSlot(EquipmentSlotButton? button, Transform pointer)
    {
        lastSelectedButton = button;
        if (button is not null && CanOperateOnButton(button))
            PlayFeedbackEffects(button, pointer);
    }

    public void SelectEquipmentSlot() => Choose(lastSelectedButton);

    public void SelectEquipmentSlot(float angle) => Choose(GetSelectedSlot(angle));

    public void CancelSelection()
    {
        // Set before the event is raised, so a highlight or choice attempted by a handler is
        // already refused.
        wasCanceled = true;
        OnSelectedEquipmentSlot?.Invoke(Cancelled);
    }

    protected override void OnStart()
    {
        // The two subscriptions below share a method name; the event's delegate type picks the
        // overload with or without an angle.
        itemCircleInput.OnWeaponButtonUp += SelectEquipmentSlot;
        itemCircleInput.OnWeaponButtonAngleUp += SelectEquipmentSlot;
        itemCircleInput.OnWeaponCircleDisabled += CancelSelection;
        itemCircleInput.OnWeaponButtonsHover += UpdateSlotsHighlight;
    }

    protected override void OnEnable() => wasCanceled = false;

    protected override void OnDisable() => ResetAllValues();

    /// <summary>The pointers that left the wheel, and then those that rest on another button than before.</summary>
    private List<PointerWithSlotButton> GetChangedSlots()
    {
        // The returned list is reused and only valid until the next call. Departures are added
        // first, so a pointer that moved in the same update has the last word on
        // lastSelectedButton.
        changedSlots.Clear();
        foreach (var pointer in previousSlots.Keys)
        {
            if (!selectedSlots.ContainsKey(pointer))
                changedSlots.Add(new(pointer, null));
        }

        foreach (var (pointer, button) in selectedSlots)
        {
            if (previousSlots.GetValueOrDefault(pointer) != button)
                changedSlots.Add(new(pointer, button));
        }

        return changedSlots;
    }

    private void ResetAllValues()
    {
        foreach (var sector in itemFieldsProperties)
            sector.button.UnhighlightButton();

        // Clearing this map is enough: the next update swaps it into previousSlots and clears the
        // other one before use.
        selectedSlots.Clear();
        lastSelectedButton = null;
    }

    /// <summary>
    /// Guards highlights and choices alike, so a slot the player does not have neither lights up
    /// nor gets reported.
    /// </summary>
    private bool CanOperateOnButton(EquipmentSlotButton button) =>
        !wasCanceled && PlayerSaveController.HasEquipmentSlot(button.equipmentSlotNr);

    private void Choose(EquipmentSlotButton? button)
    {
        if (button is not null && CanOperateOnButton(button))
            OnSelectedEquipmentSlot?.Invoke(button.equipmentSlotNr);
    }

    private void Unhighlight(EquipmentSlotButton button)
    {
        button.UnhighlightButton();
        OnUnhighlightedEquipmentSlot?.Invoke(button.equipmentSlotNr);
    }

    private void PlayFeedbackEffects(EquipmentSlotButton button, Transform pointer)
    {
        hapticSender?.SendHapticByPointer(pointer);
        ButtonSoundController.Current?.PlayClickSound(ButtonSoundController.ButtonType.Hover);
        button.HighlightButton();
        OnHighlightedEquipmentSlot?.Invoke(button.equipmentSlotNr);
    }

    private readonly record struct PointerWithSlotButton(Transform Pointer, EquipmentSlotButton? SlotButton);
}
