using Verdane.Game.TopDown;
using static Verdane.Content.FrontEnds.LessonMoments;
using Prompt = Verdane.Game.Quests.TutorialPrompter.Prompt;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The lessons for the stick and the buttons on a phone's screen.</summary>
internal sealed class ThumbTutorial(SceneDraft scene) : GuidedTutorial(scene)
{
    protected override string Variant => "_Touch";

    /// <summary>A phone's pages have their buttons at the bottom right.</summary>
    protected override float RestingShift => -64;

    protected override UiRect Stick => Scene.Find<TouchJoystick>().ring;

    protected override UiRect LookField => UiRect.Of(Scene.Find<ShootButton>().touchField.Object.Find(TouchControls.FreeField)!);

    protected override bool IsPromptPressed => true;

    protected override void PointAtUse(LessonPlan plan, string hint, string key) =>
        plan.Point(UiRect.Of(Scene.Find<ShootButtonIconSelector>().Object), key, InPlay(), Aligment.TopLeft);

    protected override void PointAtWheel(LessonPlan plan, string key, Prompt prompt) =>
        plan.Point(UiRect.Of(Scene.Find<MobileControlsController>().weaponSwtichButton), key, prompt, Aligment.TopLeft);
}
