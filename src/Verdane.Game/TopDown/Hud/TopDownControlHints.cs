namespace Verdane.Game.TopDown;

/// <summary>Lists the keys or buttons for what can be done with the held item.</summary>
public sealed class TopDownControlHints : HeldItemFollower
{
    internal List<Hint> hints = [];

    private ItemBehavior? held;
    private ControllerType shownController;

    protected override void OnItemChange(ItemBehavior? item) => held = item;

    protected override void OnFrame()
    {
        // The last sip from a canteen changes what can be done with it, too.
        foreach (var hint in hints)
            hint.Row.SetActive(hint.Applies(held.OrNull()));

        if (shownController == DeviceDetector.CurrentController)
            return;
        shownController = DeviceDetector.CurrentController;
        foreach (var hint in hints)
            hint.Key.Sprite = ControlsImageSwitcher.Instance.GetCaption(hint.Context);
    }

    public sealed record Hint(SceneObject Row, Image Key, ButtonContext Context, Func<ItemBehavior?, bool> Applies);
}
