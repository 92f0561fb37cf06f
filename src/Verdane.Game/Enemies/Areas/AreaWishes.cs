namespace Verdane.Game.Enemies;

/// <summary>What the players in an area want of it, whoever runs it. A hunt beats a wish for peace.</summary>
public sealed partial class AreaWishes : NetComponent
{
    [Wired] internal RandomEnemySpawner area;

    private RepeatedWish hunt;
    private RepeatedWish peace;
    private float peaceEnd;
    private float nextCall;

    /// <summary>Whether somebody there needs its enemies for a quest.</summary>
    public bool IsHunted => IsOwnHunt || IsWishOfFriendThere(hunt);

    public bool IsLeftInPeace => !IsHunted && (IsOwnPeace || IsWishOfFriendThere(peace));

    private bool IsOwnHunt => GenericKillQuestController.ContainsSpawner(area) && IsLocalPlayerThere();

    private bool IsOwnPeace => Time.Now < peaceEnd && IsLocalPlayerThere();

    /// <summary>Wants nobody new to come for a while where the local player is, unless they hunt there again.</summary>
    public void LeaveInPeace(float seconds) => peaceEnd = Time.Now + seconds;

    /// <summary>Tells whoever runs the area what the local player wants of it. To be called as they arrive, and as long as they stay.</summary>
    public void Tell()
    {
        if (HasAuthority || !IsSpawned || Time.Now < nextCall || !(IsOwnHunt || IsOwnPeace))
            return;

        nextCall = Time.Now + RepeatedWish.SecondsBetweenCalls;
        RPC_Want(IsOwnHunt);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_Want(bool isHunt) => (isHunt ? ref hunt : ref peace).Hear(CallSender);

    private bool IsLocalPlayerThere() => PlayerIdentity.LocalPlayerInstance is { } player && area.PlayersInside.Contains(player);

    /// <summary>Somebody may ask a moment before they are seen to arrive here.</summary>
    private bool IsWishOfFriendThere(in RepeatedWish wish)
    {
        if (!wish.IsHeld)
            return false;

        for (var index = 0; index < area.PlayersInside.Count; index++)
        {
            if (area.PlayersInside[index].Authority == wish.Player)
                return true;
        }

        return false;
    }
}
