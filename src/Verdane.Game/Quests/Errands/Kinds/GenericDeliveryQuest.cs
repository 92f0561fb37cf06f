namespace Verdane.Game.Quests;

/// <summary>Bring a number of one item; what is already in the backpack counts.</summary>
public sealed class GenericDeliveryQuest : GenericGatherQuest
{
    public override GenericQuestType GenericQuestType => GenericQuestType.DeliverySpecificItem;
    public override GenericQuestProgressType GenericQuestProgressType => GenericQuestProgressType.Inventory;

    public override int GetProgress(int targetId) => CountOwned(targetId);

    public override int TakeStock(int targetId, int progress) => CountOwned(targetId);
}
