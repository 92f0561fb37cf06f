namespace Verdane.Game.Quests;

/// <summary>A message with gifts, delivered by the online service.</summary>
public sealed class MessageFromCloud(string title, string info, string id, IEnumerable<(RewardType Type, int Amount)> rewards)
{
    private readonly List<GiftFromCloud> gifts = [.. rewards.Select(reward => new GiftFromCloud(reward.Type, reward.Amount))];

    public string Title { get; } = title;
    public string Info { get; set; } = info;
    public string Id { get; } = id;
    public IReadOnlyList<GiftFromCloud> Gifts => gifts;

    /// <summary>Saves older than this version are not offered the message.</summary>
    public int MinSaveCreateVersion { get; } = 8;

    public void AddGift(RewardType rewardType, int amount) => gifts.Add(new GiftFromCloud(rewardType, amount));
}
