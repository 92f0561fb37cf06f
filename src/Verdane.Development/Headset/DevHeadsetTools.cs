/*
 * Changes how the local headset player gets about: one button takes away the teleport wait, the
 * other turns walking and teleporting on together or hands both back to the settings.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Development;

/// <summary>Frees a player in a headset from the rules of getting about.</summary>
public sealed class DevHeadsetTools : Component
{
    [Wired] internal Label mixedMovementButtonText;

    private bool isMixedMovement;

    /// <summary>
    /// Null when there is no local player or it is not a headset player, and then nothing is
    /// changed.
    /// </summary>
    private static VRPlayerController? Player => PlayerIdentity.LocalPlayerInstance as VRPlayerController;

    public void DisableTeleportCooldown()
    {
        Player?.GetInChildren<PLMTeleporterWithCooldown>()?.ChangeCooldown(0);
        DevReport.Say("You can teleport as often as you like.");
    }

    /// <summary>Walks and teleports at once, whatever the settings say.</summary>
    public void EnableMixedMovement()
    {
        if (Player is not { } player)
            return;

        isMixedMovement = !isMixedMovement;
        // Taken off in both directions. In mixed movement a save of the settings must not undo it,
        // and on the way back the handler is added only once.
        UserGameSettings.OnUserSettingsSave -= player.SetMobilitySettingsFromSettings;
        if (isMixedMovement)
        {
            player.PLMPlayerController.MovementEnabled = true;
            player.GetInChildren<PLMTeleporterWithCooldown>()?.Enabled = true;
        }
        else
        {
            UserGameSettings.OnUserSettingsSave += player.SetMobilitySettingsFromSettings;
            // Applies the settings now, for the event would only do so at the next save.
            player.SetMobilitySettingsFromSettings();
        }

        mixedMovementButtonText.Text = isMixedMovement ? "Disable Mixed Movement" : "Enable Mixed Movement";
        DevReport.Say(isMixedMovement ? "You can both walk and teleport." : "You get about as your settings say.");
    }
}
