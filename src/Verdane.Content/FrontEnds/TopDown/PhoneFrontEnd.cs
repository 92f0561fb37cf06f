using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Two thumbs on a touch screen.</summary>
internal sealed class PhoneFrontEnd : TopDownFrontEnd
{
    public static readonly PhoneFrontEnd Instance = new();

    public override ApplicationSettingsData Settings { get; } = BuildSettings.For("Phone", TargetPlatform.GooglePlay);

    public override GraphicPlatform Graphics => GraphicPlatform.Android;

    public override bool HasTouchScreen => true;

    public override List<ExtraBinding> Bindings => [new("Player", "RotateCamera", TouchControls.Slide)];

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
        _ => Icons.Hand,
    };

    protected override TopDownSprintController AddSprint(SceneObject player) =>
        player.Add(new MobileTopDownSprintController { sprintActivationTreshold = 0.95f });
}
