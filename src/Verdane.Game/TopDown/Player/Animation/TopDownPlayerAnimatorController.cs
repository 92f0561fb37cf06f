/*
 * Turns the owner's movement, aiming and item events into one animation block and applies it to
 * the body's motion player. OnFrame and the item, fishing, baking and sitting methods all go
 * through Write, which hands the block to Show on the owner alone, while SetAnimatorParameters
 * sets the parameters and picks the motion graph. Throws and arrow shots go out as remote calls
 * instead. OnSpawned subscribes to different events for the owner and for proxies, and OnDespawned
 * drops them all.
 */
namespace Verdane.Game.TopDown;

/// <summary>Animates the body alike on every peer: the owner fills one networked block, and everybody plays it.</summary>
[RunOrder(RunOrderAttribute.Late)]
public sealed partial class TopDownPlayerAnimatorController : BodyAnimator, IRootMotionHandler, IMotionDriver
{
    private const int ArmsLayer = 1;

    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal MotionGraph metalDetectorOverride;
    [Wired] internal TopDownPlayerMovement movementComponent;
    [Wired] internal InventoryController inventoryController;
    [Wired] internal TopDownSprintController sprintController;
    [Wired] internal TopDownAnimatorSpeedModifiersController animationSpeedModifierController;
    [Wired] internal Transform spineTransform;
    internal List<WeaponTypes> weaponTypesWithAnimationDelay = [];
    internal float aimOffsetRotationSpeed = 10;
    internal float hideZoomingAimDelay;

    private ItemBehavior? previousItem;
    private float zoomEndsAt;
    private float rotationY;

    public event Action? OnAnimatorChanged;
    public event Action<Vector3>? AnimatorMove;

    public MotionPlayer Animator => animator;

    /// <summary>True from sitting down until the body stands again.</summary>
    public bool IsSitting { get; set; }

    public IEnumerable<MotionParameter> DrivenParameters => TopDownMotion.All;

    private WeaponTypes CurrentWeaponType => (WeaponTypes)Shown.WeaponType;

    /// <summary>Poses the body for an item that has gone into a hand.</summary>
    public void TakeUp(ItemBehavior item) => Write(Shown
        .SetItemType((int)item.ItemType)
        .SetItemAction(item.ActionType)
        .SetWeaponType(item.AdditionalType)
        .SetAnimationUseType(item.AnimationUseType));

    public void ChangeWeaponType(WeaponTypes weaponType) => Write(Shown.SetWeaponType(weaponType));

    /// <summary>
    /// Passing false ends the animation but leaves IsSitting true, because of the |=. Within this
    /// class the stand-up event or a death clears it.
    /// </summary>
    public void SetSitDownAnimation(bool active)
    {
        IsSitting |= active;
        Write(Shown.SetIsSitting(active));
    }

    public void SetBakingAnimation(bool active) => Write(Shown.SetIsBaking(active));

    public void SetFishingAnimation(int state) => Write(Shown.SetFishingState(state));

    [RemoteCall(CallFrom.Authority, CallTo.All, IsEffect = true)]
    public void Rpc_Throw() => animator.Fire(TopDownMotion.Throw);

    [RemoteCall(CallFrom.Authority, CallTo.All, IsEffect = true)]
    public void Rpc_ShootArrow() => animator.Fire(BodyParameters.Shot);

    /// <summary>Drops what the last item still had waiting, which would otherwise go off with the next.</summary>
    [RemoteCall(CallFrom.Authority, CallTo.All)]
    public void Rpc_SetEmptyHands()
    {
        animator.Clear(BodyParameters.Shot);
        animator.Clear(TopDownMotion.Throw);
        // The triggers above are cleared on each peer, but this write takes effect on the owner
        // only. It leaves the item type as it was.
        Write(Shown
            .SetWeaponType(WeaponTypes.EmptyHands)
            .SetAnimationUseType(AnimationUseType.Default)
            .SetItemAction(ItemAction.Idle));
    }

    public override void SetAnimatorParameters(PlayerAnimationsData parameters)
    {
        // Read before the base call, so that it still holds the action of the previous block. A
        // proxy whose action leaves Reload then shows the gun as reloaded, while the owner
        // finishes its reload through the animation event.
        var wasReloading = animator.Get(BodyParameters.ItemAction) == (int)ItemAction.Reload;
        base.SetAnimatorParameters(parameters);
        if (wasReloading && IsProxy && parameters.ItemAction != (int)ItemAction.Reload)
            (inventoryController.DominantHandItem as FirearmBehavior)?.ShowReloaded();

        animator.Set(TopDownMotion.WeaponType, parameters.WeaponType);
        animator.Set(TopDownMotion.AnimationUseType, parameters.AnimationUseType);
        animator.Set(TopDownMotion.Baking, parameters.IsBaking);
        animator.Set(TopDownMotion.SitDown, parameters.IsSitting);
        animator.Set(TopDownMotion.Fish, parameters.FishingState);

        var weapon = (WeaponTypes)parameters.WeaponType;
        // The Tool weapon type alone does not select the override graph; the animation use type
        // must say metal detector as well.
        var isDetecting = weapon == WeaponTypes.Tool && parameters.AnimationUseType == (int)AnimationUseType.MetalDetector;
        var graph = isDetecting ? metalDetectorOverride : ItemTypeAnimator.Find(animatorsForItemTypes, weapon);
        // A weapon without a graph keeps the current one, and listeners hear only of a real
        // change.
        if (graph is null || graph == animator.Graph)
            return;
        animator.Graph = graph;
        OnAnimatorChanged?.Invoke();
    }

    public void OnRootMotion(in RootStep step)
    {
        if (HasAuthority)
            AnimatorMove?.Invoke(step.Offset);
    }

    protected override void OnSpawned()
    {
        Show(AnimatorParamsData);
        animEvents.OnStandUpEvent += OnStandUp;
        inventoryController.OnItemChange += OnItemChanged;
        // A proxy plays gunshots from its own inventory's weapon-use event. The owner plays them
        // from OnItemStateUpdate, so neither side listens to both.
        if (!HasAuthority)
        {
            inventoryController.OnWeaponUseTrigger += ShowFriendsShot;
            return;
        }

        animEvents.onFinishReload += FinishWeaponReload;
        playerController.ArrowShooter.OnArrowShoot += ReleaseArrow;
        inventoryController.OnItemStateUpdate += OnItemStateUpdate;
        inventoryController.OnUnequip += SetEmptyHands;
        PlayerDeathController.OnPlayerDeath += OnDeath;
        PlayerDeathController.OnPlayerRespawn += SetRespawn;
    }

    /// <summary>
    /// Handlers are removed whatever the authority, since removing one that was never added does
    /// nothing. The death events are static and would otherwise go on calling this component.
    /// </summary>
    protected override void OnDespawned()
    {
        animEvents.OnStandUpEvent -= OnStandUp;
        inventoryController.OnItemChange -= OnItemChanged;
        inventoryController.OnWeaponUseTrigger -= ShowFriendsShot;
        animEvents.onFinishReload -= FinishWeaponReload;
        playerController.ArrowShooter.OnArrowShoot -= ReleaseArrow;
        inventoryController.OnItemStateUpdate -= OnItemStateUpdate;
        inventoryController.OnUnequip -= SetEmptyHands;
        PlayerDeathController.OnPlayerDeath -= OnDeath;
        PlayerDeathController.OnPlayerRespawn -= SetRespawn;
    }

    protected override void OnFrame()
    {
        if (!HasAuthority)
            return;
        // Starting from Shown keeps the fields that other methods wrote, such as the item type.
        // For the speed, a base of 1 with load modifiers of -0.2 and -0.1 gives 0.7 at a speed
        // percentage of 1, and sprinting gives 1.
        Write(Shown
            .SetMoveMagnitude(movementComponent.MoveMagnitude)
            .SetMoveAngle(movementComponent.MovementAngle)
            .SetSpeedPercentage(animationSpeedModifierController.GetMovementSpeed(Shown))
            .SetIsSprinting(sprintController.Sprinting)
            .SetIsZoom(IsZoomWanted()));
    }

    protected override void OnLateFrame()
    {
        var twist = Vector3.SignedAngle(spineTransform.Right, playerController.Transform.Forward, Vector3.Up);
        // Closes part of the gap each frame: at a speed of 10 and a frame of 0.02 s, a steady
        // twist of 30 takes the value from 0 to 6, then to 10.8. The clamp keeps frames longer
        // than 0.1 s from overshooting.
        rotationY += (twist - rotationY) * Scalar.Clamp01(Time.Delta * aimOffsetRotationSpeed);
        animator.Set(BodyParameters.RotationY, rotationY);
    }

    /// <summary>Whether the weapon is to be raised. Some stay so for a moment after their last use.</summary>
    private bool IsZoomWanted()
    {
        var isZoom = playerController.IsAiming || playerController.IsUsingWeapon;
        // The deadline moves for any weapon, but only the listed types use it. With a delay of 0.5
        // and a last use at 10, they stay raised until 10.5; a delay of 0 lowers them at once.
        if (isZoom)
            zoomEndsAt = Time.Now + hideZoomingAimDelay;
        return isZoom || (Time.Now < zoomEndsAt && weaponTypesWithAnimationDelay.Contains(CurrentWeaponType));
    }

    /// <summary>What a friend's copy makes of its own hands does not count.</summary>
    private void Write(in PlayerAnimationsData block)
    {
        if (HasAuthority)
            Show(block);
    }

    private void OnItemStateUpdate(ItemBehavior item)
    {
        // An item reports once more while it is being put away.
        if (!inventoryController.IsItemEquipped(item) || item.IsBeingHidden)
            return;
        if (item is FirearmBehavior { ActionType: ItemAction.Use } && playerController.IsAimimgOrUsing)
            animator.Fire(BodyParameters.Shot);
        TakeUp(item);
    }

    private void ShowFriendsShot()
    {
        if (inventoryController.DominantHandItem is FirearmBehavior)
            animator.Fire(BodyParameters.Shot);
    }

    private void OnItemChanged(ItemBehavior? item)
    {
        // A repeated report of the same item plays no change, while going to or from empty hands
        // does.
        if (item != previousItem)
            animator.Fire(TopDownMotion.ChangeItem);
        previousItem = item;
    }

    /// <summary>A reload that was broken off for another gun still raises its event while it fades out, and must not fill that one.</summary>
    private void FinishWeaponReload()
    {
        if (!animator.IsFading(ArmsLayer))
            (inventoryController.DominantHandItem as FirearmBehavior)?.FinishReload();
    }

    private void ReleaseArrow() => Rpc_ShootArrow();

    private void SetEmptyHands() => Rpc_SetEmptyHands();

    private void OnStandUp() => IsSitting = false;

    private void OnDeath(DamageInfo damage)
    {
        Died();
        SetSitDownAnimation(false);
        SetEmptyHands();
        IsSitting = false;
    }
}
