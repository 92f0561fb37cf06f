/*
 * Connects a player's network object with its controller. OnSpawned registers the controller and
 * gives it its role, which also sets LocalPlayerInstance on the owner; OnDespawned takes that
 * back. For what happens in between, the methods ending in RPCCall let only the owner send, and
 * those starting with RPC_ carry the message out on the receiving peers.
 */
namespace Verdane.Game.Player;

/// <summary>A player's identity in the room, and the messages that replay on the other peers what its owner did.</summary>
public sealed partial class PlayerIdentity : NetComponent, ILocalPlayer
{
    /// <summary>Where the local player stood when it last left the room, so that a reconnection puts it back.</summary>
    internal static Vector3? positionBeforeDisconnect;

    [Wired] internal PlayerController playerController;

    /// <summary>Another player has died, and is not back yet.</summary>
    private bool isDead;

    /// <summary>Raised when there is a new local player; not when it goes.</summary>
    public static event Action? OnLocalPlayerInstanceChange;

    public event Action? OnDiedNonLocal;

    public event Action? OnRespawnNonLocal;

    public event Action<PlayerIdentity, DamageInfoRpc>? KilledByLocalPlayer;

    public static PlayerController? LocalPlayerInstance
    {
        get => field.OrNull();
        set
        {
            // Assigning the present player again announces nothing, so the same object has to be
            // cleared to null before it can count as new.
            if (field == value)
                return;
            field = value;
            if (value is not null)
                Callbacks.Run(OnLocalPlayerInstanceChange, value);
        }
    }

    [Synced(OnChange = nameof(ShowCurrentModel))]
    public partial PlayerModelType CurrentModel { get; set; }

    public PlayerController PlayerController => playerController;

    public bool IsLocalPlayer => playerController == LocalPlayerInstance;

    public int OwnerActorNumber => Authority.Number;

    public void OnUseRPCCall(ItemBehavior item)
    {
        if (HasAuthority)
            RPC_OnUse(item.UseDirection);
    }

    public void OnItemSpecialEventRPCCall()
    {
        if (HasAuthority)
            RPC_OnItemSpecialEvent();
    }

    public void RespawnRPCCall()
    {
        if (HasAuthority)
            RPC_Respawn();
    }

    /// <summary>
    /// Sends the owner's level along, because the peer that made the kill needs it to work out the
    /// reward.
    /// </summary>
    public void DiedRPCCall(DamageInfo damage)
    {
        if (!HasAuthority)
            return;
        PlayerCustomPropertiesController.GetLocalProperties().Deaths++;
        RPC_Died(PlayerSaveController.CurrentPlayerSave.Level, new DamageInfoRpc(damage));
    }

    public void RunEffectRPCCall(EffectTag type)
    {
        if (HasAuthority)
            RPC_RunEffect(type);
    }

    public void ResetRPCCall()
    {
        if (HasAuthority)
            RPC_ResetRPC();
    }

    [RemoteCall(CallFrom.Authority, CallTo.Others, IsEffect = true)]
    public void RPC_OnUse(Vector3 point) => playerController.Inventory.StartOnUseEvents(point);

    [RemoteCall(CallFrom.Authority, CallTo.Others, IsEffect = true)]
    public void RPC_OnItemSpecialEvent() => playerController.Inventory.StartOnItemSpecialEvent();

    [RemoteCall(CallFrom.Authority, CallTo.Others)]
    public void RPC_Respawn() => OnRespawnNonLocal?.Invoke();

    [RemoteCall(CallFrom.Authority, CallTo.Others)]
    public void RPC_Died(int levelFromDeceased, DamageInfoRpc damage)
    {
        // A repeated message for one death must not pay the reward twice. The flag falls again at
        // a reset or a spawn.
        if (isDead)
            return;

        isDead = true;
        OnDiedNonLocal?.Invoke();
        // This peer is rewarded only if the message names its own player as the attacker and it
        // has itself recorded a hit on the victim.
        if (damage.GetFromNetworkObject() is not { } attacker || attacker.Object != LocalPlayerInstance?.Object
            || !playerController.Health.IsHitByLocalPlayer)
        {
            return;
        }

        var reward = playerController.KillReward;
        // The lower of both levels counts: a level 5 player who kills a level 20 one is paid as
        // for level 5.
        var level = Math.Min(levelFromDeceased, PlayerSaveController.CurrentPlayerSave.Level);
        // The level is taken to the root drawn from the range. At level 16 a draw of 2 gives 4 and
        // a draw of 1 gives 16; level 1 gives 1 whatever is drawn.
        reward.AddPartialReward(MathF.Pow(level, 1 / Rng.Range(reward.RandomRewardVariance.X, reward.RandomRewardVariance.Y)));
        PlayerCustomPropertiesController.GetLocalProperties().KilledPlayers++;
        KilledByLocalPlayer?.Invoke(this, damage);
    }

    /// <summary>
    /// Reaches the owner as well, so a caller should not also run the effect locally.
    /// </summary>
    [RemoteCall(CallFrom.Authority, CallTo.All, IsEffect = true)]
    public void RPC_RunEffect(EffectTag type) => playerController.EffectsOnPlayer?.RunEffect(type, playerController.MovementTransformRoot);

    [RemoteCall(CallFrom.Authority, CallTo.All)]
    public void RPC_ResetRPC()
    {
        isDead = false;
        playerController.ResetObject();
    }

    protected override void OnCreate() => playerController.Inventory.OnUseItem += OnUseRPCCall;

    protected override void OnSpawned()
    {
        // A pooled object may still carry the death of its last use.
        isDead = false;
        NetworkPool.Instance.OnPlayerInstantiate(playerController);
        playerController.SetControl(HasAuthority);
        if (!HasAuthority)
            return;
        // Set by the owner alone. The change is synced, and ShowCurrentModel puts the model on.
        CurrentModel = UserSaveManager.CurrentPlayerSaveSlot.ModelType;
        playerController.PlayerName = PlayerSaveController.Nickname;
    }

    protected override void OnDespawned()
    {
        // Has to be asked before the instance is cleared below, as the answer depends on it.
        if (IsLocalPlayer)
        {
            positionBeforeDisconnect = playerController.MovementTransformRoot.Position;

            // The object goes back to its pool, and counts as a new local player when it comes out again.
            LocalPlayerInstance = null;
        }
    }

    /// <summary>
    /// Despawning keeps the position for a reconnection; destruction discards it.
    /// </summary>
    protected override void OnDestroy() => positionBeforeDisconnect = null;

    private void ShowCurrentModel()
    {
        playerController.PlayerModelsController.EnableModel(CurrentModel, false);
        // Follows the model switch, so that the damage controller is updated with the new model
        // already enabled.
        playerController.SetupDamageController();
    }
}
