namespace Verdane.Game.Network;

/// <summary>
/// Gives a shared thing to one player at a time, as its authority decides. Just taking the authority would not do: the peer that loses it
/// goes on acting until it hears of that, and both would have the thing.
/// </summary>
public sealed partial class NetworkClaim : NetComponent
{
    /// <summary>Far longer than an answer takes.</summary>
    private const float SecondsToAnswer = 2;

    private Wish wish;

    public event Action? Granted;

    public event Action? Refused;

    private enum Wish
    {
        None,
        Asking,
        Holding,
    }

    public bool IsMine => Claimant == Runner.LocalPlayer;

    /// <summary>Whether it is this player's and wanted here, too. A modified game can give anybody anything.</summary>
    public bool IsInUse => IsMine && wish != Wish.None;

    public bool IsAnothers => !Claimant.IsNone && !IsMine;

    [Synced] private partial PlayerId Claimant { get; set; }

    /// <summary>Answered at once on the authority, and after a round trip elsewhere.</summary>
    public void Request()
    {
        if (wish != Wish.None)
            return;

        wish = Wish.Asking;
        Ask();
    }

    /// <summary>Gives the object back, or withdraws a request that is still on its way.</summary>
    public void Release()
    {
        wish = Wish.None;
        CancelCalls();
        RPC_Release();
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_Request()
    {
        if (!HasAuthority)
            return;

        if (Claimant.IsNone)
            Claimant = CallSender;
        RPC_Answer(CallSender);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_Release()
    {
        if (HasAuthority && Claimant == CallSender)
            Claimant = PlayerId.None;
    }

    /// <summary>The answer itself is the state, which arrives ahead of the call.</summary>
    [RemoteCall(CallFrom.Anyone, CallTo.OnePlayer)]
    public void RPC_Answer(PlayerId asker)
    {
        if (CallSender != Authority)
            return;

        if (wish == Wish.Asking)
        {
            wish = IsMine ? Wish.Holding : Wish.None;
            (IsMine ? Granted : Refused)?.Invoke();
        }
        else
        {
            GiveBackUnwanted();
        }
    }

    protected override void OnDespawned()
    {
        wish = Wish.None;
        CancelCalls();
    }

    protected override void OnPlayerLeft(PlayerId player) => ForgetAbsentClaimant();

    protected override void OnAuthorityChanged()
    {
        ForgetAbsentClaimant();

        // What was sent to the old authority may have gone with it.
        if (wish == Wish.Asking)
            RPC_Request();
        else
            GiveBackUnwanted();
    }

    /// <summary>It may have been granted after all to somebody who has asked again, or who has stopped asking.</summary>
    private void GiveBackUnwanted()
    {
        if (wish == Wish.None && IsMine)
            RPC_Release();
    }

    private void Ask()
    {
        RPC_Request();
        if (wish == Wish.Asking)
            CallAfter(SecondsToAnswer, AskAgain);
    }

    /// <summary>A game that others have say too much leaves out some of what it is asked for.</summary>
    private void AskAgain()
    {
        if (wish == Wish.Asking)
            Ask();
    }

    private void ForgetAbsentClaimant()
    {
        if (HasAuthority && !Runner.Players.Contains(Claimant))
            Claimant = PlayerId.None;
    }
}
