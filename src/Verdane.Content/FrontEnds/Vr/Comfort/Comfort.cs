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
        player.Root.Find("Local")!.Add(new VRSnapRotationOptionApplier { plmPlayerController = walk });

        // It alone darkens the view near walls: the other would clear it again on the far side.
        walk.HeadCollision!.ScreenFade = null;
        player.Find<VRPlayerController>().xrComponentToSetForMine.Add(walk.Camera.Object.Add(new VRHeadInWallDetector
        {
            screenFade = walk.ScreenFader!, layerMask = CollisionLayers.Scenery,
        }));
    }
}
