namespace Verdane.Game.TopDown;

/// <summary>Lists the keys or buttons for what can be done with the held item.</summary>
public sealed class TopDownControlHints : HeldItemFollower
{
    internal List<Hint> hints = [];

    private ControllerType shownController;

    protected override void OnItemChange(ItemBehavior? item)
    {
        foreach (var hint in hints)
            hint.Row.SetActive(hint.Applies(item));
    }

    protected override void OnFrame()
    {
        if (shownController == DeviceDetector.CurrentController)
            return;
        shownController = DeviceDetector.CurrentController;
        foreach (var hint in hints)
            hint.Key.Sprite = ControlsImageSwitcher.Instance.GetCaption(hint.Context);
    }

    public sealed record Hint(SceneObject Row, Image Key, ButtonContext Context, Func<ItemBehavior?, bool> Applies);
}
