namespace Verdane.Game.Quests;

/// <summary>Replaces a weapon or tool that a quest needs once it is gone. Such gear cannot lie about as a supply does.</summary>
public sealed class QuestGearKeeper : Component
{
    private const float CheckSeconds = 1;

    [Wired] internal Item item;

    /// <summary>Where it goes if it is on no slot of the wheel. None leaves it in the backpack.</summary>
    internal int? equipmentSlot;

    protected override void OnEnable() => StartRoutine(Keep());

    private IEnumerator<Wait> Keep()
    {
        while (true)
        {
            yield return Wait.Seconds(CheckSeconds);
            if (GameManager.Instance.IsGameReady && UiWindow.IsUIClosed())
                PutAtHand();
        }
    }

    private void PutAtHand()
    {
        if (!PlayerSaveController.HasUsableItem(item.Id))
            BackpackController.Instance.AddItem(item, 1, RewardModifiers.IgnoreLimit);
        if (equipmentSlot is { } slot && !PlayerSaveController.GetAllItemsInEquipmentSlots().Exists(record => record.Id == item.Id))
            PlayerSaveController.SetItemToEquipmentSlot(slot, PlayerSaveController.GetFirstItemSaveDataById(item.Id)!.Pointer);
    }
}
