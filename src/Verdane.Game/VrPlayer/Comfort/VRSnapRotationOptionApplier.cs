using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has the stick turn the player in the way that the settings say.</summary>
public sealed class VRSnapRotationOptionApplier : Component
{
    [Wired] internal PLMPlayerController plmPlayerController;

    /// <summary>The ways to turn, in the order in which a setting counts them.</summary>
    public static IReadOnlyList<VRRotationOption> Options { get; } =
    [
        new(RotationType.Snap, 30, "Settings_RotationType_Snap30"),
        new(RotationType.Snap, 45, "Settings_RotationType_Snap45"),
        new(RotationType.Smooth, 0, "Settings_RotationType_Smooth"),
        new(RotationType.None, 0, "Settings_Off"),
    ];

    /// <summary>In degrees a second.</summary>
    public static MinMax<float> SmoothSensitivityRange => (45, 270);

    /// <summary>The chosen way, or the nearest to a number that none has.</summary>
    public static VRRotationOption Chosen => Options[Math.Clamp(UserGameSettings.Settings.rotationSnapType, 0, Options.Count - 1)];

    public void SetRotationTypeFromSettings()
    {
        var option = Chosen;
        plmPlayerController.SetTurnType(option.type);
        if (option.type == RotationType.Snap)
            plmPlayerController.SetSnapAmount(option.value);
        else if (option.type == RotationType.Smooth)
            plmPlayerController.SetSmoothTurnSpeed(UserGameSettings.Settings.rotationSmoothSensitivity);
    }

    protected override void OnStart()
    {
        UserGameSettings.OnUserSettingsSave += SetRotationTypeFromSettings;
        SetRotationTypeFromSettings();
    }

    protected override void OnDestroy() => UserGameSettings.OnUserSettingsSave -= SetRotationTypeFromSettings;
}
