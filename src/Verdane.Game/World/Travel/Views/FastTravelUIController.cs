/*
 * Shows one panel for whichever spot was visited last. ShowBadge places and names it,
 * ShowInteractions adds the prompt, and SetupButtons fills the prepared buttons once the manager
 * has made the list visible. ShownLocationId lets a spot tell whether the panel is still its own,
 * and lastLocation decides whether an unlock changes the prompt.
 */
namespace Verdane.Game.World;

/// <summary>The panel over a fast-travel spot: its name, a prompt and the list of destinations.</summary>
public sealed class FastTravelUIController : Component, ILocalizationCallbackInvoker
{
    internal string fastTravelInteractionKey = "";
    internal string unlockInteractionKey = "";
    [Wired] internal Label locationText;
    [Wired] internal Label interactionText;
    [Wired] internal SceneObject interactionIndicator;
    [Wired] internal SceneObject buttonList;
    [Wired] internal SceneObject interactions;

    /// <summary>The prepared buttons. Destinations beyond their number are not listed.</summary>
    internal List<Interactable> interactables = [];

    /// <summary>
    /// Unlike ShownLocationId it is cleared when the interactions are hidden, so that a later
    /// unlock leaves the prompt alone.
    /// </summary>
    private LocationData? lastLocation;

    public Action<string>? OnTextLocalized { get; set; }

    /// <summary>The location that the panel was last opened for.</summary>
    public int? ShownLocationId { get; private set; }

    private string FastTravelInteraction => LocalizationController.Text(fastTravelInteractionKey);

    private string UnlockInteraction => LocalizationController.Text(unlockInteractionKey);

    public void ShowBadge(Transform anchor, LocationData location)
    {
        ChangeVisibility(true);
        Transform.Pose = anchor.Pose;
        // Passed as a function, so the name is looked up when the words are needed instead of
        // being fixed now.
        locationText.ShowWords(() => NameOf(location));
        ShownLocationId = location.Id;
        lastLocation = location;
    }

    public void ChangeVisibility(bool isVisible) => Object.SetActive(isVisible);

    public void ShowInteractions(LocationData location)
    {
        interactions.SetActive(true);
        ShownLocationId = location.Id;
        lastLocation = location;
        SetTeleportSelectionVisibility(false);
        // Read once, for the prompt of this visit. An unlock during the visit replaces the prompt
        // through OnLocationUnlocked.
        var isUnlocked = PlayerSaveController.CurrentPlayerSave.IsUnlockedLocation(location.Id);
        ShowPrompt(() => isUnlocked ? FastTravelInteraction : UnlockInteraction);
    }

    public void HideInteractions()
    {
        interactions.SetActive(false);
        ResetInteractables();
        SetTeleportSelectionVisibility(false);
        lastLocation = null;
    }

    public void SetTeleportSelectionVisibility(bool isVisible)
    {
        // The list and the prompt's indicator take turns; one is visible exactly when the other is
        // not.
        buttonList.SetActive(isVisible);
        interactionIndicator.SetActive(!isVisible);
    }

    /// <summary>Lists the open destinations first.</summary>
    public void SetupButtons(int currentLocationId)
    {
        // Buttons that get no destination below stay hidden, and none keeps the click of an
        // earlier visit.
        ResetInteractables();
        // The sort is stable, so ids still ascend within each group: 1 locked, 2 and 3 open gives
        // 2, 3, 1.
        var destinations = FastTravelManager.Instance.AllDestinations.Where(location => location.Id != currentLocationId)
            .OrderByDescending(static location => location.IsAccessible);
        // Ends with the shorter of the two, so there may be more buttons than destinations or
        // fewer.
        foreach (var (prepared, destination) in interactables.Zip(destinations))
            CreateInteractable(prepared, destination);
    }

    protected override void OnStart()
    {
        // Bound to start and destruction, not to enabling, so unlocks are heard while the panel is
        // hidden.
        PlayerSaveController.OnLocationUnlocked += OnLocationUnlocked;
        HideInteractions();
        ChangeVisibility(false);
    }

    protected override void OnDestroy() => PlayerSaveController.OnLocationUnlocked -= OnLocationUnlocked;

    /// <summary>The name that came with it is in the language of that moment.</summary>
    private static string NameOf(LocationData location) =>
        FastTravelManager.Instance.AllDestinations.Find(spot => spot.Id == location.Id)?.GetLocationData().Name ?? location.Name;

    private static void CreateInteractable(Interactable prepared, Location destination)
    {
        prepared.Button.Object.SetActive(true);
        prepared.Label.Text = destination.LocationData.Name;
        // An unlocked location that is not live also shows as locked.
        prepared.Button.Interactable = destination.IsUnlocked && destination.IsLive;
        prepared.LockedIndicator.SetActive(!prepared.Button.Interactable);
        // Adds to what the button already holds, so ResetInteractables must have run before. The
        // destination's data is read at the click.
        if (prepared.Button.Interactable)
            prepared.Button.Clicked.Add(() => FastTravelManager.Instance.TeleportTo(destination.LocationData));
    }

    private void ResetInteractables()
    {
        foreach (var prepared in interactables)
        {
            prepared.Button.Object.SetActive(false);
            prepared.Button.Clicked.Clear();
        }
    }

    private void OnLocationUnlocked(int id)
    {
        // Unlocks of other locations, or with no visit going on, leave the prompt as it is.
        if (lastLocation?.Id == id)
            ShowPrompt(() => FastTravelInteraction);
    }

    private void ShowPrompt(Func<string> prompt)
    {
        interactionText.ShowWords(prompt);
        // Comes after the label is set, because listeners are given the label's text.
        OnTextLocalized?.Invoke(interactionText.Text);
    }

    public sealed record Interactable(Button Button, Label Label, SceneObject LockedIndicator);
}
