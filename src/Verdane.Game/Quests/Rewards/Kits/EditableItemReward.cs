namespace Verdane.Game.Quests;

/// <summary>An item that comes with all its uses, such as a full canteen.</summary>
public sealed class EditableItemReward : ItemReward
{
    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers)
    {
        base.GiveReward(source, RewardModifiers.None);
        Character.AddUseQuantityToUsableItem(item.Id, item.Rarity, item.UsageCountPerItem);
    }
}
