namespace Verdane.Game.VrWeapons;

/// <summary>Marks the menu's interface as shown while the player stands at a vendor.</summary>
public sealed class VendorInteractionUIController : Component
{
    [Wired] internal TriggerEvents triggerEvents;

    public event Action<bool>? OnUIVisibilityChange;

    protected override void OnCreate()
    {
        triggerEvents.onTriggerEnter += Show;
        triggerEvents.onTriggerExit += Hide;
    }

    private void Show(Collider player) => SetShown(true);

    private void Hide(Collider player) => SetShown(false);

    private void SetShown(bool isShown)
    {
        MainMenuManager.Instance.IsGUIShown = isShown;
        OnUIVisibilityChange?.Invoke(isShown);
    }
}
