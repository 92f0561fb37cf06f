namespace Verdane.Game.Hud;

/// <summary>A notification with a row of rewards.</summary>
public sealed class PlayerRewardNotification : PlayerNotification
{
    [Wired] internal GenericRewardList rewardList;

    public override void SetupNotificationData(VRNotificationData data)
    {
        base.SetupNotificationData(data);
        rewardList.Setup(data.Rewards);
    }
}
