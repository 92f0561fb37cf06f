namespace Verdane.Game.VrWeapons;

/// <summary>A target that one peer moves for everybody. There it takes all shots, and does what other players ask of it.</summary>
public sealed partial class SharedTarget : NetComponent
{
    private Body body = null!;

    /// <summary>Raised where it is moved, with the place that somebody has chosen for it.</summary>
    public WiredEvent<int> Sent { get; } = new();

    public void Send(int place)
    {
        if (IsSpawned)
            RPC_Send(place);
        else
            Sent.Raise(place);
    }

    protected override void OnCreate() => body = Require<Body>();

    protected override void OnSpawned() => body.IsKinematic = IsProxy;

    protected override void OnAuthorityChanged() => body.IsKinematic = IsProxy;

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    private void RPC_Send(int place) => Sent.Raise(place);
}
