namespace Verdane.Game.Quests;

/// <summary>Holds while the backpack has enough of an item.</summary>
public sealed class HaveItemCondition : Component, IConditional
{
    [Wired] internal Item requiredItem;
    internal int requiredAmout = 1;

    public bool CheckCondition() =>
        BackpackController.Instance.HasItem(requiredItem.Id)
        && BackpackController.Instance.GetAmountOfItem(requiredItem.Id) >= requiredAmout;
}
