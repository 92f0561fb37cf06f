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

    /// <summary>
    /// A key is not on the screen to be pointed at, but its line among the hints is. While that is hidden, as at the wheel, another one
    /// stands in its place.
    /// </summary>
    private void PointAtHint(LessonPlan plan, string hint, string key, Prompt prompt)
    {
        var line = UiRect.Of(Scene.Find<TopDownControlHints>().Object.Find(hint)!);
        plan.Point(line, key, prompt with { IsInView = () => line.IsLive && prompt.IsInView() }, Aligment.TopLeft, isDimmed: false).AroundLine();
    }
}
