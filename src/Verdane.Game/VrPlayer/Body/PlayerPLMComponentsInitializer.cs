/*
 * Switches the hand, camera and socket components of a player between taking part and standing
 * idle. InitializePLMComponents first sets the flags through SetupPlayerPLMComponents, then
 * removes or restores the multiplayer components, and for the local player also enters the rig in
 * PLMManager. OnDestroy takes that entry back.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Makes a player's copy either the rig that reads this headset or a puppet that reads nothing.</summary>
public sealed class PlayerPLMComponentsInitializer : Component
{
    [Wired] internal PLMPlayerController plmPlayerController;
    [Wired] internal PLMCameraRig cameraRig;
    [Wired] internal HandsController handsController;
    internal List<PLMHandAnimator> handAnimators = [];
    internal List<PLMSocket> sockets = [];

    /// <summary>On the player's body, for things that are not the player's own.</summary>
    public IReadOnlyList<PLMSocket> Sockets => sockets;

    public void InitializePLMComponents(bool isMine)
    {
        SetupPlayerPLMComponents(isMine);
        if (!isMine)
        {
            plmPlayerController.RemoveMultiplayerComponents();
            return;
        }

        plmPlayerController.RestoreMultiplayerComponents();
        // Only the local player's rig is entered, so setting up a friend's copy leaves the
        // manager's controller and camera alone.
        if (PLMManager.Current is { } manager)
            (manager.PlayerController, manager.Camera) = (plmPlayerController, cameraRig.Camera);
    }

    public void SetupPlayerPLMComponents(bool isLocalPlayer)
    {
        plmPlayerController.Inputs.UpdateInputs = isLocalPlayer;
        cameraRig.IsMine = isLocalPlayer;
        foreach (var animator in handAnimators)
            animator.IsMine = isLocalPlayer;

        foreach (var grabber in new[] { handsController.LeftHandGrabber, handsController.RightHandGrabber })
        {
            grabber.IsMine = grabber.PerformUpdate = isLocalPlayer;
            // A kinematic body is not pushed by physics, so a friend's hands stay where they are
            // put and bump into nothing.
            var body = grabber.Require<Body>();
            (body.IsKinematic, body.DetectsCollisions) = (!isLocalPlayer, isLocalPlayer);
        }

        foreach (var socket in sockets)
            socket.IsMine = socket.PerformUpdate = socket.CanInteract = isLocalPlayer;
    }

    /// <summary>The manager outlives the player.</summary>
    protected override void OnDestroy()
    {
        // Clears the entry only if it is still this player's, so a player entered since then keeps
        // theirs. The camera is checked separately for the same reason.
        if (PLMManager.Current is not { } manager || manager.PlayerController != plmPlayerController)
            return;

        manager.PlayerController = null;
        if (manager.Camera == cameraRig.Camera)
            manager.Camera = null;
    }
}
