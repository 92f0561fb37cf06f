/*
 * Front end for phones: it replaces the desk's choices of screen sizes, HUD, bindings and sprint
 * with ones for touch. Link runs the shared linking for every scene and then adds the touch
 * layout, chat and fishing input to maps only.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Two thumbs on a touch screen.</summary>
internal sealed class PhoneFrontEnd : TopDownFrontEnd
{
    public static readonly PhoneFrontEnd Instance = new();

    public override ApplicationSettingsData Settings { get; } = BuildSettings.For("Phone", TargetPlatform.GooglePlay);

    public override GraphicPlatform Graphics => GraphicPlatform.Android;

    public override bool HasTouchScreen => true;

    public override ScreenFittings Screens { get; } = new PhoneScreenFittings();

    protected override HudArrangement Hud { get; } = new ThumbHud();

    public override BaseTutorialData ShootingGuide => PopupTutorials.ShootingByThumb;

    public override List<ExtraBinding> Bindings => [new("Player", "RotateCamera", TouchControls.Slide)];

    public override void Link(SceneDraft scene)
    {
        base.Link(scene);
        // What follows looks up the HUD, the on-screen controls and the fishing window, so other
        // scenes stop here.
        if (!scene.IsMap)
            return;

        TouchLayout.Offer(scene);
        ThumbChat.Link(scene);

        // What is under a thumb cannot be read either.
        scene.Find<HUDManager>().crowdedParts.AddRange(TouchControls.PartsOf(scene.Find<MobileControlsController>()));

        // Like every window this one hides the buttons, so it is pressed itself.
        scene.Find<FishingGameViewController>().With(new ContinuousButtonInput { controlPathInternal = TouchControls.Using });
    }

    public override void AddTutorial(SceneDraft scene) => new ThumbTutorial(scene).Build();

    /// <summary>
    /// Takes the place of the base class's sprint controller, so callers must rely only on the
    /// common TopDownSprintController.
    /// </summary>
    protected override TopDownSprintController AddSprint(SceneObject player) =>
        player.Add(new MobileTopDownSprintController { sprintActivationTreshold = 0.99f });
}
