namespace Verdane.Game.VrPlayer;

/// <summary>Has the windows of things and people stand over them.</summary>
public sealed class VRUIWindowsController : UIWindowsController
{
    /// <summary>Works only while there is something to close.</summary>
    [Wired] internal VRInteractButton closeButton;

    private UiPanelData? open;
    private Vector3 place;

    /// <summary>Where the open window belongs.</summary>
    public Vector3? Place => open?.WindowComponentLifecycleEvents.IsLive == true ? place : null;

    public override ComponentLifecycleEvents? ShowWindow(InteractableWindowType windowType, Vector3 position, Quaternion rotation)
    {
        if (GetWindow(windowType) is not { } window)
            return null;

        (open, place) = (window, position);
        closeButton.SetInteractionState(true);
        return base.ShowWindow(windowType, position, rotation);
    }

    public override void HideWindow(InteractableWindowType windowType)
    {
        if (GetWindow(windowType) is not null)
            closeButton.SetInteractionState(false);
        base.HideWindow(windowType);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        closeButton.OnInteract += OnCloseInput;
    }
}
