namespace Verdane.Content.Scenes;

/// <summary>A step that needs a weapon or tool, which the player may well have left in some chest.</summary>
public sealed record GearAtHand(Item Item, int? Slot = null) : Staging(Site: null)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        root.Add(new QuestGearKeeper { item = Item, equipmentSlot = Slot });
        ShowOnlyDuring(root, staged.Step);
    }
}
