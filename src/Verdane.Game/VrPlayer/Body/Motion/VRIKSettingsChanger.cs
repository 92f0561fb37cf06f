namespace Verdane.Game.VrPlayer;

/// <summary>Bends the player's own body, which they see in mirrors, differently from a friend's.</summary>
public sealed class VRIKSettingsChanger : Component, IPlayerComponentSetupable
{
    [Wired] internal TrackedBody vrIK;
    [Wired] internal VRIKSettings vrIKSettingsMine;
    [Wired] internal VRIKSettings vrIKSettingsNotMine;

    public void AutorityChange(bool hasAutority) => SetupSettings(hasAutority ? vrIKSettingsMine : vrIKSettingsNotMine);

    private void SetupSettings(VRIKSettings settings) =>
        (vrIK.NeckStiffness, vrIK.MaxRootAngle, vrIK.HeadClampWeight) =
        (settings.NeckStiffness, settings.MaxRootAngle, settings.HeadClampWeight);
}
