namespace Verdane.Game.Quests;

/// <summary>A daily quest to take a bonus that is offered. Whichever comes, the player can have it.</summary>
public sealed class UseBonusDailyQuest : DailyQuest
{
    [Wired] internal PlayerBonusesDataList offers;

    public override bool CanBeActivated => offers.playerBonuses.TrueForAll(static offer => offer is { CanBeTaken: true, IsAffordable: true });
}
