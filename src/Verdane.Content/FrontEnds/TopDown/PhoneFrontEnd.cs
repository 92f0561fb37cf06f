using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Two thumbs on a touch screen.</summary>
internal sealed class PhoneFrontEnd : TopDownFrontEnd
{
    public static readonly PhoneFrontEnd Instance = new();

    public override ApplicationSettingsData Settings { get; } = BuildSettings.For("Phone", TargetPlatform.GooglePlay);

    public override GraphicPlatform Graphics => GraphicPlatform.Android;

    public override bool HasTouchScreen => true;

    /// <summary>
    /// On a screen 15 cm across, a desk's sizes could neither be read nor hit. Whether it is long or squarer, a unit is an eighth of a millimetre.
    /// </summary>
    public override Vector2 LeastCanvas => new(1112, 514);

    /// <summary>Seven millimetres, as wide as the tip of a thumb.</summary>
    public override float LeastControlSize => TouchControls.ButtonSize;

    public override BaseTutorialData ShootingGuide => PopupTutorials.ShootingByThumb;

    public override List<ExtraBinding> Bindings => [new("Player", "RotateCamera", TouchControls.Slide)];

    public override void Link(SceneDraft scene)
    {
        base.Link(scene);
        if (!scene.IsMap)
            return;

        TouchLayout.Offer(scene);

        // Like every window this one hides the buttons, so it is pressed itself.
        scene.Find<FishingGameViewController>().With(new ContinuousButtonInput { controlPathInternal = TouchControls.Using });
    }

    /// <summary>The picture on the on-screen button that does it.</summary>
    public override Sprite PictureOf(ButtonContext control) => control switch
    {
        ButtonContext.Move or (>= ButtonContext.MoveUp and <= ButtonContext.Sprint) => Icons.PadStick,
        ButtonContext.Shoot => Icons.Ammo,
        ButtonContext.UseItem => Icons.Fist,
        ButtonContext.Aim => Icons.Crosshair,
        ButtonContext.Reload => Icons.Refresh,
        ButtonContext.OpenMenu => Icons.Menu,
        ButtonContext.OpenMap => Icons.Map,
        ButtonContext.OpenInventory => Icons.Backpack,
        ButtonContext.OpenQuest => Icons.Quest,
        ButtonContext.CloseCurrentWindow or ButtonContext.MenuBack => Icons.Close,
        ButtonContext.WeaponWheel or ButtonContext.ItemWheel or ButtonContext.OpenQuickSlots
            or ButtonContext.SwitchQuickSlots => Icons.Swap,
        ButtonContext.VoiceChat => Icons.Microphone,
        ButtonContext.SkipDialogue => Icons.Right,
        _ => Icons.Hand,
    };

    /// <summary>The label is a button itself.</summary>
    public override Component? InteractHint(float textSize, ButtonContext control) => null;

    public override void AddToInteractLabel(StackLayout label) => TouchControls.MakeInteractButton(label);

    /// <summary>
    /// The left thumb can still walk off, and the right one has nothing to do. As wide as the map with its buttons, it leaves no half of one.
    /// </summary>
    public override void PlaceBesideFire(CampfireViewController window)
    {
        var rect = UiRect.Of(window.Docked(Dock.Right, 16).With(new CampfireWalkOff { window = window }).Object);
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.UnitX, Vector2.One);
        rect.SizeOffset = new Vector2(410, -32);
    }

    public override void AddToField(TextField field) => field.Object.Add(new FieldKeyboard { textField = field });

    /// <summary>Between the vitals and the buttons beside the map.</summary>
    public override T DockAtTop<T>(T news, float margin) => news.MaxWidth(Notifications.AnnouncementWidth).Docked(Dock.Top, margin).Shifted(-62, 0);

    protected override TopDownSprintController AddSprint(SceneObject player) =>
        player.Add(new MobileTopDownSprintController { sprintActivationTreshold = 0.99f });
}
