/*
 * Adds flopping to a caught item. PullOut brings the fish to life, and from then on each physics
 * step may push it up once jumpTimer has passed. Kill ends this; it is called on enabling,
 * attaching, grabbing, release and a drop from the inventory. The state and the animator's flag
 * are changed together.
 */
namespace Verdane.Game.World;

/// <summary>A fish, which flops from being caught until it is handled.</summary>
public sealed class Fish : FishableItem, IDroppableItem
{
    public static readonly BoolParameter IsFlopping = new("isFlopping");

    [Wired] internal AttachableItem attachableItem;
    [Wired] internal MotionPlayer animator;
    [Wired] internal Transform jumpAddForcePoint;
    internal float randomJumpDelay = 1;
    internal float randomJumpDelayOffset = 0.5f;
    internal float jumpOffset = 0.1f;
    internal float jumpForce = 2.5f;

    private FishState state = FishState.Dead;
    private float jumpTimer;

    public bool CanBeDropped => true;

    public override void PullOut(Vector3 target)
    {
        base.PullOut(target);
        state = FishState.Alive;
        // With the default values the first flop comes after 1 second, when the 0.75 second leap
        // from the water, which sets the velocity each frame, is over.
        jumpTimer = Time.Now + randomJumpDelay;
        animator.Set(IsFlopping, true);
    }

    public void Kill()
    {
        state = FishState.Dead;
        animator.Set(IsFlopping, false);
    }

    public void OnItemDrop(bool fromInventory, int droppedAmount)
    {
        // A living fish that is dropped from elsewhere than the inventory goes on flopping.
        if (fromInventory || state != FishState.Alive)
            Kill();
    }

    public void OnItemRelease() => Kill();

    protected override void OnCreate()
    {
        attachableItem.OnAttach += Kill;
        Get<IItemGrabbableProperties>()?.OnHandGrabbed += _ => Kill();
    }

    /// <summary>
    /// An object that is enabled again must not carry on with the flopping of its last use.
    /// </summary>
    protected override void OnEnable() => Kill();

    protected override void OnPhysicsStep() => TryJump();

    private void TryJump()
    {
        if (state != FishState.Alive || Time.Now < jumpTimer)
            return;

        body.PushAt(Vector3.Up * jumpForce, jumpAddForcePoint.Position + Rng.Direction() * jumpOffset, PushKind.VelocityChange);
        // The random part runs from -0.25 to 0.25, so flops follow each other after 0.75 to 1.25
        // seconds.
        jumpTimer = Time.Now + randomJumpDelay + Rng.Range(-0.5f, 0.5f) * randomJumpDelayOffset;
    }
}
