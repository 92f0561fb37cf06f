namespace Verdane.Game.Items;

/// <summary>A cell for a material or a consumable, which a click selects or deselects.</summary>
public sealed class MaterialDisplayPanel : ItemDisplayPanel
{
    internal List<SceneObject> itemStars = [];
    [Wired] internal Label count;
    [Wired] internal Button button;
    internal SceneObject? consumableInfoDot;

    /// <summary>Passes the cell's row, and whether it was selected before the click.</summary>
    public event Action<int, bool>? OnToggled;

    public bool IsConsumable { get; private set; }

    public override void ButtonClick()
    {
        var wasSelected = Selected;
        if (IsConsumable)
            UpdateCurrentConsumableItemId();

        OnToggled?.Invoke(DataIndex, wasSelected);
        SetSelected(!wasSelected);
        base.ButtonClick();
    }

    public void ShowItemStarsBasedOnRarity(RarityType rarity)
    {
        foreach (var (index, star) in itemStars.Index())
            star.SetActive(index <= (int)rarity);
    }

    public void SetButtonInteraction(bool interactable) => button.Interactable = interactable;

    public void SetItemCount(int amount) => count.Text = amount == 0 ? "" : $"{amount}";

    public void SetName(string text) => itemNameText?.Text = text;

    /// <summary>From now on a click makes the item the current consumable, or clears it if it was.</summary>
    public void EnableConsumableButtonInteraction()
    {
        IsConsumable = true;
        consumableInfoDot?.SetActive(true);
        ConsumableItemController.Instance.OnCurrentConsumableItemChangeEvent += SetIfItemIsCurrentlyChoosen;
        SetIfItemIsCurrentlyChoosen(ConsumableItemController.Instance.CurrentConsumableItemId);
    }

    public void ClearConsumableItem()
    {
        IsConsumable = false;
        consumableInfoDot?.SetActive(false);
        ConsumableItemController.Current?.OnCurrentConsumableItemChangeEvent -= SetIfItemIsCurrentlyChoosen;
        SetSelected(false);
    }

    private void SetIfItemIsCurrentlyChoosen(int id) => SetSelected(id == ItemId);

    private void UpdateCurrentConsumableItemId() => ConsumableItemController.Instance.SetNewConsumableItem(Selected ? 0 : ItemId);
}
