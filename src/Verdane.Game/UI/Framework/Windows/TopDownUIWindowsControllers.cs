namespace Verdane.Game.UI;

/// <summary>Shows world windows over the screen.</summary>
public sealed class TopDownUIWindowsControllers : UIWindowsController
{
    [Wired] internal ActionReference closeUIInput;

    public override ComponentLifecycleEvents? ShowWindow(InteractableWindowType windowType, Vector3 position, Quaternion rotation)
    {
        if (GetWindow(windowType) is not { } window)
            return null;

        window.SetShown(true);
        RaiseShown(windowType);
        return window.WindowComponentLifecycleEvents;
    }

    public override void HideWindow(InteractableWindowType windowType)
    {
        if (GetWindow(windowType) is not { } window)
            return;

        RaiseHidden(windowType);
        window.SetShown(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        closeUIInput.Action?.Performed += OnCloseInput;
    }

    protected override void OnDestroy()
    {
        closeUIInput.Action?.Performed -= OnCloseInput;
        base.OnDestroy();
    }

    private void OnCloseInput(BoundAction action) => OnCloseInput();
}
