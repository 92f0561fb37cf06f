namespace Verdane.Game.Items;

/// <summary>Food, drink or medicine in a hand. When one piece is used up, the next from the backpack takes its place.</summary>
public sealed class EdibleItem : Component
{
    [Wired] internal ItemBehavior usableItemVR;
    [Wired] internal SoundSource consumeEmitter;
    [Wired] internal SceneObject itemModel;
    [Wired] internal ItemDestroyer itemDestroyer;
    internal InfoSliderController? usableItemInfoController;

    /// <summary>What the mouth has to touch, for those who eat by hand.</summary>
    internal Collider? eatingTrigger;

    internal ItemUseQuantityAudioDependency? pitchDependency;

    /// <summary>The delay before the next piece is ready.</summary>
    internal float spawnTime = 1;

    private int remainingUses;
    private float lastConsumeTime;
    private bool isNearMouth;
    private bool isItemConsumed;

    /// <summary>Somebody here wanted a drink from what has to be filled first.</summary>
    public static event Action? OnFoundEmpty;

    /// <summary>The piece was used up.</summary>
    public event Action<EdibleItem>? OnConsumed;

    /// <summary>A use ended, or was refused.</summary>
    public event Action<EdibleItem>? OnUsed;

    public event Action<int>? OnRemainingUsesChanged;

    public event Action? OnItemEffectApplied;

    /// <summary>The next piece is there.</summary>
    public event Action? OnItemBeingPreparedForConsumption;

    public ItemBehavior ItemBehavior => usableItemVR;

    public SoundClip? Sound => consumeEmitter.Clip;

    public Collider? EatingTrigger => eatingTrigger;

    /// <summary>Whoever holds the item, unless it is eaten straight from the backpack.</summary>
    public SceneObject? Consumer { get => field ?? usableItemVR.OwnersPlayerController.OrNull()?.Object; set; }

    public bool IsConsuming { get; private set; }

    public bool IsReadyToConsume { get; private set; }

    public bool CanBeFilled => Data.Has(ItemAttribute.Refillable);

    public bool UseByLocalOnly => Data.Has(ItemAttribute.UseByOwnerOnly);

    public float UseTime => usableItemVR.UseTime;

    public bool IsFull => RemainingUses >= GetUseQuantity();

    /// <summary>Whether it has to be filled before anything can be had from it.</summary>
    public bool IsEmpty => CanBeFilled && RemainingUses == 0;

    public bool IsMine => usableItemVR.IsOwnedLocally;

    /// <summary>An item that counts its uses keeps them in the save, where crafting may spend them too.</summary>
    public int RemainingUses
    {
        get => Data.HasUseQuantity && PlayerSaveController.HasPlayerCharacterLoaded
            ? PlayerSaveController.CurrentPlayerSave.GetUseQuantityOfUsableItem(Data.Id, Data.Rarity)
            : remainingUses;
        set
        {
            remainingUses = Scalar.Clamp(value, 0, GetUseQuantity());
            if (Data.HasUseQuantity)
                PlayerSaveController.CurrentPlayerSave.SetUseQuantityOfUsableItem(Data.Id, Data.Rarity, remainingUses);
            OnRemainingUsesChanged?.Invoke(remainingUses);
            ShowFill();
        }
    }

    /// <summary>Medicine is not spent on somebody who is well. Food may be eaten at any time.</summary>
    public bool IsNeeded => Data.Type == ItemType.Food || (Consumer is { } consumer && Effect.IsOfUse(consumer));

    /// <summary>Whether one use after another makes sense.</summary>
    public bool IsTakenInARow => !IsEmpty && Consumer is { } consumer && Effect.IsTakenInARow(consumer);

    private Item Data => usableItemVR.ItemData;

    private ConsumableItem Effect => Data.ConsumableData!;

    private bool HasUseLeft => RemainingUses >= 1 && !isItemConsumed && Consumer is not null;

    /// <summary>The whole uses that one step of a refill adds. However small the drink, it is at least one.</summary>
    public static int StepOf(float uses) => Math.Max(1, (int)uses);

    public int GetUseQuantity() => Data.UsageCountPerItem;

    public bool CanConsume() =>
        usableItemVR.IsReadyToUse && (IsMine || !UseByLocalOnly) && HasUseLeft && isNearMouth && IsNeeded;

    public void SetToMouth(bool isAtMouth)
    {
        isNearMouth = isAtMouth;
        if (!isAtMouth)
            usableItemVR.ActionType = ItemAction.Idle;
    }

    /// <summary>One use at the mouth.</summary>
    public void StartConsuming()
    {
        // An open window puts the item away without taking it out of the hand.
        if (!CanConsume() || !IsLive)
        {
            if (IsEmpty)
                OnFoundEmpty?.Invoke();
            OnUsed?.Invoke(this);
            return;
        }

        if (IsConsuming || Time.Now <= lastConsumeTime + UseTime)
            return;
        usableItemVR.ActionType = ItemAction.Use;
        IsConsuming = true;
        consumeEmitter.Pitch = pitchDependency?.GetPitch() ?? 1;
        consumeEmitter.Play();
        lastConsumeTime = Time.Now;
        StartRoutine(FinishUse());
        TakeEffect();
    }

    /// <summary>One use at once, without the mouth, the wait or the sound.</summary>
    public void Consume()
    {
        if (IsEmpty)
            OnFoundEmpty?.Invoke();
        if (!HasUseLeft)
            return;
        TakeEffect();
        if (IsUsedUp())
            UseUp(isFromBackpack: true);
    }

    /// <summary>Hides the piece and brings out the next one after a moment.</summary>
    public void Prepare()
    {
        isItemConsumed = true;
        itemModel.SetActive(false);
        if (IsLive)
            StartRoutine(Respawn());
    }

    /// <summary>Ends a piece, which may hang on the belt again by now. One that was only picked up costs the backpack nothing.</summary>
    public void ItemConsume() => UseUp(usableItemVR.IsCarried);

    protected override void OnEnable()
    {
        App.QuitRequested += FinishUseAtOnce;
        PrepareToConsume();
    }

    protected override void OnDisable()
    {
        App.QuitRequested -= FinishUseAtOnce;

        // The piece has had its effect, so putting it away in mid-bite does not save it.
        var wasEaten = IsConsuming && IsUsedUp();
        IsConsuming = false;
        if (wasEaten)
            BackpackController.Current?.CallAfter(0, RemoveEatenPiece(Data));
    }

    /// <summary>A death in PVP may have put a new character in the eater's place, who has had none of it.</summary>
    private static Action RemoveEatenPiece(Item item)
    {
        var eater = PlayerSaveController.CurrentPlayerSave;
        return () =>
        {
            if (PlayerSaveController.CurrentPlayerSave == eater)
                BackpackController.Instance.RemoveAcrossRecords(item, item.UsageToRemovePerConsume);
        };
    }

    private bool IsUsedUp() => RemainingUses == 0 && Data.Has(ItemAttribute.RemoveIfEmpty);

    private void PrepareToConsume()
    {
        IsConsuming = isItemConsumed = false;
        itemModel.SetActive(true);
        remainingUses = GetUseQuantity();
        lastConsumeTime = float.NegativeInfinity;
        IsReadyToConsume = true;
        OnItemBeingPreparedForConsumption?.Invoke();
        ShowFill();
    }

    private void TakeEffect()
    {
        OnItemEffectApplied?.Invoke();

        // The use is counted first: a poisonous piece can kill, and that puts the item away.
        RemainingUses -= Data.UsageToRemovePerConsume;
        Effect.Apply(Consumer!);
        QuestsManager.Current?.UpdateStepProgress(QuestStepType.ConsumeItem, Data.Id, 1);
    }

    private void UseUp(bool isFromBackpack)
    {
        Prepare();
        var backpack = BackpackController.Instance;
        var wasCarried = usableItemVR.IsCarried;
        if (isFromBackpack)
            backpack.RemoveAcrossRecords(Data, Data.UsageToRemovePerConsume);
        if (!backpack.HasItem(Data.Id))
        {
            usableItemVR.ItemWornOut = true;
            usableItemVR.ActionType = ItemAction.CantUse;
        }

        if (!wasCarried)
            itemDestroyer.DestroyItem();
        usableItemVR.ActionType = ItemAction.Idle;
        IsReadyToConsume = false;
        OnConsumed?.Invoke(this);
    }

    private void ShowFill() => usableItemInfoController?.AdjustData((float)RemainingUses / GetUseQuantity());

    private IEnumerator<Wait> FinishUse()
    {
        yield return Wait.Seconds(UseTime);
        EndUse();
    }

    private void FinishUseAtOnce()
    {
        if (!IsConsuming)
            return;
        StopRoutines();
        EndUse();
    }

    private void EndUse()
    {
        usableItemVR.ActionType = ItemAction.Idle;
        IsConsuming = false;
        lastConsumeTime = float.NegativeInfinity;
        consumeEmitter.Stop();
        OnUsed?.Invoke(this);
        if (IsUsedUp())
            ItemConsume();
    }

    private IEnumerator<Wait> Respawn()
    {
        yield return Wait.Seconds(spawnTime);
        if (isItemConsumed)
            PrepareToConsume();
    }
}
