/*
 * Draws one entry of a grid and reports taps and hovers by Index. SetData fills the cell from an
 * ItemCellData, while the pointer handlers and ManualSelect change the flags for selected,
 * equipped and highlighted. RefreshLook turns those flags into a single look, so it has to run
 * after each change to them.
 */
namespace Verdane.Game.UI;

/// <summary>The square cell of every grid of items.</summary>
public sealed class ItemCell : Component, IListCell, ITapTarget, IHoverTarget
{
    public Action<int>? OnClick;
    public Action<int>? OnHover;

    [Wired] internal Image icon;
    [Wired] internal RarityColorChanger rartityGlow;
    [Wired] internal Label amountText;
    [Wired] internal FontController amountTextFontController;
    [Wired] internal ButtonStateAnimation buttonEffect;
    [Wired] internal SceneObject checkmarkObject;
    [Wired] internal SceneObject lockIcon;
    [Wired] internal SceneObject inactiveCellBackground;
    internal NotificationNode? notificationNode;
    internal bool isDeselectable;
    internal ButtonSoundController.ButtonType clickSoundType = ButtonSoundController.ButtonType.Normal;
    internal UiRect? tutorialHint;

    private bool isEquipped;
    private bool isHighlighted;
    private bool isSelect;

    public int Index { get; set; }

    /// <summary>The id of the item shown, or -1.</summary>
    public int Id { get; set; } = -1;

    public Image Icon => icon;

    public NotificationNode? NotificationNode => notificationNode;

    public UiRect? TutorialHint => tutorialHint;

    public void SetData(ItemCellData itemCellData)
    {
        var item = itemCellData.Item;
        checkmarkObject.SetActive(itemCellData.IsCheckmarked);
        Id = item?.Id ?? -1;
        isEquipped = itemCellData.IsEquipped;
        if (itemCellData.Index != -1)
            Index = itemCellData.Index;

        // Without an item there are no uses to count, so the plain amount is used, and hidden if
        // negative.
        if (itemCellData.HasUseQuantity && item is not null)
            SetAmountForItemWithUseQuantity(item);
        else
            SetAmount(itemCellData.Amount);

        // An icon and a rarity given together override the item's own. If just one is given, both
        // come from the item; with no item either, the cell keeps its previous icon and glow.
        if (itemCellData is { Icon: not null, Rarity: not RarityType.Undefined })
            SetIconAndRarity(itemCellData.Icon, itemCellData.Rarity);
        else if (item is not null)
            SetIconAndRarity(item.GetIcon(), item.Rarity);
        RefreshLook();
    }

    public void SetAmount(int amount)
    {
        // Zero is still shown; only a negative amount hides the label.
        amountText.Object.SetActive(amount >= 0);
        amountText.ShowNumber(amount);
    }

    public void SetAmountForItemWithUseQuantity(Item item)
    {
        // An item without a usage count gets no label, and the return below keeps the division
        // from meeting a zero.
        amountText.Object.SetActive(item.UsageCountPerItem > 0);
        if (item.UsageCountPerItem <= 0)
            return;

        var left = PlayerSaveController.CurrentPlayerSave.GetUseQuantityOfUsableItem(item.Id, item.Rarity);
        // Rounded up, so a remainder never reads as 0%: 1 use left of 3 gives 34%.
        amountText.Text = $"{Scalar.Ceiling(left * 100f / item.UsageCountPerItem)}%";
    }

    public void SetIconAndRarity(Sprite? sprite, RarityType rarity)
    {
        icon.Sprite = sprite;
        rartityGlow.SetRarity(rarity);
    }

    public void SetItemAmount(string text) => amountText.Text = text;

    public void SetItemFontMaterialId(FontMaterialId fontMaterialId) => amountTextFontController.MaterialId = fontMaterialId;

    public void ChangeLockState(bool state)
    {
        lockIcon.SetActive(state);
        ChangeInactivityCellBackground(state);
    }

    public void ChangeInactivityCellBackground(bool isActive) => inactiveCellBackground.SetActive(isActive);

    public void ManualSelect(bool selected)
    {
        isSelect = selected;
        RefreshLook();
    }

    /// <summary>
    /// Touches only the notifications and the look; icon, amount, Id and lock stay as they were.
    /// </summary>
    public void ResetCell()
    {
        notificationNode?.ClaimAll();
        ResetAnimationState();
    }

    public void ResetAnimationState()
    {
        isEquipped = isHighlighted = isSelect = false;
        RefreshLook();
    }

    public void OnTap(UiPointer pointer)
    {
        // A cell that is not deselectable ends up selected at every tap; a deselectable one flips.
        // This comes before OnClick, so a listener can still overrule it through ManualSelect.
        ManualSelect(!isDeselectable || !isSelect);
        ButtonSoundController.Current?.PlayClickSound(clickSoundType);
        OnClick?.Invoke(Index);
    }

    public void OnHoverStart(UiPointer pointer)
    {
        isHighlighted = true;
        RefreshLook();
        OnHover?.Invoke(Index);
    }

    public void OnHoverEnd(UiPointer pointer)
    {
        isHighlighted = false;
        RefreshLook();
    }

    /// <summary>
    /// The flags outlast a spell of being disabled, so the look is asked for again from them.
    /// </summary>
    protected override void OnEnable() => RefreshLook();

    private void RefreshLook()
    {
        // The order is the ranking: selected beats equipped, and equipped beats highlighted, so
        // hovering over an equipped cell does not change its look.
        if (isSelect)
            buttonEffect.SetSelect();
        else if (isEquipped)
            buttonEffect.SetCustomState(0);
        else if (isHighlighted)
            buttonEffect.SetHighlight();
        else
            buttonEffect.SetNormal();
    }
}
