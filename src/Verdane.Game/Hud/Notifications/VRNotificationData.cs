namespace Verdane.Game.Hud;

/// <summary>A request for a notification. A mediator keeps one of each kind, and sends filled-in copies.</summary>
public sealed class VRNotificationData(VRNotificationType notificationType, PopupType type, NotificationPredefinedData predefinedData)
    : PopupWindowData(type)
{
    public VRNotificationData(VRNotificationData template) : this(template.NotificationType, template.Type, template.PredefinedData)
    {
    }

    public VRNotificationType NotificationType { get; } = notificationType;
    public NotificationPredefinedData PredefinedData { get; } = predefinedData;
    public IReadOnlyList<AmountToObject<RewardGiver>> Rewards { get; private set; } = [];
    public Sprite? CustomIcon { get; set; }
    public string? CustomTitle { get; set; }
    public string? CustomDescription { get; set; }
    public int TotalSameNotificationCount { get; set; } = 1;
    public StoryQuestStep? AnnouncedStep { get; set; }

    /// <summary>An objective that was met while its notice waited would only mislead.</summary>
    public bool IsOutdated => AnnouncedStep is { } step && !QuestsManager.Instance.IsQuestStepInProgress(step);

    /// <summary>Keeps a copy, as the quest may change its own list while the notification waits.</summary>
    public void SetupRewards(IEnumerable<AmountToObject<RewardGiver>> rewards) => Rewards = [.. rewards];
}
