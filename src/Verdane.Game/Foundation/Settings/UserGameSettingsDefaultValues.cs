namespace Verdane.Game.Foundation;

/// <summary>The build's defaults for the user settings that differ between front-ends.</summary>
public sealed class UserGameSettingsDefaultValues : DataAsset
{
    /// <summary>Players who look through a headset have settings that the others lack.</summary>
    public bool AreForHeadset { get; init; }

    public float CamSensitivity { get; init; } = 1;
    public bool AutoTargeting { get; init; } = true;
    public bool LimitFpsAsDefault { get; init; } = true;
    public UserGameSettingsData.OrientationMode OrientationMode { get; init; }
    public bool FadeWhenTeleporting { get; init; }
    public bool FadeWhenRotatingSnap { get; init; }
    public float SmoothRotationSensitivity { get; init; }
    public bool WeaponHolster { get; init; }
    public bool PlayerModel { get; init; }
}
