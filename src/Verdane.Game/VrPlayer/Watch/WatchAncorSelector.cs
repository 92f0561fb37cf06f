/*
 * Hangs the watch on one of two hand anchors, once on enable and again whenever the settings are
 * saved while it is enabled.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Wears the watch on the wrist chosen in the settings.</summary>
public sealed class WatchAncorSelector : Component
{
    [Wired] internal Transform leftHandAnchor;
    [Wired] internal Transform rightHandAnchor;

    protected override void OnEnable()
    {
        UserGameSettings.OnUserSettingsSave += Select;
        Select();
    }

    protected override void OnDisable() => UserGameSettings.OnUserSettingsSave -= Select;

    private void Select()
    {
        var settings = UserGameSettings.Settings;
        // Equal flags mean the right hand. A right-hander with the watch on the other hand gives
        // false and true, so left; a left-hander gives false and false, so right.
        var anchor = settings.isWatchInDominantHand == settings.isRightHandDominant ? rightHandAnchor : leftHandAnchor;
        Object.SetParent(anchor.Object);
        Transform.SetLocal(Vector3.Zero, Quaternion.Identity);
    }
}
