namespace Verdane.Game.TopDown;

/// <summary>A selector that also greys the use button while its item is being consumed.</summary>
public abstract class EdibleIconLocker : UseIconSelector
{
    [Wired] internal Button useButton;
    [Wired] internal ContinuousButtonInput input;
    [Wired] internal Image useImage;
    internal Color interactableColor = Color.White;
    internal Color disabledColor = Color.Gray;

    private bool isLocking;

    protected EdibleItem? Edible => Item.OrNull()?.Get<EdibleItem>();

    protected abstract bool LocksForRefillables { get; }

    protected override void OnFrame()
    {
        var isConsuming = Edible is { IsLive: true, IsConsuming: true } edible && edible.CanBeFilled == LocksForRefillables;
        if (isConsuming == isLocking)
            return;
        isLocking = isConsuming;
        useButton.Interactable = input.Enabled = !isConsuming;
        useImage.Color = isConsuming ? disabledColor : interactableColor;

        // A thumb that has rested on the button meanwhile asks for more.
        if (useButton.State == ControlState.Pressed && Edible is { IsTakenInARow: true })
            input.TryPress();
    }
}
