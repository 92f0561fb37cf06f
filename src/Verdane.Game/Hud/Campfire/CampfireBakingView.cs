/*
 * Shows the raw items of the backpack, keeps one selected and asks the local player's
 * ICampfireCook to bake it. While enabled it listens to both: a capacity change in the backpack
 * runs RefreshView, which rebuilds the list, the texts and the selection, while a change in the
 * baking conditions updates the button and hides the window during baking.
 */
namespace Verdane.Game.Hud;

/// <summary>Lists the raw food in the backpack, and holds the chosen piece over the fire.</summary>
public sealed class CampfireBakingView : CampfireView, IListSource
{
    [Wired] internal RecyclingList itemList;
    [Wired] internal SceneObject noBakingItemsText;
    [Wired] internal SceneObject noRequiredItemsText;

    /// <summary>For a player whose own hands hold the food over the fire.</summary>
    [Wired] internal SceneObject byHandText;

    [Wired] internal Button bakeButton;
    [Wired] internal Button closeButton;

    private List<(ItemSaveData Save, Item Data)> items = [];
    /// <summary>
    /// Looked up at each enabling. Null without a local player or a cook on it; the bake button is
    /// then hidden and byHandText stands in when there is raw food.
    /// </summary>
    private ICampfireCook? bakingController;
    /// <summary>
    /// An index into items; RefreshView sets it to -1 when nothing can be baked.
    /// </summary>
    private int currentSelectedIndex = -1;

    private bool HasSomethingToBake => items.Count > 0 && bakingController is { HasRequiredItems: true };

    public override void Initialize(CampfireViewController campfireViewController)
    {
        base.Initialize(campfireViewController);
        bakeButton.Clicked.Add(OnBakeClick);
        closeButton.Clicked.Add(campfireViewController.Close);
    }

    public int GetItemCount() => items.Count;

    public void SetCell(IListCell cell, int index)
    {
        var (save, item) = items[index];
        var itemCell = (ItemCell)cell;
        itemCell.SetData(
            item.Type == ItemType.Weapon
                ? new ItemCellData(index, item.GetIcon(), save.Rarity)
                : new ItemCellData(item, index, save.Amount));
        itemCell.OnClick = SelectItem;
        itemCell.ManualSelect(index == currentSelectedIndex);
    }

    public void SelectItem(int index)
    {
        currentSelectedIndex = index;
        itemList.MarkOnly(index);
    }

    protected override void OnEnable()
    {
        BackpackController.Instance.OnCapacityChanged += RefreshView;
        bakingController = PlayerIdentity.LocalPlayerInstance?.GetInChildren<ICampfireCook>();
        bakingController?.SetToBakePose(true);
        bakingController?.OnBakingConditionsChanged += OnBakingStateChanged;
        RefreshView();
    }

    protected override void OnDisable()
    {
        // The backpack may be gone by the time the view is disabled, hence the null-tolerant
        // Current.
        BackpackController.Current?.OnCapacityChanged -= RefreshView;
        bakingController?.OnBakingConditionsChanged -= OnBakingStateChanged;
        bakingController.OrNull()?.SetToBakePose(false);
    }

    private void RefreshItems()
    {
        var raw = BackpackController.Instance.GetOwnedItems(item => item.Has(ItemAttribute.IsRaw));
        // Equal ids stand together, the higher rarity first. Cell indices refer to this order.
        items = [.. raw.OrderBy(item => item.itemSave.Id).ThenByDescending(item => item.itemSave.Rarity)];
    }

    private void RefreshView()
    {
        // The items come first, because HasSomethingToBake and the lines below depend on them.
        RefreshItems();
        UpdateButtonInteractStatus();
        itemList.Object.SetActive(HasSomethingToBake);
        noBakingItemsText.SetActive(items.Count == 0);
        noRequiredItemsText.SetActive(items.Count > 0 && bakingController is { HasRequiredItems: false });
        byHandText.SetActive(items.Count > 0 && bakingController is null);
        bakeButton.Object.SetActive(bakingController is not null);
        // Keeps the selection inside a list that may have shrunk: index 4 with 3 items left
        // becomes 2, and -1 becomes 0, so the first item is preselected. It must precede the
        // reload, as SetCell marks the selected cell by this index.
        currentSelectedIndex = HasSomethingToBake ? Scalar.Clamp(currentSelectedIndex, 0, items.Count - 1) : -1;
        itemList.Reload(this);
    }

    /// <summary>
    /// HasSomethingToBake is true only with a cook present, so the second operand never meets a
    /// null.
    /// </summary>
    private void UpdateButtonInteractStatus() => bakeButton.Interactable = HasSomethingToBake && bakingController!.CanStartBake;

    private void OnBakeClick() => bakingController?.StartBaking(items[currentSelectedIndex].Data);

    private void OnBakingStateChanged()
    {
        UpdateButtonInteractStatus();
        CampfireViewController.SetVisibility(!bakingController!.IsBakeInProgress);
    }
}
