namespace Verdane.Game.TopDown;

/// <summary>Shows the readout that fits the held item, and hides when none does.</summary>
public sealed class TopDownWeaponUIController : HeldItemFollower
{
    internal List<IUsageDisplayer> usageDisplayers = [];

    private IUsageDisplayer? currentDisplayer;

    protected override void OnItemChange(ItemBehavior? item)
    {
        currentDisplayer?.Disable();
        currentDisplayer = usageDisplayers.Find(displayer => displayer.DisplayType == item?.GetType());
        currentDisplayer?.Initialize(item!);
        Object.SetActive(currentDisplayer is not null);
    }
}
