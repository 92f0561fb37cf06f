namespace Verdane.Game.Quests;

/// <summary>Has the lines spoken that open and close a step, and holds the quest back until they have been heard.</summary>
internal sealed class StepDialogues(Predicate<StoryQuestStepInfo> isActive, Action<StoryQuestStepInfo> complete)
{
    private readonly AwaitedLine openingLine = new();
    private readonly AwaitedLine closingLine = new();

    /// <summary>Steps at their target that wait until their closing line can be heard.</summary>
    private readonly Queue<StoryQuestStepInfo> awaitingSilence = [];

    public void HandleActivationDialogue(StoryQuestStepInfo entry, Action then) =>
        openingLine.Play(openingLine.IsPending ? null : entry.StepActivationDialogue, then);

    public void HandleCompletionStoryQuestStep(StoryQuestStepInfo entry)
    {
        if (MustWait(entry))
            awaitingSilence.Enqueue(entry);
        else if (isActive(entry))
            closingLine.Play(entry.StepCompletitionDialogue, () => complete(entry));
    }

    public void ResumeIfSilent()
    {
        if (awaitingSilence.TryPeek(out var next) && !MustWait(next))
            HandleCompletionStoryQuestStep(awaitingSilence.Dequeue());
    }

    public void DropAwaitedActions()
    {
        openingLine.Cancel();
        closingLine.Cancel();
        awaitingSilence.Clear();
    }

    /// <summary>Whether the closing line has to wait. Nobody listens behind a window, such as that of the shop in which the step was done.</summary>
    private static bool MustWait(StoryQuestStepInfo entry) =>
        NPCTalkController.IsAnyNPCTalking || (entry.completionVoicelineGetter is not null && !UiWindow.IsUIClosed());
}
