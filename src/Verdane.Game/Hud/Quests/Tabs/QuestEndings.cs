namespace Verdane.Game.Hud;

/// <summary>
/// Tells how each story quest ended, where it did, if the player stays to read it. Whoever has moved on finds it in the quest log.
/// </summary>
public sealed class QuestEndings : Component
{
    /// <summary>Whoever reads along is done when the last letter has been typed.</summary>
    private const float SecondsToRead = 3;
    private const float SecondsPerLetter = 0.05f;
    private const float MetresToMoveOn = 10;

    private readonly Queue<StoryQuest> untold = [];
    private Vector3 place;
    private float timeLeft;

    /// <summary>What is being said, and the readout of an open wheel, go where the endings go.</summary>
    public static bool IsPlaceTaken => IsAnyoneTalking || HUDManager.Current is { IsWheelOpened: true };

    private static bool IsAnyoneTalking => HUDManager.Current?.DialogueDisplayer.CurrentDialogue is not null;

    private static Vector3 PlayerPosition => PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot.Position ?? default;

    private bool HasMovedOn => Vector3.Distance(PlayerPosition, place) > MetresToMoveOn;

    /// <summary>Listens from the start, and not only while enabled: the last quest is claimed while a film hides the HUD.</summary>
    protected override void OnStart() => QuestsManager.Instance.OnQuestClaimed += Remember;

    protected override void OnDestroy() => QuestsManager.Current?.OnQuestClaimed -= Remember;

    protected override void OnFrame()
    {
        if (HUDManager.IsCovered || IsPlaceTaken)
            return;

        if (timeLeft > 0)
        {
            timeLeft = CloseQuarters.IsThreatened || HasMovedOn ? 0 : timeLeft - Time.Delta;
            if (timeLeft <= 0)
                GUIPanelsController.Instance.HideCompletedQuests();
        }
        else if (untold.Count > 0 && HasMovedOn)
        {
            untold.Clear();
        }
        else if (CloseQuarters.HasTimeToRead && untold.TryDequeue(out var quest))
        {
            GUIPanelsController.Instance.ShowQuestInfo(quest);
            timeLeft = SecondsToRead + quest.Description.Length * SecondsPerLetter;
        }
    }

    /// <summary>Leaves out errands, which have no ending, and the lessons, during which there is enough to read.</summary>
    private void Remember(StoryQuest quest)
    {
        if (quest is GenericQuest || !PlayerSaveController.IsTutorialCompleted)
            return;

        untold.Enqueue(quest);
        place = PlayerPosition;
    }
}
