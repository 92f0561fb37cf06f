/*
 * Ties together the parts of one player and switches them between local and remote. OnCreate hands
 * the controller to its parts; PlayerIdentity then calls SetControl at each spawn, which sets up
 * the controls, raises OnPlayerSetup and tells the parts. On the local copy a delayed
 * LoadLocalPlayer fills the inventory. OnDisable forgets who had control, so a pooled player goes
 * through SetControl afresh. Death and respawn start here on the owner and reach the other copies
 * through PlayerIdentity's messages.
 */
namespace Verdane.Game.Player;

/// <summary>
/// The spine of a player. Every peer has a copy of every player; <see cref="SetControl"/> makes one of them the local
/// player and the rest remote. Each front-end derives its own.
/// </summary>
public partial class PlayerController : NetComponent
{
    public const float LoadLocalPlayerDelay = 0.3f;
    /// <summary>
    /// One sample is written per physics step, so the average looks back over at most 31 steps.
    /// </summary>
    private const int VelocitySamples = 31;

    public readonly WiredEvent OnMine = new();
    public readonly WiredEvent OnPlayerSetup = new();

    [Wired] internal PlayerIdentity playerIdentity;
    [Wired] internal PlayerModelsController playerModelsController;
    [Wired] internal PlayerHealth playerHealth;
    [Wired] internal InventoryController inventory;
    [Wired] internal PlayerBuffsEffectReceiver buffsEffectCollector;
    [Wired] internal PlayerNeedsController playerNeedsController;
    [Wired] internal PlayerNeedsHealthRegenController playerNeedsHealthRegenController;
    [Wired] internal StaminaController playerStaminaController;
    [Wired] internal KillReward killReward;
    [Wired] internal AggroTarget aggroTarget;
    [Wired] internal Transform movementTransformRoot;
    [Wired] internal PlayerDeathController playerDeathController;
    [Wired] internal CharacterCapsule characterController;
    [Wired] internal PlayerStatUpgradeStrategy upgradeStrategy;
    /// <summary>
    /// Has to be filled before OnCreate, which calls SetupPlayer on what is in it; SetControl later
    /// goes through the same list.
    /// </summary>
    internal List<IPlayerComponentSetupable> setupableComponents = [];
    internal List<IComponentAfterPlayerLoaded> afterPlayerLoadedCompontents = [];
    internal CustomLODWithEvents? CustomLODWithEvents;

    /// <summary>Unset until control has been given.</summary>
    internal bool? isMine;

    private readonly CircularArray<Vector3> velocityHistory = new(VelocitySamples);
    /// <summary>
    /// Kept so that OnDisable can cancel a load that has not run yet.
    /// </summary>
    private DelayedCall? loading;
    /// <summary>
    /// Unlike isMine, this outlives OnDisable, so a copy that was local and comes back as a remote
    /// one still knows to drop its local subscriptions.
    /// </summary>
    private bool prevWasMine;
    private bool subscribedToEvents;

    /// <summary>
    /// Raised when the saved equipment is carried and the default item chosen, but before the parts
    /// in afterPlayerLoadedCompontents are told.
    /// </summary>
    public event Action? OnLocalPlayerLoaded;

    public event Action? OnDominantHandChanged;

    /// <summary>The slot, the pointer now in it and the one that was; the item's instance exists by then.</summary>
    public event Action<int, int, int>? OnItemInSlotHasChanged
    {
        add => SaveFollower.SlotChanged += value;
        remove => SaveFollower.SlotChanged -= value;
    }

    /// <summary>
    /// Raised by each assignment to PlayerName, even of the same name; ResetObject and ResetPlayer
    /// do not raise it.
    /// </summary>
    public event Action? onReSeted;

    /// <summary>The use button of the hand that holds the item went down.</summary>
    public event Action<ItemBehavior>? OnItemUseStarted;

    [Synced(OnChange = nameof(AnnounceDominantHand))]
    public partial bool IsRightHandDominant { get; set; }

    [Synced(OnChange = nameof(ApplyCarSettings))]
    public partial bool IsInCar { get; set; }

    public virtual InventoryController Inventory => inventory;

    /// <summary>
    /// Worked out from the active model at each read. A reference kept elsewhere goes stale when
    /// the model or the dominant hand changes.
    /// </summary>
    public virtual HandData DominantHand => IsRightHandDominant ? ModelData.handDataRight : ModelData.handDataLeft;

    public virtual HandData OffHand => IsRightHandDominant ? ModelData.handDataLeft : ModelData.handDataRight;

    public virtual HandData TrackedDominantHand => DominantHand;

    public virtual HandData TrackedOffHand => OffHand;

    public virtual Vector3 Forward => movementTransformRoot.Forward;

    /// <summary>What a raised weapon points at.</summary>
    public virtual Vector3? AimPoint => null;

    public EffectsCollector? EffectsOnPlayer { get; private set; }

    public Vector3 LookAtPoint { get; set; }

    public bool IsMovementLock { get; set; }

    public PlayerHealth Health => playerHealth;

    public CharacterModel ModelData => playerModelsController.ActiveModel;

    public PlayerModelsController PlayerModelsController => playerModelsController;

    public PlayerNeedsController PlayerNeedsController => playerNeedsController;

    public PlayerNeedsHealthRegenController PlayerNeedsHealthRegenController => playerNeedsHealthRegenController;

    public StaminaController PlayerStaminaController => playerStaminaController;

    public KillReward KillReward => killReward;

    public AggroTarget AggroTarget => aggroTarget;

    public Transform MovementTransformRoot => movementTransformRoot;

    /// <summary>
    /// The one main camera, whichever copy is asked, so on a remote player it is not that player's
    /// view.
    /// </summary>
    public Camera Camera => CameraController.Instance.MainCamera;

    /// <summary>What each front-end's way of moving has to multiply its pace by.</summary>
    public SpeedModifiers Speed => field ??= new SpeedModifiers(upgradeStrategy);

    /// <summary>
    /// Searched for on first use and then kept; while nothing is found, each read searches again.
    /// </summary>
    public ISprintable? Sprint => field ??= GetInChildren<ISprintable>();

    public bool IsAlive => playerHealth.IsAlive;

    public bool IsFarAway => CustomLODWithEvents is { IsFarAway: true };

    /// <summary>
    /// False for a remote copy and also before control has been given; read isMine to tell the two
    /// apart.
    /// </summary>
    public bool IsMine => isMine == true;

    public string PlayerName
    {
        get;
        set
        {
            field = value;
            onReSeted?.Invoke();
        }
    } = "";

    private PlayerSaveFollower SaveFollower => field ??= new PlayerSaveFollower(this);

    /// <summary>Where whoever deals or takes a hit is: the object that hits name as a player may stay where the player arrived.</summary>
    public static Transform BodyOf(Transform unit) => unit.Object.Get<PlayerController>()?.MovementTransformRoot ?? unit;

    /// <summary>
    /// Gives this copy its role. Asking again for the role it has does nothing, but after OnDisable
    /// isMine is null, so either value runs the whole setup.
    /// </summary>
    public void SetControl(bool isMine)
    {
        if (this.isMine == isMine)
            return;

        if (isMine)
        {
            // The setter runs the callbacks for a new local player, and at that moment IsMine is
            // not yet true.
            PlayerIdentity.LocalPlayerInstance = this;
            loading = CallAfter(LoadLocalPlayerDelay, LoadLocalPlayer);
        }
        else
        {
            foreach (var item in Inventory.CachedItems)
                item.Object.SetActive(false);
        }

        // Runs before the two flags change, because it needs prevWasMine to hold the former role.
        // OnPlayerSetup and the parts come afterwards and see the new one.
        SetUpControlls(isMine);
        this.isMine = prevWasMine = isMine;
        OnPlayerSetup.Raise();
        foreach (var part in setupableComponents)
            part.AutorityChange(isMine);
    }

    /// <summary>
    /// Carries each saved item before choosing what to hold, and tells listeners last, so that they
    /// find the inventory filled.
    /// </summary>
    public void LoadLocalPlayer()
    {
        foreach (var item in PlayerSaveController.GetAllItemsInEquipmentSlots())
            Inventory.Carry(item);
        Inventory.SwapItemToDefaultType();
        OnLocalPlayerLoaded?.Invoke();
        foreach (var part in afterPlayerLoadedCompontents)
            part.AfterPlayerLoaded();
    }

    /// <summary>
    /// The item is carried first, then swapped into the dominant hand or the other one.
    /// </summary>
    public void EquipItem(ItemSaveData item, bool dominantHand)
    {
        Inventory.Carry(item);
        Inventory.SwapItem(item, dominantHand);
    }

    public HandData GetHandData(bool shouldBeDominant) => shouldBeDominant ? DominantHand : OffHand;

    public Vector3 GetAverageVelocity() => MathFunctions.GetAverageVector(velocityHistory);

    public void SetupDamageController() => playerHealth.UpdateDamageController();

    public void UseSecondaryInteractButtonForConsumableItem() => ConsumableItemController.Instance.UseConsumableItem();

    public void AddSpeedPercent(float value) => Speed.AddSpeedPercent(value);

    /// <summary>
    /// Does nothing unless a front-end overrides it. Elbowroom and
    /// HoldLocalPlayerPositionOnSceneLoad move players through this call, so without an override
    /// they have no effect.
    /// </summary>
    public virtual void MoveToPosition(Vector3 position) { }

    public virtual void RotateTo(Quaternion rotation) => movementTransformRoot.Rotation = rotation;

    public virtual void ZoomCamera() { }

    public virtual void CampfireRest(bool isResting) { }

    public virtual void SetCarSettings(bool state) { }

    public virtual void RemoveInteractionAfterReconnect() { }

    /// <summary>Uses what is in the dominant hand, but no shot comes this way: each front-end's weapons pull the trigger themselves.</summary>
    public virtual void Use(bool use)
    {
        if (IsAlive)
            Inventory.UseItem(LookAtPoint, use, true);
    }

    /// <summary>
    /// Concerns the dominant hand only, and does nothing when that hand is empty.
    /// </summary>
    public virtual void StopWeaponUsage() => Inventory.DominantHandItem?.StopUsageEffects();

    public virtual void PassOut()
    {
        // Set before the game manager takes over, so that the player is already immortal while
        // passing out is handled.
        playerHealth.IsImmortal = true;
        GameManager.Instance.LocalPlayerPassOut();
    }

    /// <summary>
    /// Hiding the model and making the player immortal go together: true turns both on, false turns
    /// both off.
    /// </summary>
    public virtual void SetPlayerToVehicle(bool state)
    {
        ModelData.Object.SetActive(!state);
        playerHealth.IsImmortal = state;
    }

    /// <summary>
    /// Handles the owner's death, as a listener to playerHealth.OnDeath once SubEvents has run. The
    /// save's death count rises here, while DiedRPCCall raises the separate one in the room's
    /// record.
    /// </summary>
    public virtual void Died(DamageInfo damage)
    {
        // ResetPlayer reads this later to tell a real death from a player who was merely brought
        // back.
        PlayerCustomPropertiesController.GetLocalProperties().IsAlive = false;
        PlayerSaveController.CurrentPlayerSave.Stats.Deaths++;
        playerIdentity.DiedRPCCall(damage);

        // Whoever leaves before the respawn comes back as it would have left them.
        playerNeedsController.SetNeedsAfterDeath();
        playerDeathController.Die(damage);
    }

    /// <summary>What every copy does when the player respawns.</summary>
    public virtual void ResetObject()
    {
        playerHealth.ResetObject();
        playerNeedsController.SetNeedsAfterDeath();
    }

    /// <summary>Brings the local player back to life.</summary>
    public virtual void ResetPlayer()
    {
        playerHealth.IsInSaveZone = false;
        // Comes back as ResetObject on every copy, this one included, which is why health and
        // needs are not reset here directly.
        playerIdentity.ResetRPCCall();
        playerStaminaController.FullyRestore();
        // Keeps the speed from before the reset, such as that of a fall, out of the next averages.
        velocityHistory.Clear();
        Inventory.UnhideItem(true);
        Inventory.UnhideItem(false);

        // A holster may have taken what was in the hand.
        Inventory.HideWeapons(false);
        // Checked only after both hands are unhidden and the holsters emptied, since either may
        // have put an item back in hand.
        if (!Inventory.IsHoldingAnything)
            Inventory.SwapItemToDefaultType();

        // Whoever fell off the island is brought back this way too, and has nothing to get up from.
        var record = PlayerCustomPropertiesController.GetLocalProperties();
        if (!record.IsAlive)
            playerIdentity.RespawnRPCCall();
        // Has to follow the check above: set earlier, it would keep the respawn message from ever
        // being sent.
        record.IsAlive = true;
    }

    /// <summary>
    /// Lets other classes raise OnItemUseStarted, which only this class can invoke. An empty hand
    /// raises nothing.
    /// </summary>
    public void StartItemUse(ItemBehavior? held)
    {
        if (held is not null)
            OnItemUseStarted?.Invoke(held);
    }

    protected override void OnCreate()
    {
        // Only reports the missing part; setup goes on regardless.
        if (!playerHealth.Exists())
            Log.Error("PlayerHealth component is not assign in PlayerController script!", this);
        // Looked up before the parts are set up, so that they can already use it in SetupPlayer.
        EffectsOnPlayer = GetInChildren<EffectsCollector>();
        foreach (var part in setupableComponents)
            part.SetupPlayer(this);
    }

    protected override void OnPhysicsStep() => velocityHistory.Write(characterController.Velocity);

    protected override void OnDisable()
    {
        // Without this, a pooled player that returns in the same role would be turned away at the
        // top of SetControl.
        isMine = null;
        loading?.Cancel();
        if (subscribedToEvents)
            UnSubEvents();
        // Runs on remote copies too, so it must bear being called without a matching subscribe,
        // and more than once. Removing a handler that is not there does nothing; overrides have to
        // keep to the same rule.
        UnSubscribeToEventsLocal();
    }

    protected override void OnDestroy()
    {
        // A newer local player may have taken the place already, and must not be cleared by the
        // old one's end.
        if (PlayerIdentity.LocalPlayerInstance == this)
            PlayerIdentity.LocalPlayerInstance = null;
    }

    /// <summary>
    /// Does the local setup, or undoes it on a copy that used to be local. OnMine is raised before
    /// health is loaded and the dominant hand set, so its listeners cannot count on either.
    /// </summary>
    protected virtual void SetUpControlls(bool isMine)
    {
        if (!isMine)
        {
            if (prevWasMine)
                UnSubscribeToEventsLocal();
            return;
        }

        CameraController.Instance.SetCamToTarget(movementTransformRoot);
        OnMine.Raise();
        SubscribeToEventsLocal();
        playerHealth.LoadFromSave();
        SetIsRightHandDominantOnLocal();
        ScreenEffectsController.Current?.SetPlayerReference(this);
    }

    /// <summary>
    /// An override has to call this one: the flag set here is what makes OnDisable unsubscribe
    /// again.
    /// </summary>
    protected virtual void SubEvents()
    {
        playerHealth.OnDeath += Died;
        Inventory.OnWeaponHit += DisableImmortality;
        Inventory.onItemSecialEvent += playerIdentity.OnItemSpecialEventRPCCall;
        subscribedToEvents = true;
    }

    protected virtual void UnSubEvents()
    {
        playerHealth.OnDeath -= Died;
        Inventory.OnWeaponHit -= DisableImmortality;
        Inventory.onItemSecialEvent -= playerIdentity.OnItemSpecialEventRPCCall;
        subscribedToEvents = false;
    }

    /// <summary>
    /// Each handler added here needs its counterpart in UnSubscribeToEventsLocal, or a pooled
    /// player would answer twice after its next spawn.
    /// </summary>
    protected virtual void SubscribeToEventsLocal()
    {
        SaveFollower.Start();
        UserGameSettings.OnUserSettingsSave += SetIsRightHandDominantOnLocal;
    }

    protected virtual void UnSubscribeToEventsLocal()
    {
        SaveFollower.Stop();
        UserGameSettings.OnUserSettingsSave -= SetIsRightHandDominantOnLocal;
    }

    /// <summary>Ends the protection of a new arrival, as the first hit that the player deals does. That of a safe area stays.</summary>
    private void DisableImmortality() => playerHealth.IsImmortal = playerHealth.IsInSaveZone;

    private void SetIsRightHandDominantOnLocal()
    {
        // The hand is a synced value that its owner sets from their own settings; other copies
        // receive it and announce the change.
        if (HasAuthority)
            IsRightHandDominant = UserGameSettings.Settings.isRightHandDominant;
    }

    private void AnnounceDominantHand() => OnDominantHandChanged?.Invoke();

    private void ApplyCarSettings() => SetCarSettings(IsInCar);
}
