/*
 * Polls the chosen consumable each frame, but rebuilds the icon, caption and key picture only when
 * the item, its amount or the controller differs from what was last shown. A language change
 * clears that memory, which forces a rebuild.
 */
namespace Verdane.Game.Items;

/// <summary>Where there is no second button on the screen: the item that its key would use, and how many are left.</summary>
public sealed class ChosenConsumableHint : Component
{
    private const float AlphaWhileCoolingDown = 0.4f;

    [Wired] internal UiGroup row;
    [Wired] internal Image icon;
    [Wired] internal Label caption;
    [Wired] internal Image key;

    private (int Item, int Amount, ControllerType Controller)? shown;

    protected override void OnEnable() => LocalizationController.Instance.onLanguageChange += ShowAnew;

    protected override void OnDisable() => LocalizationController.Instance.onLanguageChange -= ShowAnew;

    protected override void OnFrame()
    {
        var consumables = ConsumableItemController.Instance;
        var chosen = consumables.CurrentConsumableItemId;
        var amount = BackpackController.Instance.GetAmountOfItem(chosen);
        // Set ahead of the early return, since the cooldown is not among the compared values.
        row.Alpha = consumables.CooldownLeft > 0 ? AlphaWhileCoolingDown : 1;
        if (shown == (chosen, amount, DeviceDetector.CurrentController))
            return;

        shown = (chosen, amount, DeviceDetector.CurrentController);
        // With none left the item counts as missing, which hides the row.
        var item = amount > 0 ? consumables.listOfItems.GetItem(chosen) : null;
        row.Object.SetActive(item is not null);
        icon.Sprite = item?.GetIcon();
        caption.Text = $"{item?.GetName()} ×{amount}";
        key.Sprite = ControlsImageSwitcher.Instance.GetCaption(ButtonContext.UseItem);
    }

    /// <summary>
    /// Null equals no combination, so the next frame writes the name in the new language.
    /// </summary>
    private void ShowAnew() => shown = null;
}
