/*
 * Fills the list from the manager's locations when the manager is ready and again at each opening.
 * The toggle drives SetDropdownActive, which refreshes the manager's list before building a button
 * for each location. Choosing one starts the journey and turns the toggle off.
 */
namespace Verdane.Game.World;

/// <summary>The map's list of locations, rebuilt each time it is opened.</summary>
public sealed class FastTravelDropdownController : Component
{
    [Wired] internal Toggle toggle;
    [Wired] internal FastTravelDropdownButtonController dropdownButtonTemplate;
    [Wired] internal SceneObject buttonParent;
    [Wired] internal Image arrow;
    internal int dropdownOnArrowRotation = 90;
    internal int dropdownOffArrowRotation = -90;

    public void SetDropdownActive(bool isOpen)
    {
        if (isOpen)
        {
            FastTravelManager.Instance.UpdateLocations();
            Setup();
        }

        buttonParent.SetActive(isOpen);
        // X and Y come from this object, not from the arrow.
        arrow.Transform.Euler = Transform.Euler with { Z = isOpen ? dropdownOnArrowRotation : dropdownOffArrowRotation };
    }

    protected override void OnStart() => Init();

    /// <summary>
    /// The manager may already be gone at teardown, so it is asked for without being required.
    /// </summary>
    protected override void OnDestroy() => FastTravelManager.Current?.OnInit -= Setup;

    private void Init()
    {
        FastTravelManager.Instance.OnInit += Setup;
        toggle.Changed.Add(SetDropdownActive);
        SetDropdownActive(false);
    }

    private void Setup()
    {
        ResetDropdown();

        foreach (var location in FastTravelManager.Instance.AllDestinations)
            dropdownButtonTemplate.Instantiate(buttonParent).Setup(location, Teleport);
    }

    private void ResetDropdown()
    {
        // Each child must be gone at once, since the loop ends by the shrinking count.
        while (buttonParent.Children.Length > 0)
            buttonParent.Children[^1].DestroyNow();
    }

    private void Teleport(LocationData destination)
    {
        FastTravelManager.Instance.TeleportTo(destination);
        // Closing does not rebuild the list, so the button whose click is still running can claim
        // its badge.
        toggle.IsOn = false;
    }
}
