using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>
/// Straps that cross behind the neck, for long guns that are not the player's own and so have no holster. A gun goes there if the hand lets
/// go of it over the shoulder, rather than throws it ahead.
/// </summary>
internal static class Slings
{
    private const string LongGun = "Long gun";
    private const float Apart = 0.05f;
    private const float Lean = 24;
    private const float Reach = 0.08f;
    private const float BlindReach = 0.16f;

    /// <param name="player">Who wears them.</param>
    /// <param name="back">The frame that they are in for that player.</param>
    /// <param name="seenBack">The same place on the body that friends see.</param>
    public static void Add(PlayerDraft player, SceneObject back, SceneObject seenBack)
    {
        var root = back.Child("Slings").At(0, -0.02f, -0.16f);
        root.Layer = VrLayers.Hand;
        var straps = root.Add(new PLMSocketContainer());
        List<PLMSocket> sockets = [AddStrap(root, -1), AddStrap(root, 1)];
        player.Find<PlayerPLMComponentsInitializer>().sockets.AddRange(sockets);
        root.Add(new SphereCollider { Radius = BlindReach, IsTrigger = true });
        player.Root.Add(new SharedSlings
        {
            slings = root, straps = sockets, ownPlace = back, placeOnBody = seenBack,
            grabber = root.Add(new PLMShoulderGrabber { SocketContainer = straps }),
        });
    }

    /// <summary>With the barrel down, and the grip where the hand comes from.</summary>
    public static void MakeFit(SceneObject gun) => gun.Add(new PLMStringSocketable
    {
        SocketType = LongGun, SocketOrientation = gun.Child("On the sling").Turned(0, pitch: -90).Transform,
    });

    private static PLMShoulderSocket AddStrap(SceneObject root, int side)
    {
        var strap = root.Child("Strap").At(side * Apart, 0, 0).Turned(0, roll: side * Lean);
        strap.Layer = VrLayers.Hand;
        strap.Add(new SphereCollider { Radius = Reach, IsTrigger = true });
        strap.Add(new PLMStringSocketFilter { SocketType = LongGun });
        strap.Add(new SharedSocket());
        return strap.Add(new PLMShoulderSocket
        {
            ScaleGrabbable = false, AudioGrabbedFallback = PropSounds.Detent, AudioReleasedFallback = PropSounds.Detent,
        });
    }
}
