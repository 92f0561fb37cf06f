/*
 * Times the wait for a bite and hands out the catch, driven by the hook's events. A landing starts
 * a routine on the holder's peer that ends in the subclass's Bite, while bites that arrive through
 * the RPC caller are raised again as this rod's own events. Pulling the hook out spawns an item if
 * a fish is on it, and a reset ends the wait. SetFishingRPCsCaller has to come first, since
 * neither a cast nor a catch gets through without a caller.
 */
namespace Verdane.Game.World;

/// <summary>What both kinds of rod share: the wait for a bite, and the catch. Both are decided on the holder's own peer.</summary>
public abstract class FishingRodController : Component
{
    [Wired] internal FishingHook fishingHook;
    [Wired] internal FishingRodCast fishingRodCast;
    internal float timeToCatchMinDistance = 5;
    internal float timeToCatchMaxDistance = 27;
    internal float timeToCatchRandomOffset = 2;

    protected internal FishingRPCsCaller? fishingRPCsCaller;
    protected bool isLocalPlayer;

    /// <summary>True while waiting for a bite.</summary>
    protected bool isFishing;

    public event Action? OnFishRealBite;

    public event Action? OnFishFakeBite;

    public bool IsFishHooked { get; protected set; }

    public float DistanceToHook => Vector3.Distance(Transform.Position, fishingHook.Transform.Position);

    public virtual void SetFishingRPCsCaller(FishingRPCsCaller caller, bool hasStateAuthority)
    {
        // Nothing is unsubscribed from an earlier caller here. FishingRPCsCaller empties its
        // events just before it calls this, so a rod taken up again does not hear one bite twice.
        fishingRPCsCaller = caller;
        caller.onRPCFishFakeBite += FishFakeBite;
        caller.onRPCFishRealBite += FishRealBite;
        fishingRodCast.FishingRPCsCaller = caller;
        fishingHook.FishingRPCsCaller = caller;
        isLocalPlayer = hasStateAuthority;
    }

    public virtual void StopFishing()
    {
        isFishing = IsFishHooked = false;
        // Ends a pending BiteAfter too, or a bite could fall due with the line already in.
        StopRoutines();
    }

    public void StartRandomDelayBite()
    {
        if (isLocalPlayer)
            StartRoutine(BiteAfter(CalculateFishCatchDelay()));
    }

    public void StopRandomDelayBite() => StopRoutines();

    public void InitializeFishRealBite()
    {
        isFishing = false;
        IsFishHooked = true;
    }

    /// <summary>Decides whether the bite that is due is a real one, and announces it.</summary>
    protected abstract void Bite();

    protected override void OnEnable()
    {
        fishingHook.OnHookLand += StartRandomDelayBite;
        fishingHook.OnHookReset += StopFishing;
        fishingHook.OnHookPullOut += TryPullOutItem;
        isFishing = IsFishHooked = false;
        fishingHook.Object.SetActive(true);
    }

    protected override void OnDisable()
    {
        fishingHook.OnHookLand -= StartRandomDelayBite;
        fishingHook.OnHookReset -= StopFishing;
        fishingHook.OnHookPullOut -= TryPullOutItem;
        fishingRPCsCaller?.onRPCFishFakeBite -= FishFakeBite;
        fishingRPCsCaller?.onRPCFishRealBite -= FishRealBite;
        fishingRPCsCaller = null;
        // StopFishing no longer hears the reset below, so its flags are cleared by hand.
        isFishing = IsFishHooked = false;
        // A thrown hook has no parent, so it would stay behind in the world if it were not brought
        // back to the tip here.
        fishingHook.ResetHook();
    }

    /// <summary>
    /// The bonus is a percentage added to the delay: 10 seconds become 8 with a bonus of -20, and
    /// 12 with 20.
    /// </summary>
    private static float GetDelayWithSkillBonus(float delay) =>
        delay + delay * SkillsBonusesController.Instance.GetBonus(BonusType.FishCatchDelay) / 100;

    private void FishRealBite() => OnFishRealBite?.Invoke();

    private void FishFakeBite() => OnFishFakeBite?.Invoke();

    private IEnumerator<Wait> BiteAfter(float seconds)
    {
        isFishing = true;
        yield return Wait.Seconds(seconds);
        Bite();
    }

    private float CalculateFishCatchDelay()
    {
        // Halfway between casts of 5 and 30, at 17.5, reach is 0.5, so the delay is 5 + 0.5 * 22 =
        // 16 seconds, give or take 2. Reach is not clamped, and the two cast distances must
        // differ.
        var reach = (DistanceToHook - fishingRodCast.castDistanceMin) / (fishingRodCast.castDistanceMax - fishingRodCast.castDistanceMin);
        var delay = timeToCatchMinDistance + reach * (timeToCatchMaxDistance - timeToCatchMinDistance)
            + Rng.Range(-timeToCatchRandomOffset, timeToCatchRandomOffset);
        return GetDelayWithSkillBonus(delay);
    }

    private void TryPullOutItem()
    {
        if (!IsFishHooked || !isLocalPlayer || fishingRPCsCaller is null)
            return;

        IsFishHooked = false;
        // The roll may give no item, and then the hook comes in empty although a fish was on it.
        if (FishingSpawnChanceController.Instance.GetFishedItem(Rng.Value()) is { } item)
            SpawnItem(item, fishingRPCsCaller.playerTransform.Position);
    }

    private void SpawnItem(Item item, Vector3 angler)
    {
        var pose = new Pose(fishingHook.Transform.Position, Quaternion.Look(Vector3.Up, Vector3.Back));
        var caught = ItemPrefabsCollection.Instance.InstantiateContainerForObject(item.itemId, item.maxAmountToDrop, pose).InstantiatedItem!;
        // Only an item that was barred from vanishing is released and has its countdown started
        // here.
        if (caught.Get<ItemAfterTimeDisappearer>() is { CanBeDespawned: false } disappearer)
        {
            disappearer.CanBeDespawned = true;
            disappearer.StartCountdown();
        }

        caught.Require<FishableItem>().PullOut(angler);
        caught.Get<LimitedItemDropper>()?.OnItemRelease();
    }
}
