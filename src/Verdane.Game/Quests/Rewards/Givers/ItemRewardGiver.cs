/*
 * Takes its id, rarity, pictures and texts from the wired item instead of the inherited fields.
 * Both ways of giving go straight to the backpack and raise no OnRewardGive event.
 */
namespace Verdane.Game.Quests;

/// <summary>Gives an item, even into a full backpack.</summary>
public sealed class ItemRewardGiver : RewardGiver
{
    [Wired] internal Item item;

    public Item Item => item;
    public override int Id => item.Id;
    public override RarityType Rarity => item.Rarity;
    public override Sprite? Icon => item.GetIcon();
    public override Sprite? Image => item.GetImage();
    public override string Name => item.GetName();

    public override void GiveCustomReward(int customAmount) =>
        BackpackController.Instance.AddItem(item, customAmount, RewardModifiers.IgnoreLimit);

    /// <summary>
    /// Skips GiveCustomReward, which has no parameter for the caller's modifiers, such as
    /// NoNotification.
    /// </summary>
    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers) =>
        BackpackController.Instance.AddItem(item, Amount, rewardModifiers | RewardModifiers.IgnoreLimit);

    public override string GetDescription() => item.GetDescription();
}
