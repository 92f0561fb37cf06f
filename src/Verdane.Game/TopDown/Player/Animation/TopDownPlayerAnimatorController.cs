namespace Verdane.Game.TopDown;

/// <summary>Animates the body alike on every peer: the owner fills one networked block, and everybody plays it.</summary>
[RunOrder(RunOrderAttribute.Late)]
public sealed partial class TopDownPlayerAnimatorController : NetComponent, IRootMotionHandler, IMotionDriver
{
    private const int ArmsLayer = 1;

    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal MotionPlayer animator;
    [Wired] internal PlayerAnimatorEvents playerAnimatorEvents;
    [Wired] internal MotionGraph metalDetectorOverride;
    [Wired] internal TopDownPlayerMovement movementComponent;
    [Wired] internal InventoryController inventoryController;
    [Wired] internal TopDownSprintController sprintController;
    [Wired] internal TopDownAnimatorSpeedModifiersController animationSpeedModifierController;
    [Wired] internal Transform spineTransform;
    internal List<ItemTypeAnimator> animatorsForItemTypes = [];
    internal List<WeaponTypes> weaponTypesWithAnimationDelay = [];
    internal float aimOffsetRotationSpeed = 10;
    internal float hideZoomingAimDelay;

    private ItemBehavior? previousItem;
    private float zoomEndsAt;
    private float rotationY;

    public event Action? OnAnimatorChanged;
    public event Action<Vector3>? AnimatorMove;

    [Synced(OnChange = nameof(SetAnimatorParameters))]
    public partial PlayerAnimationsData AnimatorParamsData { get; private set; }

    public MotionPlayer Animator => animator;

    /// <summary>True from sitting down until the body stands again.</summary>
    public bool IsSitting { get; set; }

    public IEnumerable<MotionParameter> DrivenParameters => TopDownMotion.All;

    private WeaponTypes CurrentWeaponType => (WeaponTypes)AnimatorParamsData.WeaponType;

    /// <summary>Poses the body for an item that has gone into a hand.</summary>
    public void TakeUp(ItemBehavior item) => Write(AnimatorParamsData
        .SetItemType((int)item.ItemType)
        .SetItemAction(item.ActionType)
        .SetWeaponType(item.AdditionalType)
        .SetAnimationUseType(item.AnimationUseType));

    public void ChangeWeaponType(WeaponTypes weaponType) => Write(AnimatorParamsData.SetWeaponType(weaponType));

    public void SetSitDownAnimation(bool active)
    {
        IsSitting |= active;
        Write(AnimatorParamsData.SetIsSitting(active));
    }

    public void SetBakingAnimation(bool active) => Write(AnimatorParamsData.SetIsBaking(active));

    public void SetFishingAnimation(int state) => Write(AnimatorParamsData.SetFishingState(state));

    [RemoteCall(CallFrom.Authority, CallTo.All)]
    public void Rpc_Throw() => animator.Fire(TopDownMotion.Throw);

    [RemoteCall(CallFrom.Authority, CallTo.All)]
    public void Rpc_ShootArrow() => animator.Fire(TopDownMotion.Shot);

    /// <summary>Drops what the last item still had waiting, which would otherwise go off with the next.</summary>
    [RemoteCall(CallFrom.Authority, CallTo.All)]
    public void Rpc_SetEmptyHands()
    {
        animator.Clear(TopDownMotion.Shot);
        animator.Clear(TopDownMotion.Throw);
        Write(AnimatorParamsData
            .SetWeaponType(WeaponTypes.EmptyHands)
            .SetAnimationUseType(AnimationUseType.Default)
            .SetItemAction(ItemAction.Idle));
    }

    public void OnRootMotion(in RootStep step)
    {
        if (HasAuthority)
            AnimatorMove?.Invoke(step.Offset);
    }

    protected override void OnSpawned()
    {
        SetAnimatorParameters();
        playerAnimatorEvents.OnStandUpEvent += OnStandUp;
        inventoryController.OnItemChange += OnItemChanged;
        if (!HasAuthority)
            return;
        playerAnimatorEvents.onFinishReload += FinishWeaponReload;
        playerController.ArrowShooter.OnArrowShoot += ReleaseArrow;
        inventoryController.OnItemStateUpdate += OnItemStateUpdate;
        inventoryController.OnUnequip += SetEmptyHands;
        PlayerDeathController.OnPlayerDeath += OnDeath;
        PlayerDeathController.OnPlayerRespawn += OnRespawn;
    }

    protected override void OnDespawned()
    {
        playerAnimatorEvents.OnStandUpEvent -= OnStandUp;
        inventoryController.OnItemChange -= OnItemChanged;
        playerAnimatorEvents.onFinishReload -= FinishWeaponReload;
        playerController.ArrowShooter.OnArrowShoot -= ReleaseArrow;
        inventoryController.OnItemStateUpdate -= OnItemStateUpdate;
        inventoryController.OnUnequip -= SetEmptyHands;
        PlayerDeathController.OnPlayerDeath -= OnDeath;
        PlayerDeathController.OnPlayerRespawn -= OnRespawn;
    }

    protected override void OnFrame()
    {
        if (!HasAuthority)
            return;
        Write(AnimatorParamsData
            .SetMoveMagnitude(movementComponent.MoveMagnitude)
            .SetMoveAngle(movementComponent.MovementAngle)
            .SetSpeedPercentage(animationSpeedModifierController.GetMovementSpeed(AnimatorParamsData))
            .SetIsSprinting(sprintController.Sprinting)
            .SetIsZoom(IsZoomWanted()));
    }

    protected override void OnLateFrame()
    {
        var twist = Vector3.SignedAngle(spineTransform.Right, playerController.Transform.Forward, Vector3.Up);
        rotationY += (twist - rotationY) * Scalar.Clamp01(Time.Delta * aimOffsetRotationSpeed);
        animator.Set(TopDownMotion.RotationY, rotationY);
    }

    /// <summary>Some weapons stay raised for a moment after their last use.</summary>
    private bool IsZoomWanted()
    {
        var isZoom = playerController.IsAiming || playerController.IsUsingWeapon;
        if (isZoom)
            zoomEndsAt = Time.Now + hideZoomingAimDelay;
        return isZoom || (Time.Now < zoomEndsAt && weaponTypesWithAnimationDelay.Contains(CurrentWeaponType));
    }

    /// <summary>The owner plays its block at once, without waiting for the change callback.</summary>
    private void Write(in PlayerAnimationsData block)
    {
        if (!HasAuthority)
            return;
        AnimatorParamsData = block;
        SetAnimatorParameters();
    }

    private void SetAnimatorParameters()
    {
        var block = AnimatorParamsData;
        TopDownMotion.Apply(animator, block);
        var isDetecting = CurrentWeaponType == WeaponTypes.Tool && block.AnimationUseType == (int)AnimationUseType.MetalDetector;
        var graph = isDetecting ? metalDetectorOverride : ItemTypeAnimator.Find(animatorsForItemTypes, CurrentWeaponType);
        if (graph is null || graph == animator.Graph)
            return;
        animator.Graph = graph;
        OnAnimatorChanged?.Invoke();
    }

    private void OnItemStateUpdate(ItemBehavior item)
    {
        // An item reports once more while it is being put away.
        if (!inventoryController.IsItemEquipped(item) || item.IsBeingHidden)
            return;
        if (item is FirearmBehavior { ActionType: ItemAction.Use } && playerController.IsAimimgOrUsing)
            animator.Fire(TopDownMotion.Shot);
        TakeUp(item);
    }

    private void OnItemChanged(ItemBehavior? item)
    {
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
        Write(AnimatorParamsData.SetIsDead(true).SetIsSitting(false));
        SetEmptyHands();
        IsSitting = false;
    }

    private void OnRespawn() => Write(AnimatorParamsData.SetIsDead(false));
}
