namespace Verdane.Game.UI;

/// <summary>Makes the escape key and the gamepad's back button press the button on its object, if it is the newest to ask.</summary>
public sealed class BackButtonClickTrigger : Component
{
    /// <summary>For a screen that has no one button to go back by.</summary>
    internal Action? goBack;

    /// <summary>For the only answer that a notice has.</summary>
    internal bool takesEnter;

    public void OnClick() => (goBack ?? Require<Button>().Clicked.Raise)();

    protected override void OnEnable() => BackStack.Push(this);

    protected override void OnFrame()
    {
        if (BackStack.TryTakePress(this, takesEnter) && Get<Button>() is not { IsUsable: false })
            OnClick();
    }

    protected override void OnDisable() => BackStack.Remove(this);
}
