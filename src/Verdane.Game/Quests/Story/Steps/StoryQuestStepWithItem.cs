/*
 * Matches actions by item id, while the type field decides which kind of action counts.
 */
namespace Verdane.Game.Quests;

/// <summary>Counts picking up, eating, crafting, buying or baking one item.</summary>
public sealed class StoryQuestStepWithItem : StoryQuestStep
{
    [Wired] internal Item item;
    internal QuestStepType type;

    public Item Item => item;
    public int ItemId => item.Id;
    public override QuestStepType StepType => type;

    public override bool CanUpdateProgression(int targetId, object? additionalData) => targetId == ItemId;

    /// <summary>
    /// The amount owned replaces the saved counter; without a backpack, null leaves it unchanged.
    /// </summary>
    public override int? GetProgressOnActivation() => BackpackController.Current?.GetAmountOfItem(ItemId);
}
