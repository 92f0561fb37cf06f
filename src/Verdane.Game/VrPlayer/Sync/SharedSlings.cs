using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has what a friend wears on their slings hang on the body that is seen of them.</summary>
public sealed class SharedSlings : NetComponent
{
    /// <summary>By then the sockets of a friend who has just come are at work.</summary>
    private const float TimeToSettle = 0.2f;

    [Wired] internal SceneObject slings;
    [Wired] internal PLMSocketContainerGrabber grabber;
    internal List<PLMSocket> straps = [];

    /// <summary>Where they are for their own player, who may not see a body.</summary>
    [Wired] internal SceneObject ownPlace;
    [Wired] internal SceneObject placeOnBody;

    protected override void OnSpawned()
    {
        // Nobody hangs anything on a friend.
        grabber.PerformUpdate = !IsProxy;
        var (position, rotation) = (slings.Transform.LocalPosition, slings.Transform.LocalRotation);
        slings.SetParent(IsProxy ? placeOnBody : ownPlace);
        slings.Transform.SetLocal(position, rotation);

        // Whoever comes late may hear of what hangs there before there is a friend to wear it.
        if (IsProxy)
            CallAfter(TimeToSettle, static () => Stage.FindAll<SocketFollower>().ForEach(static thing => thing.Follow()));
    }

    /// <summary>The figure of a friend who leaves waits for the next one, and must not keep what everybody shares.</summary>
    protected override void OnDespawned()
    {
        if (IsProxy)
            straps.ForEach(static strap => strap.ForceRelease());
    }
}
