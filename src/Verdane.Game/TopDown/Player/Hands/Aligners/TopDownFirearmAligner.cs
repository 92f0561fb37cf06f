namespace Verdane.Game.TopDown;

/// <summary>Holds a gun in both hands, pointing at the shoot point while it is aimed.</summary>
public sealed class TopDownFirearmAligner : InHandAligner
{
    /// <summary>Beyond this the gun would twist out of the hands, as it is being raised or with a target at the muzzle.</summary>
    private const float LargestCorrection = 20;

    public override bool IsActive => playerController.Inventory.DominantHandItem is FirearmBehavior;

    protected override bool WantsLeftHand => Action != ItemAction.Reload;

    protected override Vector3 AimDirection
    {
        get
        {
            var hand = Hand.handTransform;
            if (!Block.IsZoom || Action == ItemAction.Reload)
                return hand.Forward;
            var toTarget = (playerController.ShootTargetController.ShootPoint - hand.Position).Normalized;
            return Quaternion.Approach(Quaternion.Identity, Quaternion.Between(hand.Forward, toTarget), LargestCorrection) * hand.Forward;
        }
    }
}
