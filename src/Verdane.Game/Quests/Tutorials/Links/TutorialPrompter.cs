namespace Verdane.Game.Quests;

/// <summary>
/// Runs a lesson's elements from the state of the game: each shows while its target is in view, and is passed once its task is done.
/// So a player who wanders off is picked up again at the same place, and one who closes a window is first told again how to open it.
/// </summary>
public sealed class TutorialPrompter : Component
{
    /// <summary>Long enough to draw the eye. A walk across the camp should not be made in the dark.</summary>
    private const float DimmedSeconds = 4;

    [Wired] internal TutorialController lesson;
    internal Dictionary<TutorialElement, Prompt> prompts = [];

    private TutorialElement? current;
    private float secondsShown;

    protected override void OnFrame()
    {
        if (!lesson.IsInitalized || TutorialProgress.IsCompleted(lesson.tutorialState) || lesson.CurrentState is not { } state)
            return;

        // The lesson sets a new state up at the end of the frame, and would not hear its element start before then.
        if (state.tutorialElement != current)
        {
            (current, secondsShown) = (state.tutorialElement, 0);
            return;
        }

        var prompt = prompts[current];
        var isDone = secondsShown >= prompt.Seconds || prompt.IsDone?.Invoke() == true;
        if (!isDone && (NPCTalkController.IsAnyNPCTalking || BaseConditionalTutorial.IsTutorialNowShown || !prompt.IsInView()))
        {
            current.CancelElement();
            if (!NPCTalkController.IsAnyNPCTalking && !prompt.IsInView())
                GoBack(lesson.tutorialStates.IndexOf(state));
            return;
        }

        // What was done already needs no words, and what is in a closed window could not even be pointed at.
        if (isDone && !current.IsStarted)
        {
            lesson.ProgressTutorial();
            return;
        }

        if (!current.IsStarted)
            current.StartElement();

        secondsShown += Time.Delta;
        if (secondsShown > DimmedSeconds)
            lesson.tutorialOverlay.DimBackground.Enabled = false;

        if (!isDone)
            return;

        // Or the words would stay for one more frame.
        current.CompleteElement();
        lesson.SetOverlayState(false);
    }

    /// <summary>Returns to what led to the current element, if that has been undone and can be shown.</summary>
    private void GoBack(int from)
    {
        var to = from - 1;
        while (to >= 0 && !prompts[lesson.tutorialStates[to].tutorialElement].IsInView())
            to--;
        var first = to + 1;
        for (; to >= 0 && IsDue(prompts[lesson.tutorialStates[to].tutorialElement]); to--)
            first = to;
        if (first < from && IsDue(prompts[lesson.tutorialStates[first].tutorialElement]))
            lesson.SkipTutorialStep(first - from);
    }

    private static bool IsDue(Prompt prompt) =>
        float.IsPositiveInfinity(prompt.Seconds) && prompt.IsInView() && prompt.IsDone?.Invoke() != true;

    /// <param name="Seconds">How long an element that only explains something stays.</param>
    public sealed record Prompt(Func<bool> IsInView, Func<bool>? IsDone = null, float Seconds = float.PositiveInfinity);
}
