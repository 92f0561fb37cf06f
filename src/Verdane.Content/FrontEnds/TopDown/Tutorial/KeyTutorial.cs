using Verdane.Game.TopDown;
using static Verdane.Content.FrontEnds.LessonMoments;
using Prompt = Verdane.Game.Quests.TutorialPrompter.Prompt;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The lessons for keys, a mouse or a gamepad.</summary>
internal sealed class KeyTutorial(SceneDraft scene) : GuidedTutorial(scene)
{
    protected override ActionReference OtherLook => new("Player", "Look");

    protected override void PointAtUse(LessonPlan plan, string hint, string key) => PointAtHint(plan, hint, key, InPlay());

    protected override void PointAtWheel(LessonPlan plan, string key, Prompt prompt) =>
        PointAtHint(plan, ControlHints.Equipment, key, prompt);

    /// <summary>A key is not on the screen to be pointed at, but its line among the hints is.</summary>
    private void PointAtHint(LessonPlan plan, string hint, string key, Prompt prompt) =>
        plan.Point(UiRect.Of(Scene.Find<TopDownControlHints>().Object.Find(hint)!), key, prompt, Aligment.TopLeft, isDimmed: false).AroundLine();
}
