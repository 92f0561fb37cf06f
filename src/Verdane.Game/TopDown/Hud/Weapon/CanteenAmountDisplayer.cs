/*
 * Shows the item's icon and, for a refillable one, the share of uses left, which follows the
 * item's event until Disable.
 */
namespace Verdane.Game.TopDown;

/// <summary>Shows how full a refillable drink is.</summary>
public sealed class CanteenAmountDisplayer : Component, IUsageDisplayer
{
    [Wired] internal Label amountText;
    [Wired] internal Image itemImage;

    private EdibleItem? edibleItem;

    public Type DisplayType => typeof(UsableItemVR);

    public void Initialize(ItemBehavior item)
    {
        itemImage.Sprite = item.ItemData.GetIcon();
        // Null for whatever cannot be refilled: the label is then hidden, and Disable has nothing
        // to detach.
        edibleItem = item.Get<EdibleItem>() is { CanBeFilled: true } refillable ? refillable : null;
        amountText.Object.SetActive(edibleItem is not null);
        if (edibleItem is null)
            return;
        edibleItem.OnRemainingUsesChanged += Show;
        Show(edibleItem.RemainingUses);
    }

    public void Disable() => edibleItem?.OnRemainingUsesChanged -= Show;

    /// <summary>
    /// With 3 of 4 uses left, 300 / 4 gives 75%. Dividing whole numbers first would give 0.
    /// </summary>
    private void Show(int uses) => amountText.Text = $"{uses * 100 / edibleItem!.GetUseQuantity()}%";
}
