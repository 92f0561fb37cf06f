namespace Verdane.Game.World;

/// <summary>Keeps every peer's copy of the rod in a player's hands in step. Only its owner fishes; anyone may reset the hook.</summary>
public sealed partial class FishingRPCsCaller : NetComponent
{
    private const float SecondsToTakeRod = 1;

    [Wired] internal InventoryController inventoryController;
    [Wired] internal PlayerController playerController;

    private FishingRodController? rod;

    public event Action<Vector3>? onRPCCastHook;

    public event Action<float>? onRPCFishingRodRotate;

    public event Action? onRPCFishRealBite;

    public event Action? onRPCFishFakeBite;

    public event Action? onRPCHookReset;

    public Transform playerTransform => inventoryController.Transform;

    /// <summary>Where the hook floats, for friends who come too late for the cast, or zero.</summary>
    [Synced(Accuracy = 0.01f)]
    public partial Vector3 FloatsAt { get; set; }

    /// <summary>Whether a fish is on the hook, for the same friends.</summary>
    [Synced]
    public partial bool HasBite { get; set; }

    public void SendRPCCastHook(Vector3 target)
    {
        if (HasAuthority)
            RPC_CastHook(target);
    }

    public void SendRPCFishingRodRotate(float angle)
    {
        if (HasAuthority)
            RPC_FishingRodRotate(angle);
    }

    public void SendRPCFishRealBite() => RPC_FishRealBite();

    public void SendRPCFishFakeBite() => RPC_FishFakeBite();

    public void SendRPCHookReset()
    {
        if (IsSpawned)
            RPC_OnHookReset();
    }

    protected override void OnEnable() => inventoryController.OnItemChange += TryToInitialize;

    protected override void OnDisable() => inventoryController.OnItemChange -= TryToInitialize;

    protected override void OnTick()
    {
        if (!HasAuthority)
            return;
        var line = rod is { IsLive: true, fishingRodCast.IsFishing: true } ? rod : null;
        (FloatsAt, HasBite) = (line?.fishingHook.Transform.Position ?? Vector3.Zero, line is { IsFishHooked: true });
    }

    /// <summary>An angler may take other things, such as the catch, with the hand that is free.</summary>
    private void TryToInitialize(ItemBehavior item)
    {
        var taken = item.Get<FishingRodController>();
        if (taken is null && (IsRod(inventoryController.DominantHandItem) || IsRod(inventoryController.OffHandItem)))
            return;

        ClearEvents();
        rod = taken;
        rod?.SetFishingRPCsCaller(this, playerController.IsMine);
        if (rod is not null && IsSpawned && IsProxy)
            StartRoutine(CatchUp(rod));
    }

    private static bool IsRod(ItemBehavior? item) => item?.Get<FishingRodController>() is not null;

    private void ClearEvents()
    {
        onRPCCastHook = null;
        onRPCFishingRodRotate = null;
        onRPCFishRealBite = onRPCFishFakeBite = onRPCHookReset = null;
    }

    /// <summary>Throws the hook of a friend who has been fishing for a while, once their hands have the rod here too.</summary>
    private IEnumerator<Wait> CatchUp(FishingRodController held)
    {
        yield return Wait.Seconds(SecondsToTakeRod);
        if (rod != held || !held.IsLive || held.fishingRodCast.IsFishing || FloatsAt == Vector3.Zero)
            yield break;

        onRPCCastHook?.Invoke(FloatsAt);
        while (rod == held && FloatsAt != Vector3.Zero && !held.fishingRodCast.IsFishing)
            yield return Wait.Frame;
        if (rod == held && HasBite)
            onRPCFishRealBite?.Invoke();
    }

    [RemoteCall(CallFrom.Authority, CallTo.All)]
    private void RPC_CastHook(Vector3 target) => onRPCCastHook?.Invoke(target);

    [RemoteCall(CallFrom.Authority, CallTo.All)]
    private void RPC_FishingRodRotate(float angle) => onRPCFishingRodRotate?.Invoke(angle);

    [RemoteCall(CallFrom.Authority, CallTo.All)]
    private void RPC_FishRealBite() => onRPCFishRealBite?.Invoke();

    [RemoteCall(CallFrom.Authority, CallTo.All)]
    private void RPC_FishFakeBite() => onRPCFishFakeBite?.Invoke();

    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    private void RPC_OnHookReset() => onRPCHookReset?.Invoke();
}
