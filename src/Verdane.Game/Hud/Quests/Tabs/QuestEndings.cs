namespace Verdane.Game.Hud;

/// <summary>Tells how each story quest ended once the news of it is gone, wherever the player is by then.</summary>
public sealed class QuestEndings : Component
{
    /// <summary>Whoever reads along is done when the last letter has been typed.</summary>
    private const float SecondsToRead = 3;
    private const float SecondsPerLetter = 0.05f;

    private readonly Queue<StoryQuest> untold = [];
    private float timeLeft;

    /// <summary>
    /// An ending waits out any danger. What is being said, by people or a lesson, and the readout of an open wheel go where the endings go.
    /// </summary>
    public static bool IsPlaceTaken => CloseQuarters.IsThreatened || HUDManager.IsCovered
        || HUDManager.Current is { IsWheelOpened: true } or { IsLessonShown: true } or { DialogueDisplayer.CurrentDialogue: not null };

    private static bool IsAnnouncing => HUDManager.Current?.announcements?.Has(VRNotificationType.QuestComplete) == true;

    /// <summary>Listens from the start, and not only while enabled: the last quest is claimed while a film hides the HUD.</summary>
    protected override void OnStart() => QuestsManager.Instance.OnQuestClaimed += Remember;

    protected override void OnDestroy() => QuestsManager.Current?.OnQuestClaimed -= Remember;

    protected override void OnFrame()
    {
        if (IsPlaceTaken)
            return;

        if (timeLeft > 0)
        {
            timeLeft -= Time.Delta;
            if (timeLeft <= 0)
                GUIPanelsController.Instance.HideCompletedQuests();
        }
        else if (untold.Count > 0 && !IsAnnouncing)
        {
            var quest = untold.Dequeue();
            GUIPanelsController.Instance.ShowQuestInfo(quest);
            timeLeft = SecondsToRead + quest.Description.Length * SecondsPerLetter;
        }
    }

    private void Remember(StoryQuest quest)
    {
        // An errand has no ending.
        if (quest is not GenericQuest)
            untold.Enqueue(quest);
    }
}
