namespace Verdane.Game.UI;

/// <summary>Makes the escape key and the gamepad's back button press the button on its object, if it is the newest to ask.</summary>
public sealed class BackButtonClickTrigger : Component
{
    /// <summary>For a screen that has no one button to go back by.</summary>
    internal Action? goBack;

    public void OnClick() => (goBack ?? Require<Button>().Clicked.Raise)();

    protected override void OnEnable() => BackStack.Push(this);

    protected override void OnFrame()
    {
        if (BackStack.TryTakePress(this))
            OnClick();
    }

    protected override void OnDisable() => BackStack.Remove(this);
}
