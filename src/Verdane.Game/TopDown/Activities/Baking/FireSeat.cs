namespace Verdane.Game.TopDown;

/// <summary>Where the player sits by a fire, or is about to. Friends leave it free.</summary>
public sealed partial class FireSeat : NetComponent
{
    private const float ElbowRoom = 0.9f;
    private const float Leeway = 0.15f;

    private static readonly Vector3 Nowhere = Vector3.Down * 1000;

    [Wired] internal PlayerController player;

    private bool isLast;

    [Synced(Accuracy = 0.01f)]
    public partial Vector3 Place { get; private set; } = Nowhere;

    /// <summary>Whether the player can sit down where they are. On the way there, anywhere will do that is nobody's.</summary>
    public bool IsReached => !IsContested && ((Position - Place).Flat.Length() < Leeway || !IsSomebodys(Position));

    /// <summary>Whether a friend has chosen it at the same time. Only the later to join gives way, if there is another.</summary>
    public bool IsContested => !isLast && IsSomebodys(Place, joinedBefore: Authority.Number);

    private Vector3 Position => player.MovementTransformRoot.Position;

    public bool TryTake(Vector3 place)
    {
        if (!Elbowroom.IsFree(place, player, ElbowRoom) || IsSomebodys(place))
            return false;
        (Place, isLast) = (place, false);
        return true;
    }

    /// <summary>Squeezes in where all seats are taken.</summary>
    public void Share(Vector3 place) => (Place, isLast) = (place, true);

    public void Leave()
    {
        if (HasAuthority)
            Place = Nowhere;
    }

    private bool IsSomebodys(Vector3 place, int joinedBefore = int.MaxValue)
    {
        foreach (var friend in NetworkPool.Instance.PlayerControllers)
        {
            if (friend != player && friend.Authority.Number < joinedBefore
                && friend.Get<FireSeat>() is { } seat && Vector3.Distance(seat.Place, place) < ElbowRoom)
            {
                return true;
            }
        }

        return false;
    }
}
