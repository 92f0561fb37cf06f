/*
 * Takes movement, teleporting and reaching from a player who dies and gives them back on respawn.
 * Die adds GetUp to OnPlayerRespawn, and that event brings back what Die switched off; Respawn
 * asks for the respawn and clears the death screen.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Keeps a dead player still and their hands empty.</summary>
public sealed class VRPlayerDeath : Component, IDeathController
{
    [Wired] internal PLMPlayerController plmPlayerController;
    [Wired] internal PLMTeleporter plmTeleporter;
    [Wired] internal PLMItemReleaser itemReleaser;
    internal PLMForceGrabber? leftHandForceGrabber;
    internal PLMForceGrabber? rightHandForceGrabber;

    public void Die(DamageInfo damage)
    {
        PlayerDeathController.OnPlayerRespawn += GetUp;
        DeathScreenEffectController.Instance.EnableDeathScreen();
        plmPlayerController.Enabled = false;
        // Goes through the controller and not straight to the teleporter, so that a teleport under
        // way can end first.
        Require<VRPlayerController>().AllowTeleporting(false);
        AllowReaching(false);
        itemReleaser.ReleaseItem(true);
        itemReleaser.ReleaseItem(false);
        MainMenuManager.Instance.HideMenuOnDie();
    }

    public void Respawn()
    {
        GameManager.Instance.LocalPlayerRespawn(false);
        DeathScreenEffectController.Instance.DisableDeathScreen();
    }

    protected override void OnDisable() => PlayerDeathController.OnPlayerRespawn -= GetUp;

    /// <summary>Whoever pays to get up on the spot does not come by <see cref="Respawn"/>.</summary>
    private void GetUp()
    {
        PlayerDeathController.OnPlayerRespawn -= GetUp;
        plmPlayerController.Enabled = true;
        // Only ever switches on: teleporting returns for a player who does not move by stick, and
        // stays as it is for one who does.
        plmTeleporter.Enabled |= !plmPlayerController.MovementEnabled;
        AllowReaching(true);
    }

    private void AllowReaching(bool allowed)
    {
        leftHandForceGrabber?.AllowHovering = allowed;
        rightHandForceGrabber?.AllowHovering = allowed;
    }
}
