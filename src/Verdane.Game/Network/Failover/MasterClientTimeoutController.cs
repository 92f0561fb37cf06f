namespace Verdane.Game.Network;

/// <summary>
/// Whoever runs the map sends a heartbeat. When it stops, the next player takes the map over, or failing that the one after.
/// </summary>
public sealed partial class MasterClientTimeoutController : NetComponent
{
    internal float maxMasterRespondTime = 5;
    internal float requestSendingCooldown = 1;

    private float timeLeftToRespond = float.MaxValue;
    private float nextTakeover;
    private bool requiredByNextOwner;
    private bool localHaveStateAuthority;
    private Routine? takeoverQueue;

    /// <summary>Raised on the peer that takes over, with the old owner and the new.</summary>
    public static event Action<PlayerId, PlayerId>? OnOwnerChange;

    [Synced] public partial PlayerId NextOwner { get; set; }

    public void TryTakeOwnership()
    {
        if (takeoverQueue is { IsRunning: true })
            return;

        if (NextOwner == Runner.LocalPlayer && !requiredByNextOwner)
        {
            requiredByNextOwner = true;
            takeoverQueue = StartRoutine(TakeOwnershipInTime());
        }
        else if (timeLeftToRespond < -maxMasterRespondTime)
        {
            takeoverQueue = StartRoutine(WaitInLine());
        }
    }

    public void TakeOwnership()
    {
        Log.Info("<color=cyan>taking control of game</color>");
        nextTakeover = Time.UnscaledNow + maxMasterRespondTime;
        OnOwnerChange?.Invoke(Authority, Runner.LocalPlayer);
        timeLeftToRespond = maxMasterRespondTime;
    }

    /// <summary>The player after <paramref name="current"/>, round the room; nobody when there is no other.</summary>
    public PlayerId GetNextOwnerCandidate(PlayerId current) =>
        Runner.Players.SkipWhile(player => player != current).Concat(Runner.Players).FirstOrDefault(player => player != current);

    public void UpdateNextOwner()
    {
        if (HasAuthority)
            NextOwner = GetNextOwnerCandidate(Authority);
    }

    [RemoteCall(CallFrom.Authority, CallTo.All)]
    public void RPC_SendResponseToPotentialOwner() => timeLeftToRespond = maxMasterRespondTime;

    [RemoteCall(CallFrom.Authority, CallTo.Proxies)]
    public void RPC_SendResponseToPotentialOwnerOnApplicationPause() => timeLeftToRespond = -1;

    protected override void OnSpawned() => TakeUpRole();

    protected override void OnPlayerJoined(PlayerId player) => UpdateNextOwner();

    protected override void OnPlayerLeft(PlayerId player) => UpdateNextOwner();

    protected override void OnAuthorityChanged()
    {
        TakeUpRole();
        if (!HasAuthority)
            Log.Info($"<color=cyan>Game control was taken over by {Authority}</color>");
    }

    protected override void OnFrame()
    {
        // An owner who is still loading the map is silent too; if they drop out, the room passes it on. A long frame is this peer's own
        // stall, and says nothing about them.
        if (!IsProxy || !NetObject.IsAnnounced || GameManager.Current is not { IsGameReady: true } || Time.UnscaledDelta >= requestSendingCooldown)
            return;

        timeLeftToRespond -= Time.UnscaledDelta;
        if (timeLeftToRespond < 0)
            TryTakeOwnership();
    }

    protected override void OnApplicationPaused(bool paused)
    {
        timeLeftToRespond = maxMasterRespondTime;
        if (!IsSpawned)
            return;

        if (localHaveStateAuthority && HasAuthority && !Runner.IsSolo)
        {
            Log.Warning("Send take Owner request");
            RPC_SendResponseToPotentialOwnerOnApplicationPause();
        }

        localHaveStateAuthority = false;
        if (Runner.Players.Count > 1)
            StopWaiting();
    }

    private void TakeUpRole()
    {
        StopWaiting();
        requiredByNextOwner = false;
        timeLeftToRespond = maxMasterRespondTime;
        localHaveStateAuthority = HasAuthority;
        if (HasAuthority)
            StartRoutine(SendHeartbeats());
    }

    private void StopWaiting()
    {
        StopRoutines();
        takeoverQueue = null;
    }

    private IEnumerator<Wait> SendHeartbeats()
    {
        UpdateNextOwner();
        while (HasAuthority)
        {
            if (!NextOwner.IsNone && NextOwner != Runner.LocalPlayer)
                RPC_SendResponseToPotentialOwner();
            yield return Wait.Seconds(requestSendingCooldown);
        }
    }

    /// <summary>
    /// At once, unless this peer has only just taken the map over. Each time it asks for all that belongs to the map, and a modified game can
    /// take that back and fall silent as often as it likes.
    /// </summary>
    private IEnumerator<Wait> TakeOwnershipInTime()
    {
        yield return Wait.Until(() => Time.UnscaledNow >= nextTakeover);
        TakeOwnership();
    }

    private IEnumerator<Wait> WaitInLine()
    {
        for (var next = GetNextOwnerCandidate(Authority); next != Runner.LocalPlayer; next = GetNextOwnerCandidate(next))
            yield return Wait.Seconds(requestSendingCooldown + maxMasterRespondTime);

        TakeOwnership();
    }
}
