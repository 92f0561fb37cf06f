namespace Verdane.Game.Quests;

/// <summary>Every milestone. Those of one kind are reached in list order.</summary>
public sealed class SideActivityQuestList : DataAsset
{
    public List<SideActivityQuest> Quests { get; init; } = [];
}
