using Prompt = Verdane.Game.Quests.TutorialPrompter.Prompt;

namespace Verdane.Content.FrontEnds;

/// <summary>Writes one guided lesson. A text key ending in "*" has a variant for each kind of control.</summary>
internal sealed class LessonPlan
{
    /// <summary>How much larger than its target a frame is, so that neither covers the other.</summary>
    public const float Room = 1.15f;

    private readonly TutorialPrompter prompter;
    private readonly string? variant;
    private Func<bool> isReady = static () => true;

    /// <param name="variant">How the keys of its texts end; null for a player who may change between keys and a gamepad.</param>
    public LessonPlan(SceneObject parent, TutorialController lesson, TutorialOverlay overlay, StoryQuestStep? step, string? variant)
    {
        this.variant = variant;
        Root = parent.Child($"{lesson.tutorialState}");
        Root.Add(new TutorialPartDestroyer { tutorialState = lesson.tutorialState });
        Lesson = Root.Add(lesson);
        lesson.tutorialOverlay = overlay;
        lesson.tutorialStoryQuestStep = step;
        lesson.shouldInitTutorialOnQuestStepActivation = lesson.shouldCompleteOnquestStepDeactivation = step is not null;
        lesson.shouldCheckifRequiredStepIsActiveToInit = step is not null;
        lesson.OnTutorialInit.Wire(lesson.StartTutorial);
        prompter = Root.Add(new TutorialPrompter { lesson = lesson });
    }

    public SceneObject Root { get; }
    public TutorialController Lesson { get; }
    public TutorialElement Last => Lesson.tutorialStates[^1].tutorialElement;

    public LessonPlan Point(UiRect target, string key, Prompt prompt, Aligment side = Aligment.BottomRight, bool isDimmed = true) =>
        Point(new TutorialElement { HolePosition = target, AligmentData = side, SizeMultiplier = Room }, key, prompt, isDimmed);

    /// <summary>Only tells what to do, and leaves the view as it is.</summary>
    public LessonPlan Say(string key, Prompt prompt)
    {
        var nowhere = UiRect.Of(Root);
        nowhere.Size = Vector2.Zero;
        Point(nowhere, key, prompt, isDimmed: false);
        Last.SizeMultiplier = 0;
        return this;
    }

    /// <summary>Draws the last frame as close to the ends of a line or of a wide button as above and below it.</summary>
    public LessonPlan AroundLine()
    {
        (Last.SizeMultiplier, Last.SizeMultiplierY) = (1.05f, 1.25f);
        return this;
    }

    /// <summary>Needs the last task to stay done for whatever follows. Whoever undoes it, as by dying, is led back to it.</summary>
    public LessonPlan WhileDone()
    {
        var (isEarlierDone, isDone) = (isReady, prompter.prompts[Last].IsDone!);
        isReady = () => isEarlierDone() && isDone();
        return this;
    }

    public LessonPlan Point(TutorialElement element, string key, Prompt prompt, bool isDimmed = true)
    {
        var isDue = isReady;
        prompter.prompts[Root.Add(element)] = prompt with { IsInView = () => isDue() && prompt.IsInView() };
        Lesson.tutorialStates.Add(new()
        {
            tutorialElement = element,
            description = "Lesson_" + key.Replace("*", variant),
            gamepadDescription = variant is null ? "Lesson_" + key.Replace("*", "_Pad") : null,
            autoStart = false,
            displayDimming = isDimmed,
        });
        return this;
    }
}
