namespace Verdane.Game.Items;

/// <summary>The backpack that is worn. It opens the outfits view on the backpacks.</summary>
public sealed class InventoryViewBackpackItem : EquippedViewItem
{
    [Wired] internal OutfitsListForModelsController outfitsListForModelsController;
    [Wired] internal Image outfitIcon;

    private BoolByIdCollection? equippedOutfits;

    public override void OnClickedItem() => ClickCallback?.Invoke(MenuViewDescriptor.ShopOutfitsView, (int)OutfitType.back, -1);

    protected override void OnEnable()
    {
        equippedOutfits = UserSaveManager.CurrentPlayerSaveSlot.GetOutfitsSaveData(createEntryIfNotFound: true)?.Equipped;
        equippedOutfits?.OnChangeBoolAtId += BackpackChange;
        FindEquipedBackpack();
    }

    protected override void OnDisable() => equippedOutfits?.OnChangeBoolAtId -= BackpackChange;

    private void BackpackChange(int outfitId) => FindEquipedBackpack();

    private void FindEquipedBackpack() => ShowBackpack(outfitsListForModelsController.GetEquipedBackpack());

    private void ShowBackpack(Outfit? backpack)
    {
        outfitIcon.Sprite = backpack?.GetIcon();
        Show(backpack);
    }
}
