/*
 * Asks before travelling: Teleport locks the controls and shows a question, and PopupCallback
 * starts the journey if it is accepted. The controls open again on a refusal, after the journey,
 * or when this object is next enabled.
 */
namespace Verdane.Game.World;

/// <summary>Offers travel to the location of a map marker.</summary>
public sealed class FastTravelInMapSelector : Component
{
    private const string TeleportTitlePopupLocKey = "Key_Teleport_Title";
    private const string TeleportDescriptionPopupLocKey = "Key_Teleport_Description";

    /// <summary>The marker's controls, which rest while a question or a journey is pending.</summary>
    [Wired] internal UiGroup canvasGroup;

    internal List<PopupResult> popupResults = [];

    private Location? location;

    public void InitLocation(Location shown) => location = shown;

    public void Teleport()
    {
        // Without a location, or with one not open on the map, nothing is locked or asked.
        if (location is not { IsOpenOnMap: true } destination)
            return;

        canvasGroup.Interactable = false;
        var question = new MessageWindowData(TeleportTitlePopupLocKey, TeleportDescriptionPopupLocKey, [.. popupResults])
        {
            MessageValues = [destination.LocationData.Name],
        };
        // The answer carries the location that was asked about, so a later InitLocation cannot
        // change the destination.
        PopupWindowsManager.Instance.ShowPopup(question, result => PopupCallback(result, destination));
    }

    /// <summary>Another message may have taken the question's place, and its answer.</summary>
    protected override void OnEnable() => canvasGroup.Interactable = true;

    protected override void OnDestroy() => FastTravelManager.Current?.OnAfterTeleport -= AfterTeleport;

    private void PopupCallback(PopupResult result, Location destination)
    {
        // Subscribes only to a journey that this answer started. That is in time, because the
        // event comes after the manager's wait.
        if (result == PopupResult.Accept && FastTravelManager.Instance.TryTeleportTo(destination.LocationData))
            FastTravelManager.Instance.OnAfterTeleport += AfterTeleport;
        else
            canvasGroup.Interactable = true;
    }

    private void AfterTeleport()
    {
        canvasGroup.Interactable = true;
        // One subscription serves one journey; left in place, they would pile up.
        FastTravelManager.Instance.OnAfterTeleport -= AfterTeleport;
    }
}
