/*
 * Binds one button to one location through Setup, which first drops earlier subscriptions and then
 * shows name, badge and lock. The badge is reconsidered at each unlock and when the quest is
 * completed, the lock at each enabling. A click starts the journey through the callback and then
 * claims the badge in the save.
 */
namespace Verdane.Game.World;

/// <summary>A destination's button, with its lock and its badge for a newly unlocked location.</summary>
public sealed class FastTravelDropdownButtonController : Component
{
    [Wired] internal Button button;
    [Wired] internal Label text;
    [Wired] internal Image lockIcon;
    [Wired] internal NotificationNode notificationNode;

    /// <summary>Badges wait until this quest is completed.</summary>
    internal StoryQuest? storyQuestToShowNotification;

    private bool isBadgeShown;

    public Location? AssignedLocation { get; private set; }

    private static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    public void Setup(Location location, Action<LocationData> teleport)
    {
        // A second Setup would otherwise leave two click handlers and double subscriptions.
        Release();
        AssignedLocation = location;
        button.Clicked.Add(() =>
        {
            // The data is read at the click, so name and position are those of that moment. The
            // claim follows even if the journey is refused.
            teleport(location.LocationData);
            ClaimNotification(location);
        });
        text.Text = location.LocationData.Name;
        PlayerSaveController.OnLocationUnlocked += OnLocationUnlocked;
        storyQuestToShowNotification?.OnCompleted += SetNotification;
        SetNotification();
        UpdateLockState();
    }

    protected override void OnEnable() => UpdateLockState();

    protected override void OnDiscard() => Release();

    private void Release()
    {
        PlayerSaveController.OnLocationUnlocked -= OnLocationUnlocked;
        storyQuestToShowNotification?.OnCompleted -= SetNotification;
        button.Clicked.Clear();
    }

    private void OnLocationUnlocked(int id) => SetNotification();

    private void SetNotification()
    {
        var isNew = AssignedLocation is { IsUnlocked: true } location && !Save.HasClaimedLocationNotification(location.Id);
        // An unlock of any location leads here, and isBadgeShown keeps the node from being
        // notified again. Without a quest nothing holds the badge back.
        if (!isNew || isBadgeShown || storyQuestToShowNotification is { IsCompleted: false })
            return;

        isBadgeShown = true;
        notificationNode.SetNotification(1);
    }

    private void ClaimNotification(Location location)
    {
        notificationNode.ClaimNotification(1);
        Save.ClaimLocationNotification(location.Id);
    }

    private void UpdateLockState()
    {
        // Enabling can come before Setup, when there is no location yet.
        if (AssignedLocation is null)
            return;

        button.Interactable = AssignedLocation.IsAccessible;
        lockIcon.Object.SetActive(!AssignedLocation.IsAccessible);
    }
}
