using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Puts a shared thing into the same socket for everybody. It moves along with that, so its own place need not be sent.</summary>
public sealed partial class SocketFollower : NetComponent
{
    /// <summary>By then the room knows of what a hand did here before this peer could move the thing for everybody.</summary>
    private const float TimeToSettle = 1;

    [Wired] internal PLMGrabbable grabbable;
    [Wired] internal NetTransform place;

    private bool isThere;

    [Synced(OnChange = nameof(Follow), ProxiesOnly = true)]
    private partial SharedSocket? Socket { get; set; }

    protected override void OnCreate()
    {
        grabbable.Socketed.Add((socket, _) =>
        {
            place.Enabled = socket.Get<SharedSocket>() is null;
            Tell();
        });
        grabbable.UnSocketed.Add((_, _) =>
        {
            place.Enabled = true;
            Tell();
        });
        grabbable.Released.Add((_, _) =>
        {
            if (IsProxy)
                this.CallAfter(TimeToSettle, Follow);
        });
    }

    protected override void OnSpawned()
    {
        isThere = HasAuthority;
        if (!isThere)
            StartRoutine(FollowFromTheStart());
    }

    protected override void OnAuthorityChanged() => Tell();

    private void Tell()
    {
        if (HasAuthority && isThere)
            Socket = grabbable.Socket?.Get<SharedSocket>();
    }

    /// <summary>For who comes late, everything is first where the scene has it.</summary>
    private IEnumerator<Wait> FollowFromTheStart()
    {
        while (!grabbable.IsSetuped)
            yield return Wait.Frame;

        // Its socket takes it a frame later.
        yield return Wait.Frame;
        yield return Wait.Frame;
        PutInto(Socket?.Socket);
        isThere = true;
    }

    /// <summary>Puts it where it is for whoever moves it.</summary>
    internal void Follow()
    {
        if (IsProxy && isThere && !grabbable.HandGrabbers.Exists(static hand => hand.IsMine))
            PutInto(Socket?.Socket);
    }

    private void PutInto(PLMSocket? socket)
    {
        if (grabbable.Socket == socket)
            return;

        grabbable.ForceRelease();
        socket?.ForceRelease();
        socket?.TryGrab(grabbable, force: true, ignoreGrabSound: !isThere);
    }
}
