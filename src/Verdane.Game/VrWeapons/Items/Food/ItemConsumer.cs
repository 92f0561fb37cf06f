namespace Verdane.Game.VrWeapons;

/// <summary>The player's mouth. What is brought to it is eaten or drunk, one use each time.</summary>
public sealed class ItemConsumer : Component, IPlayerComponentSetupable
{
    private const float ItemMaxUseTimeMultiplier = 3;

    /// <summary>The seconds that it takes at least to bring something here from wherever the hand took it.</summary>
    private const float QuickestWay = 0.4f;

    [Wired] internal InventoryController inventoryController;

    // In the order in which they came.
    private readonly List<EdibleItem> itemsToConsume = [];
    private bool isMine;
    private float currentItemConsumptionStartTime;
    private float lastItemEffectApplyTime;
    private ItemBehavior? lastTaken;
    private float takenAt;

    public EdibleItem? CurrentlyConsumed { get; private set; }

    /// <summary>Whether the current item has long shown no effect, and may give way to another.</summary>
    private bool IsOutdated => Time.Now > MathF.Max(
        currentItemConsumptionStartTime, lastItemEffectApplyTime + ItemMaxUseTimeMultiplier * (CurrentlyConsumed?.UseTime ?? 0));

    public void AutorityChange(bool hasAutority)
    {
        isMine = hasAutority;
        Object.SetActive(hasAutority);
    }

    public void PrepareSlotItem(int itemPointer) => inventoryController.GetItemByPointer(itemPointer)?.Get<EdibleItem>()?.Prepare();

    protected override void OnEnable()
    {
        inventoryController.OnUnequip += OnUnequip;
        inventoryController.OnHandsUpdated += OnHandsUpdated;
    }

    protected override void OnDisable()
    {
        inventoryController.OnUnequip -= OnUnequip;
        inventoryController.OnHandsUpdated -= OnHandsUpdated;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!isMine || FindFood(other) is not { } item || itemsToConsume.Contains(item) || (item.UseByLocalOnly && !item.IsMine)
            || IsJustPutThere(item))
        {
            return;
        }

        itemsToConsume.Add(item);
        if (CurrentlyConsumed is null)
            Consume(itemsToConsume[0]);
        else if (IsOutdated)
            Leave(CurrentlyConsumed);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (FindFood(other) is { } item)
            Leave(item);
    }

    private static EdibleItem? FindFood(Collider touched) =>
        touched.GetInParents<EdibleItem>() is { } item && item.EatingTrigger == touched ? item : null;

    /// <summary>The next of its kind takes the place of a meal that is eaten up, and nobody has asked for a bite of it yet.</summary>
    private bool IsJustPutThere(EdibleItem item) => item.ItemBehavior == lastTaken && Time.Now < takenAt + QuickestWay;

    /// <summary>Notes when the hand takes something. It also runs when the other hand has opened what this one holds.</summary>
    private void OnHandsUpdated(ItemBehavior item)
    {
        if (item != lastTaken)
            (lastTaken, takenAt) = (item, Time.Now);
    }

    private void Leave(EdibleItem item)
    {
        if (itemsToConsume.Remove(item))
            Reset(item);
        if (CurrentlyConsumed == item || CurrentlyConsumed is not { IsLive: true })
            Consume(itemsToConsume is [var next, ..] ? next : null);
    }

    private void Consume(EdibleItem? item)
    {
        if (CurrentlyConsumed != item)
        {
            currentItemConsumptionStartTime = Time.Now;
            if (CurrentlyConsumed.OrNull() is { } previous)
                Reset(previous);
        }

        CurrentlyConsumed = item;
        if (item is null)
            return;

        item.OnConsumed -= Leave;
        item.OnConsumed += Leave;
        item.OnItemEffectApplied -= NoteEffect;
        item.OnItemEffectApplied += NoteEffect;
        item.SetToMouth(true);
        item.StartConsuming();
    }

    private void Reset(EdibleItem item)
    {
        item.OnConsumed -= Leave;
        item.OnItemEffectApplied -= NoteEffect;
        item.SetToMouth(false);
    }

    private void NoteEffect() => lastItemEffectApplyTime = Time.Now;

    /// <summary>Notices what is put away at the mouth, from which no exit comes.</summary>
    private void OnUnequip()
    {
        if (CurrentlyConsumed is { } item && (!item.IsLive || item.ItemBehavior.IsBeingHidden))
            Leave(item);
    }
}
