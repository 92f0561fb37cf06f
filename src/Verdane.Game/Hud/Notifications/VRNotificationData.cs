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
    /// <summary>Gives the title in the language of the moment, which may change while the notification waits.</summary>
    public Func<string?>? TitleWords { get; init; }

    /// <summary>Gives the description in the language of the moment.</summary>
    public Func<string?>? DescriptionWords { get; init; }

    public string? CustomTitle => TitleWords?.Invoke();

    public string? CustomDescription => DescriptionWords?.Invoke();
    public int TotalSameNotificationCount { get; set; } = 1;

    /// <summary>Whether the game has moved on since: an objective that was met would only mislead.</summary>
    public Func<bool>? IsOvertaken { get; set; }

    /// <summary>Whether it comes without its sound, as what the player has just done makes one of its own.</summary>
    public bool IsSilent { get; init; }

    public bool IsOutdated => IsOvertaken?.Invoke() == true;

    /// <summary>Keeps a copy, as the quest may change its own list while the notification waits.</summary>
    public void SetupRewards(IEnumerable<AmountToObject<RewardGiver>> rewards) => Rewards = [.. rewards];
}
