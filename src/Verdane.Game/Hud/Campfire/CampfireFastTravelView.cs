/*
 * Builds one button per destination each time the view is enabled, and teleports to the one
 * clicked last. A click on a destination stores it, marks its button and unlocks the confirm
 * button; confirming travels there and closes the window. Initialize wires the confirm and close
 * buttons, while the destination buttons are destroyed and made anew.
 */
namespace Verdane.Game.Hud;

/// <summary>Lists the destinations, the open ones first, and travels to the chosen one.</summary>
public sealed class CampfireFastTravelView : CampfireView
{
    [Wired] internal FastTravelDropdownButtonController locationButtonTemplate;
    [Wired] internal SceneObject locationButtonsParent;
    [Wired] internal Button confirmButton;
    [Wired] internal Button closeButton;

    private readonly List<FastTravelDropdownButtonController> locationButtons = [];
    private LocationData selectedLocationData;

    public override void Initialize(CampfireViewController campfireViewController)
    {
        base.Initialize(campfireViewController);
        confirmButton.Clicked.Add(Teleport);
        closeButton.Clicked.Add(campfireViewController.Close);
    }

    protected override void OnEnable()
    {
        SetupDestinationsButtons();
        // Locked until a destination is clicked, as selectedLocationData may still hold the choice
        // of an earlier visit.
        confirmButton.Interactable = false;
    }

    private void SetupDestinationsButtons()
    {
        ResetDestinationsButtons();
        FastTravelManager.Instance.UpdateLocations();
        // True sorts after false, so descending order puts the accessible places first. The sort
        // is stable: within each group the manager's order remains.
        foreach (var destination in FastTravelManager.Instance.AllDestinations.OrderByDescending(static place => place.IsAccessible))
        {
            var button = locationButtonTemplate.Instantiate(locationButtonsParent);
            button.Setup(destination, OnLocationButtonClicked);
            locationButtons.Add(button);
        }
    }

    private void ResetDestinationsButtons()
    {
        locationButtons.ForEach(button => button.Object.DestroyNow());
        locationButtons.Clear();
    }

    private void OnLocationButtonClicked(LocationData locationData)
    {
        selectedLocationData = locationData;
        foreach (var button in locationButtons)
            button.GetInChildren<SelectableButton>()?.ManualSelect(button.AssignedLocation?.Id == locationData.Id);
        confirmButton.Interactable = true;
    }

    private void Teleport()
    {
        FastTravelManager.Instance.TeleportTo(selectedLocationData);
        CampfireViewController.Close();
    }
}
