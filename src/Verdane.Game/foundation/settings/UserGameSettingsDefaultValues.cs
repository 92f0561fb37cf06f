namespace Verdane.Game.Foundation;

/// <summary>The build's defaults for the user settings that differ between front-ends.</summary>
public sealed class UserGameSettingsDefaultValues : DataAsset
{
    internal float CamSensitivity = 1;
    internal bool autoTargeting = true;
    internal bool limitFpsAsDefault = true;
    internal UserGameSettingsData.OrientationMode orientationMode;
    internal bool fadeWhenTeleporting;
    internal bool fadeWhenRotatingSnap;
    internal float smoothRotationSensitivity;
}
