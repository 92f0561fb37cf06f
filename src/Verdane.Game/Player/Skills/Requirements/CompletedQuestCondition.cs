namespace Verdane.Game.Player;

/// <summary>Holds once a quest is completed.</summary>
public sealed class CompletedQuestCondition : Component, IConditional
{
    [Wired] internal Quest requiredQuest;

    public Quest RequiredQuest => requiredQuest;

    public bool CheckCondition() => requiredQuest.IsCompleted;
}
