/*
 * Masks the input asset to the binding groups that suit the build and the player. The mask is set
 * on start and again at each settings save. A direct call to ChangeScheme lasts only until the
 * next of these.
 */
namespace Verdane.Game.Application;

/// <summary>Lets only the bindings of the build's input scheme act and, in a headset, those of the player's handedness.</summary>
public sealed class VRInputSchemeSwitcher : SceneSingleton<VRInputSchemeSwitcher>
{
    internal string rightHandScheme = "";
    internal string leftHandScheme = "";
    internal string devScheme = "";
    internal string rightMovementScheme = "";
    internal string leftMovementScheme = "";
    internal ActionAsset? input;

    public bool IsRightHandDominant { get; set; }

    public bool IsRightControllerMovement { get; set; }

    /// <summary>
    /// Compares with the right-hand scheme only, so it stays true in a headset build for
    /// left-handed players.
    /// </summary>
    public bool IsUsingVR => rightHandScheme == BuildScheme;

    protected override bool DontDestroySingletonOnLoad => true;

    private static string BuildScheme => GlobalSettings.applicationSettings.InputSchema;

    public void ChangeScheme(bool rightHandDominant, bool rightControllerMovement)
    {
        IsRightHandDominant = rightHandDominant;
        IsRightControllerMovement = rightControllerMovement;

        // In a headset, a left-handed player who moves with the right controller gets
        // rightMovementScheme and leftHandScheme; elsewhere neither choice affects the groups.
        List<string> groups = IsUsingVR
            ? [rightControllerMovement ? rightMovementScheme : leftMovementScheme, rightHandDominant ? rightHandScheme : leftHandScheme]
            : [BuildScheme];
        if (App.IsDevelopmentBuild)
            groups.Add(devScheme);
        input?.MaskTo(groups);
    }

    protected override void OnStart()
    {
        UserGameSettings.OnUserSettingsSave += FollowSettings;
        FollowSettings();
    }

    protected override void OnDestroy()
    {
        // The event is reached through the type, so it would otherwise keep calling this component
        // after its destruction.
        UserGameSettings.OnUserSettingsSave -= FollowSettings;
        base.OnDestroy();
    }

    private void FollowSettings() =>
        ChangeScheme(UserGameSettings.Settings.isRightHandDominant, UserGameSettings.Settings.isRightControllerMovement);
}
