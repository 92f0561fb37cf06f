using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Has every peer fly the arrows that its player shoots.</summary>
public sealed partial class NetworkArrowShooter : NetComponent
{
    [Wired] internal PlayerController player;
    [Wired] internal Template arrowPrefab;

    public event Action<PLMTarsilArrow>? ArrowSpawned;

    public void ShootArrow(PLMTarsilPhysicsBow bow, Pose arrow, float speed)
    {
        if (HasAuthority && bow.BowHand is { } hand)
            RPC_ShootArrow(hand.HandSide, arrow.Position, arrow.Rotation, arrow.Forward, speed);
    }

    [RemoteCall(CallFrom.Authority, CallTo.All)]
    public void RPC_ShootArrow(PLMHandSide hand, Vector3 position, Quaternion rotation, Vector3 direction, float speed)
    {
        // Which hand is the stronger one is for the archer to say, and not for whoever looks on.
        var isDominant = hand == PLMHandSide.Right == player.IsRightHandDominant;
        var item = isDominant ? player.Inventory.DominantHandItem : player.Inventory.OffHandItem;
        if (item?.Get<PLMTarsilPhysicsBow>() is not { } bow)
            return;

        var arrow = PrefabPoolController.Instance.InstantiateFromPool(arrowPrefab).Require<PLMTarsilArrow>();
        ArrowSpawned?.Invoke(arrow);
        bow.ShootArrow(arrow, position, rotation, direction, speed);
    }
}
