namespace Verdane.Content.Scenes;

/// <summary>One quest item, lying there for this player alone during its step.</summary>
public sealed record LostItem(QuestSite Place, Item Item) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        var item = root.Child(Item.Prefab).At(0, 0.2f, 0);
        FrontEnd.Current.Fittings.AddToLostItem(item);
        root.Add(new QuestStepItemContainer { storyQuestStep = staged.Step, questItemsToGather = [item.Require<ItemDestroyer>()] });
        GlowDuring(root, staged.Step);
    }
}
