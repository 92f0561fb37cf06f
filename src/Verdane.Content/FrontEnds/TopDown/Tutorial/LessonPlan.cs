/*
 * Builds one lesson as a child object of the given parent. The constructor puts the controller,
 * its destroyer and its prompter on that object, and each Point call then appends one highlighted
 * element, entering it in both the prompter's prompts and the controller's states. Point returns
 * the plan itself, so steps are chained in the order they are to be stored.
 */
using Prompt = Verdane.Game.Quests.TutorialPrompter.Prompt;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Writes one guided lesson. A text key ending in "*" has variants whose keys end in "_Touch" and "_Pad".</summary>
internal sealed class LessonPlan
{
    private readonly TutorialPrompter prompter;
    private readonly bool isTouch;

    public LessonPlan(SceneObject parent, TutorialController lesson, TutorialOverlay overlay, StoryQuestStep? step, bool isTouch)
    {
        this.isTouch = isTouch;
        Root = parent.Child($"{lesson.tutorialState}");
        Root.Add(new TutorialPartDestroyer { tutorialState = lesson.tutorialState });
        Lesson = Root.Add(lesson);
        lesson.tutorialOverlay = overlay;
        lesson.tutorialStoryQuestStep = step;
        // A lesson without a quest step gets false for all three flags.
        lesson.shouldInitTutorialOnQuestStepActivation = lesson.shouldCompleteOnquestStepDeactivation = step is not null;
        lesson.shouldCheckifRequiredStepIsActiveToInit = step is not null;
        lesson.OnTutorialInit.Wire(lesson.StartTutorial);
        prompter = Root.Add(new TutorialPrompter { lesson = lesson });
    }

    public SceneObject Root { get; }
    public TutorialController Lesson { get; }
    /// <summary>
    /// Needs at least one state in the list, as ^1 throws on an empty one.
    /// </summary>
    public TutorialElement Last => Lesson.tutorialStates[^1].tutorialElement;

    public LessonPlan Point(UiRect target, string key, Prompt prompt, Aligment side = Aligment.BottomRight, bool isDimmed = true) =>
        Point(new TutorialElement { HolePosition = target, AligmentData = side }, key, prompt, isDimmed);

    public LessonPlan Point(TutorialElement element, string key, Prompt prompt, bool isDimmed = true)
    {
        element.SizeMultiplier = 1.15f;
        prompter.prompts[Root.Add(element)] = prompt;
        // The key "Use*" gives "Lesson_Use_Touch" and no gamepad text on touch, otherwise
        // "Lesson_Use" and "Lesson_Use_Pad". A key without "*" gives both descriptions the same
        // text.
        Lesson.tutorialStates.Add(new()
        {
            tutorialElement = element,
            description = "Lesson_" + key.Replace("*", isTouch ? "_Touch" : ""),
            gamepadDescription = isTouch ? null : "Lesson_" + key.Replace("*", "_Pad"),
            autoStart = false,
            displayDimming = isDimmed,
        });
        return this;
    }
}
