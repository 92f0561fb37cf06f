/*
 * Runs from SetToBakePose, which waits for the seat and starts the sitting animation, to the
 * animation's event, which lets StartBaking through. StartBaking borrows food and stick and writes
 * FoodId, whose change makes the proxies borrow a pair of their own. From then on the animation's
 * events show the props, put the food on the stick, take it off and end the bake. Finish is the
 * one exit for a bake, however it ends, and the only place that clears the bake field.
 */
namespace Verdane.Game.TopDown;

/// <summary>
/// Sits the player down at a campfire and bakes one item at a time, in step with the body's animation. The other peers show a stick and
/// food of their own.
/// </summary>
public sealed partial class TopDownBakingController : NetComponent, ICampfireCook
{
    private const int Nothing = -1;
    private const float SecondsToNotice = 0.25f;

    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal TopDownPlayerAnimatorController playerAnimatorController;
    [Wired] internal PlayerAnimatorEvents animatorEvents;
    [Wired] internal FireSeat seat;
    [Wired] internal Item cookingRequiredItem;
    internal Vector3 stickRotationOffset;
    internal float validDistanceToFire = 1.7f;
    internal float validDistanceToFireTreshold = 0.1f;

    private Bake? bake;
    /// <summary>
    /// Set once the animation has shown the props. The bake field is filled earlier, so a bake can
    /// exist while this is still false.
    /// </summary>
    private bool isBaking;
    private bool shouldBeInBakingPosition;
    private bool isWeaponPutAway;
    private Routine? approach;

    public event Action? OnBakingConditionsChanged;

    [Synced(OnChange = nameof(ShowCooksFood), ProxiesOnly = true)]
    public partial int FoodId { get; private set; } = Nothing;

    public Vector3 FirePosition { get; set; }

    public bool CanStartBake { get; private set; }

    public bool HasRequiredItems => BackpackController.Instance.HasItem(cookingRequiredItem.Id);

    /// <summary>
    /// Stays true after the pose is given up for as long as the animator still reports sitting,
    /// which keeps TopDownBakingMovement active until the body is up.
    /// </summary>
    public bool ShouldBeInBackingPosition => shouldBeInBakingPosition || playerAnimatorController.IsSitting;

    public bool IsBakeInProgress => bake is not null;

    public float ValidDistanceToFire => validDistanceToFire;

    public bool IsInValidDistanceToBake => IsPositionInValidDistanceToBake(playerController.Transform.Position);

    /// <summary>At the right distance, and beside whoever sits there already.</summary>
    public bool IsAtSeat => IsInValidDistanceToBake && seat.IsReached;

    /// <summary>
    /// Being too near fails as well as being too far: with the defaults of 1.7 and 0.1, only
    /// distances between 1.6 and 1.8 pass.
    /// </summary>
    public bool IsPositionInValidDistanceToBake(Vector3 position) =>
        MathF.Abs(Vector3.Distance(position, FirePosition) - validDistanceToFire) < validDistanceToFireTreshold;

    public void SetCurrentBakingTarget(Vector3 position) => FirePosition = position;

    public void SetToBakePose(bool active)
    {
        shouldBeInBakingPosition = active;
        // A walk that is still waiting would otherwise sit the player down after they had given
        // up, or run beside the new one.
        approach?.Stop();
        if (active)
        {
            approach = StartRoutine(SitDownOnArrival());
            return;
        }

        CanStartBake = false;
        seat.Leave();
        if (playerAnimatorController.IsSpawned)
            playerAnimatorController.SetSitDownAnimation(false);
        // Ends the bake at once, so that the props have left the hands before the weapon is taken
        // up again.
        StopBaking(waitForAnimation: false);
        TakeUpWeapon();
    }

    public void StartBaking(Item item)
    {
        if (!CanStartBake)
            return;
        CanStartBake = false;
        // Read before the hands are emptied. It accumulates because a second bake in the same
        // sitting starts with empty hands, and a plain assignment would then forget the weapon.
        isWeaponPutAway |= playerController.Inventory.IsHoldingWeapon;
        playerController.Inventory.UnequipItem(true, false);
        playerController.Inventory.UnequipItem(false, false);

        TakeUp(item);
        // The change handler runs on proxies only, which is why the cook has to call TakeUp
        // directly.
        FoodId = item.Id;
        playerAnimatorController.SetBakingAnimation(true);
        OnBakingConditionsChanged?.Invoke();
    }

    public void StopBaking(bool waitForAnimation)
    {
        if (bake is null)
            return;
        if (playerAnimatorController.IsSpawned)
            playerAnimatorController.SetBakingAnimation(false);
        // Once the props are shown, a caller that waits leaves the ending to the animation's
        // OnBakingEnd. Before that there is nothing on show to wait for, so the bake ends here.
        if (!isBaking || !waitForAnimation)
            Finish();
    }

    protected override void OnCreate()
    {
        animatorEvents.OnSitDownEvent += OnSatDown;
        animatorEvents.OnBakingStart += Show;
        animatorEvents.OnAttachBakeableItem += Attach;
        animatorEvents.OnDetachBakeableItem += Detach;
        animatorEvents.OnBakingEnd += Finish;
    }

    protected override void OnDespawned() => Finish();

    protected override void OnFrame()
    {
        if (isBaking && HasAuthority && bake?.Bakeable is { } food)
        {
            // Shown to the cook only, as a share of the time needed: 3 out of 12 gives 0.25.
            HUDManager.Instance.ProgressIndicatorController.Open(
                new BakingProgressIndicatorDataModel(food.CurrentBakeTime / food.MinTimeToBake));
        }
    }

    private IEnumerator<Wait> SitDownOnArrival()
    {
        yield return Wait.Until(() => IsAtSeat);

        // A friend may have chosen the same place in the same moment.
        yield return Wait.Seconds(SecondsToNotice);
        // If a friend's claim has arrived meanwhile, this holds until TopDownBakingMovement has
        // brought the player to another seat. Otherwise it passes at once.
        yield return Wait.Until(() => IsAtSeat);
        playerAnimatorController.SetSitDownAnimation(true);
    }

    /// <summary>Nobody should walk away from the fire unarmed.</summary>
    private void TakeUpWeapon()
    {
        if (isWeaponPutAway && playerController.IsAlive)
            playerController.Inventory.SwapItemToDefaultType();
        isWeaponPutAway = false;
    }

    private void OnSatDown()
    {
        // The animation may finish sitting down after the pose was given up, and baking must then
        // stay locked.
        CanStartBake = shouldBeInBakingPosition;
        OnBakingConditionsChanged?.Invoke();
    }

    private void ShowCooksFood()
    {
        // Returns the previous pair first, as TakeUp overwrites the bake field and the old props
        // would never get back to the pool.
        Finish();
        if (ItemPrefabsCollection.Instance.GetItemData(FoodId) is { } food)
            TakeUp(food);
    }

    private void TakeUp(Item item)
    {
        var food = new BakingProp(item, playerController, inDominantHand: false, Vector3.Zero);
        var stick = new BakingProp(cookingRequiredItem, playerController, inDominantHand: true, stickRotationOffset);
        bake = new Bake(item, food, stick, food.Instance.Require<BakeableItem>());
        bake.Bakeable.OnBakedStageChanged += OnBakedStageChanged;
    }

    private void OnBakedStageChanged(BakeState stage)
    {
        if (stage == BakeState.Baked)
            StopBaking(waitForAnimation: true);
    }

    private void Show()
    {
        // The event can arrive when the bake has already ended, and then nothing is shown or
        // marked as baking.
        isBaking = bake is not null;
        bake?.Food.ShowInHand();
        bake?.Stick.ShowInHand();
    }

    private void Attach()
    {
        if (bake is not { Food.Instance: var food })
            return;
        food.Object.SetParent(bake.Stick.Instance.GetInChildren<TopDownAttachPoint>()?.AttachmentPoint.Object);
        // Comes after the change of parent, because zero here means the attachment point itself.
        food.Transform.SetLocal(Vector3.Zero, Quaternion.Identity);
        food.Require<AttachableItem>().SetIsAttached(true);
    }

    private void Detach()
    {
        bake?.Food.Instance.Require<AttachableItem>().SetIsAttached(false);
        // Showing it again also moves the food from the stick back under the hand.
        bake?.Food.ShowInHand();
    }

    private void Finish()
    {
        // Stopping, despawning and the animation's last event can each lead here for the same
        // bake. The first call empties the field, and later ones return.
        if (bake is not { } finished)
            return;
        (bake, isBaking) = (null, false);
        // Clearing the synced id is also what tells the proxies to put their props away.
        if (HasAuthority)
            FoodId = Nothing;
        finished.Bakeable.OnBakedStageChanged -= OnBakedStageChanged;

        // Read before the instance goes back to the pool. Its id differs from the raw item's only
        // if baking has changed it, so a bake broken off early leaves the backpack alone.
        var result = finished.Food.Instance.ItemData;
        finished.Food.Instance.Require<AttachableItem>().SetIsAttached(false);
        finished.Food.ReturnToPool();
        finished.Stick.ReturnToPool();
        if (result.Id != finished.Raw.Id && BackpackController.Instance.RemoveItem(finished.Raw.Id))
            BackpackController.Instance.AddItem(result.Id, 1, RewardModifiers.IgnoreLimit);
        OnBakingConditionsChanged?.Invoke();
    }

    private sealed record Bake(Item Raw, BakingProp Food, BakingProp Stick, BakeableItem Bakeable);
}
