using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Passes the map on when the player who runs it takes the headset off.</summary>
internal static class RoomKeeping
{
    public static void Add(SceneDraft scene)
    {
        var timeout = scene.Find<MasterClientTimeoutController>();
        timeout.Object.Add(new MasterHeadsetStateChecker { masterClientTimeoutController = timeout, detectRemoveOfMasterHeadset = true });
    }
}
