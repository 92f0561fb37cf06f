/*
 * Turns the start and end of buffs on the receiver into effects here and on other peers.
 * SetEffectActive runs the entry locally if its target includes Local, then sends its index to the
 * others, where RPC_SetEffectActive decides whether that peer shows it. Effects begun by a remote
 * call are remembered with their sender in startedByOthers, so that they can be ended if that
 * player leaves.
 */
namespace Verdane.Game.Player;

/// <summary>Shows an object's buffs. A buff runs on one peer only, so the others are told.</summary>
public sealed partial class BuffsVFXController : NetComponent
{
    [Wired] internal BuffsEffectReceiver buffsEffectReceiver;
    internal List<BuffsVFXData> buffsVFXDataList = [];

    private readonly HashSet<(BuffsVFXData Entry, PlayerId Starter)> startedByOthers = [];

    public void StartEffect(BuffType type) => SetEffectActive(type, true);

    public void EndEffect(BuffType type) => SetEffectActive(type, false);

    public void ClearVisualsLocal()
    {
        // Raises the end event of entries that were not running too, so its listeners must bear an
        // end without a start.
        foreach (var entry in buffsVFXDataList)
            entry.Run(false);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Others)]
    public void RPC_SetEffectActive(int index, bool isActive)
    {
        // The index refers to this peer's own list, so the entries must stand in the same order on
        // all peers.
        if (buffsVFXDataList.ElementAtOrDefault(index) is not { } entry)
            return;
        if (!entry.RunsOn(EffectRunTarget.NonLocal) && !(HasAuthority && entry.RunsOn(EffectRunTarget.Authority)))
            return;

        if (isActive)
            startedByOthers.Add((entry, CallSender));
        else
            startedByOthers.Remove((entry, CallSender));
        entry.Run(isActive);
    }

    /// <summary>Their game would have said when the buff was over.</summary>
    protected override void OnPlayerLeft(PlayerId player)
    {
        foreach (var entry in buffsVFXDataList)
        {
            // True only if this player's effect was started here and has not been ended since.
            if (startedByOthers.Remove((entry, player)))
                entry.Run(false);
        }
    }

    protected override void OnEnable()
    {
        buffsEffectReceiver.OnBuffStarted += StartEffect;
        buffsEffectReceiver.OnBuffEnded += EndEffect;
    }

    protected override void OnDisable()
    {
        buffsEffectReceiver.OnBuffStarted -= StartEffect;
        buffsEffectReceiver.OnBuffEnded -= EndEffect;
        startedByOthers.Clear();
        ClearVisualsLocal();
    }

    private void SetEffectActive(BuffType type, bool isActive)
    {
        // Only the first entry for a type is used.
        var index = buffsVFXDataList.FindIndex(entry => entry.BuffType == type);
        if (index < 0)
            return;

        var shown = buffsVFXDataList[index];
        if (shown.RunsOn(EffectRunTarget.Local))
            shown.Run(isActive);
        // An entry that is Local only (2) has no bit in common with 4 | 8 = 12, so no call is
        // sent.
        if (IsSpawned && shown.RunsOn(EffectRunTarget.NonLocal | EffectRunTarget.Authority))
            RPC_SetEffectActive(index, isActive);
    }
}
