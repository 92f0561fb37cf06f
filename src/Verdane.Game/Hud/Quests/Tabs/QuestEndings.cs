namespace Verdane.Game.Hud;

/// <summary>Tells how each story quest ended, as soon as the player has the peace to read it.</summary>
public sealed class QuestEndings : Component
{
    /// <summary>Whoever reads along is done when the last letter has been typed.</summary>
    private const float SecondsToRead = 3;
    private const float SecondsPerLetter = 0.05f;

    private readonly Queue<StoryQuest> untold = [];
    private float timeLeft;

    /// <summary>What is being said, and the readout of an open wheel, go where the endings go.</summary>
    public static bool IsPlaceTaken => IsAnyoneTalking || HUDManager.Current is { IsWheelOpened: true };

    private static bool IsAnyoneTalking => HUDManager.Current?.DialogueDisplayer.CurrentDialogue is not null;

    /// <summary>Whether a quest's ending is told. While the lessons last there is enough to read, and the quest log keeps every ending.</summary>
    public static bool Tells(StoryQuest quest) => quest is not GenericQuest && PlayerSaveController.IsTutorialCompleted;

    /// <summary>Listens from the start, and not only while enabled: the last quest is claimed while a film hides the HUD.</summary>
    protected override void OnStart() => QuestsManager.Instance.OnQuestClaimed += Remember;

    protected override void OnDestroy() => QuestsManager.Current?.OnQuestClaimed -= Remember;

    protected override void OnFrame()
    {
        if (HUDManager.IsCovered || IsPlaceTaken)
            return;

        if (timeLeft > 0)
        {
            timeLeft = CloseQuarters.IsThreatened ? 0 : timeLeft - Time.Delta;
            if (timeLeft <= 0)
                GUIPanelsController.Instance.HideCompletedQuests();
        }
        else if (CloseQuarters.IsInPeace && untold.TryDequeue(out var quest))
        {
            GUIPanelsController.Instance.ShowQuestInfo(quest);
            timeLeft = SecondsToRead + quest.Description.Length * SecondsPerLetter;
        }
    }

    private void Remember(StoryQuest quest)
    {
        if (Tells(quest))
            untold.Enqueue(quest);
    }
}
