/*
 * Holds when the backpack has at least requiredAmout of the item; HasItem must be true even for an
 * amount of zero.
 */
namespace Verdane.Game.Quests;

public sealed class HaveItemCondition : Component, IConditional
{
    [Wired] internal Item requiredItem;
    internal int requiredAmout = 1;

    public bool CheckCondition() =>
        BackpackController.Instance.HasItem(requiredItem.Id)
        && BackpackController.Instance.GetAmountOfItem(requiredItem.Id) >= requiredAmout;
}
