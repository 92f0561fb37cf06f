using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What the things of the practice yard have in common.</summary>
internal static class YardParts
{
    /// <summary>Has arrows glance off whatever is solid about it.</summary>
    public static void Harden(this SceneObject thing)
    {
        foreach (var part in thing.GetAllInChildren<Collider>().Select(static collider => collider.Object).Distinct())
            part.Add(new PLMNotStabbable());
    }

    /// <summary>Lets everybody see it move, and take it up.</summary>
    public static void ShareWithFriends(this PLMGrabbable thing)
    {
        var owner = thing.Object;
        owner.Add(new NetObject());
        var place = owner.Add(new NetTransform());
        owner.Add(new NetworkGrabLock { plmGrabbable = thing });
        owner.Add(new SocketFollower { grabbable = thing, place = place });

        // It follows the hand before all have heard whose it is.
        thing.RemainsKinematic = false;
    }

    /// <summary>Lets everybody see how far a door, lever or crank is turned, and go on from there.</summary>
    /// <param name="fixture">What hangs in its place.</param>
    /// <param name="handle">Where hands take hold of it.</param>
    public static void ShareTurns(this SceneObject fixture, PLMGrabbable handle)
    {
        fixture.Add(new NetObject());
        fixture.Add(new SharedTurn());
        fixture.Add(new NetworkGrabLock { plmGrabbable = handle });
    }
}
