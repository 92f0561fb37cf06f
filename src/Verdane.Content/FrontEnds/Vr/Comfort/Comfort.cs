using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What keeps the eyes of the player on whose headset it runs at ease.</summary>
internal static class Comfort
{
    public static void Add(PlayerDraft player)
    {
        PlayerSoundParts.AddVoice(player, new VoiceChatPlayerController());
        var walk = player.Find<PLMPlayerController>();
        var local = player.Local;
        local.Add(new VRSnapRotationOptionApplier { plmPlayerController = walk });
        var hands = player.Find<HandsController>();
        local.Add(new PlayerOnFocusLostHandler
        {
            playerInput = player.Find<PLMPlayerInputs>(),
            inventoryController = player.Find<InventoryController>(),
            localPlayerLayerChanger = player.Find<LocalPlayerLayerChanger>(),
            objectsToDisable = [hands.LeftHandGrabber.HandModel!.Object, hands.RightHandGrabber.HandModel!.Object],
        });

        // It alone darkens the view near walls. HeadCollision, which has no fade, would clear it again on the far side.
        player.Find<VRPlayerController>().xrComponentToSetForMine.Add(walk.Camera.Object.Add(new VRHeadInWallDetector
        {
            walk = walk, layerMask = CollisionLayers.Scenery,
        }));
    }
}
