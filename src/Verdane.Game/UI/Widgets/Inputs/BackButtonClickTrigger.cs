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
        if (BackStack.TryTakePress(this, takesEnter) && MayPress(Get<Button>()))
            OnClick();
    }

    protected override void OnDisable() => BackStack.Remove(this);

    /// <summary>A notice may come just as the key goes down for something else, but a screen that the player has opened closes at once.</summary>
    private bool MayPress(Button? button) =>
        button is null || (GetInParents<NoticeWindow>() is null ? button.IsUsable : button.IsReady);
}
