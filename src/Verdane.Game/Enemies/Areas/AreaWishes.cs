namespace Verdane.Game.Enemies;

/// <summary>What the players in an area want of it, whoever runs it. A hunt beats a wish for peace.</summary>
public sealed partial class AreaWishes : NetComponent
{
    /// <summary>Within this time somebody whose game has crashed is back.</summary>
    private const float SecondsToComeBack = 180;

    [Wired] internal RandomEnemySpawner area;

    private RepeatedWish hunt;
    private float peaceEnd;
    private float standEnd;
    private float nextCall;

    /// <summary>Whether somebody there needs its enemies for a quest.</summary>
    public bool IsHunted => IsOwnHunt || IsHuntOfFriendThere();

    public bool IsLeftInPeace => !IsHunted && (IsOwnPeace || Peace.SecondsLeft(Runner) > 0);

    /// <summary>
    /// Outlasts whoever makes a stand there, and the game that ran the area, or friends would call up a crowd for them to come back to.
    /// </summary>
    [Synced] private partial NetTimer Peace { get; set; }

    private bool IsOwnHunt => GenericKillQuestController.ContainsSpawner(area) && IsLocalPlayerThere();

    private bool IsOwnPeace => Time.Now < MathF.Max(peaceEnd, standEnd) && IsLocalPlayerThere();

    /// <summary>Wants nobody new to come for a while where the local player is, unless they hunt there again.</summary>
    public void LeaveInPeace(float seconds) => peaceEnd = Time.Now + seconds;

    /// <summary>The same for a stand, which somebody whose game crashes comes back to.</summary>
    public void LeaveToStand(float seconds) => standEnd = Time.Now + seconds;

    /// <summary>Tells the room what the local player wants of the area. To be called as they arrive, and as long as they stay.</summary>
    public void Tell()
    {
        if (!IsSpawned || Time.Now < nextCall)
            return;

        var isHunt = IsOwnHunt;
        if (!(isHunt ? IsProxy : IsOwnPeace))
            return;

        nextCall = Time.Now + RepeatedWish.SecondsBetweenCalls;
        if (isHunt)
            RPC_Hunt();
        else
            RPC_LeaveInPeace(isStand: Time.Now < standEnd);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_Hunt() => hunt.Hear(CallSender);

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_LeaveInPeace(bool isStand)
    {
        var seconds = isStand ? SecondsToComeBack : RepeatedWish.Memory;
        if (seconds > Peace.SecondsLeft(Runner))
            Peace = NetTimer.After(Runner, seconds);
    }

    protected override void OnAuthorityChanged()
    {
        if (HasAuthority)
            Peace = Peace.AtMost(Runner, SecondsToComeBack);
    }

    private bool IsLocalPlayerThere() => PlayerIdentity.LocalPlayerInstance is { } player && area.PlayersInside.Contains(player);

    /// <summary>Somebody may ask a moment before they are seen to arrive here.</summary>
    private bool IsHuntOfFriendThere()
    {
        if (!hunt.IsHeld)
            return false;

        for (var index = 0; index < area.PlayersInside.Count; index++)
        {
            if (area.PlayersInside[index].Authority == hunt.Player)
                return true;
        }

        return false;
    }
}
