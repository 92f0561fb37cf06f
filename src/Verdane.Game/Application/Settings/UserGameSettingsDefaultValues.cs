namespace Verdane.Game.Application;

/// <summary>The build's defaults for the user settings that differ between front-ends.</summary>
public sealed class UserGameSettingsDefaultValues : DataAsset
{
    /// <summary>Loads or saves the settings that only this build's players can choose.</summary>
    internal Action<UserGameSettingsData, PreferenceExchange>? ExchangeOwn { get; init; }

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
