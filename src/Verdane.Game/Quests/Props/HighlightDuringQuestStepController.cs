/*
 * Passes the step's mark on to a highlighter for as long as this component is enabled.
 */
namespace Verdane.Game.Quests;

/// <summary>Makes an object blink while its step is the marked one.</summary>
public sealed class HighlightDuringQuestStepController : Component
{
    [Wired] internal StoryQuestStep storyQuestStep;
    [Wired] internal ObjectHighlighter objectHighlighter;

    protected override void OnEnable()
    {
        storyQuestStep.OnMarkActivation += Highlight;
        // The event tells only of changes, so a mark set before subscribing has to be asked for
        // here.
        Highlight(QuestsManager.Instance.GetFirstActiveStep() == storyQuestStep);
    }

    protected override void OnDisable() => storyQuestStep.OnMarkActivation -= Highlight;

    private void Highlight(bool isMarked)
    {
        if (isMarked)
            objectHighlighter.EnableHighlight();
        else
            objectHighlighter.ResetElement();
    }
}
