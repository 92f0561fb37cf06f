namespace Verdane.Game.TopDown;

/// <summary>
/// A ring under whoever an attack would reach, for as long as a weapon is in the hands. It also moves the player's look point to them.
/// </summary>
public sealed class TopDownTargetMarker : Component
{
    private const float SettlingRate = 14;
    private const float ArrivalScale = 1.7f;
    private const float DegreesPerSecond = 50;

    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal PlayerAutoTargettingController targeting;
    [Wired] internal MeshVisual ring;
    internal Color readyColor = Color.White;
    internal Color aimingColor = Color.Red;

    private float scale = 1;

    /// <summary>Whom an attack would turn to.</summary>
    public Transform? Target { get; private set; }

    /// <summary>Whether the weapon in hand reaches the target from here, which the ring promises.</summary>
    public bool IsInReach { get; private set; }

    protected override void OnLateFrame()
    {
        var inventory = playerController.Inventory;
        var isArmed = playerController.IsAlive && inventory.IsHoldingWeapon;
        var target = isArmed ? targeting.GetClosestEnemy(inventory.DominantHandItem is not MeleeBehavior) : null;
        if (target is not null)
        {
            playerController.LookAtPoint = target.Position + Vector3.Up;
            if (targeting.IsBehindWall(target))
                target = null;
        }

        var isInReach = target is not null && Reaches(inventory.DominantHandItem, target);
        scale = target == Target && isInReach == IsInReach ? Scalar.Mix(scale, 1, Time.Delta * SettlingRate) : ArrivalScale;
        (Target, IsInReach) = (target, isInReach);
        ring.Enabled = isInReach;
        if (target is null || !isInReach)
            return;

        ring.Tint = playerController.IsAimimgOrUsing ? aimingColor : readyColor;
        ring.Transform.Pose = new Pose(target.Position, Time.Now * DegreesPerSecond);
        ring.Transform.LocalScale = new Vector3(scale, 1, scale);
    }

    private bool Reaches(ItemBehavior? held, Transform target) => held switch
    {
        MeleeBehavior blade => blade.Reaches(target),
        FirearmBehavior gun => Vector3.Distance(playerController.MovementTransformRoot.Position, target.Position) <= gun.BulletsRange,
        _ => true,
    };
}
