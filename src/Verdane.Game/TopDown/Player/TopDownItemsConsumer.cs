/*
 * Runs one use of an edible at a time. Use input starts it, the item's events report progress or
 * the end, and StopItemConsume clears up after an end, an unequip or a timeout. The timeout is
 * checked only when use input arrives, so a stalled use stays current until then.
 */
namespace Verdane.Game.TopDown;

/// <summary>Eats or drinks what is in the dominant hand, one use after another while the use input is held and that does some good.</summary>
public sealed class TopDownItemsConsumer : Component, IPlayerComponentSetupable
{
    /// <summary>
    /// An item with a UseTime of 2 s counts as cut off once more than 6 s have passed since its
    /// last progress.
    /// </summary>
    private const float ItemMaxUseTimeMultiplier = 3;

    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal InventoryController inventoryController;

    private bool isMine;
    /// <summary>
    /// Set when a use starts and cleared by a release. While it is set, only an item with
    /// IsTakenInARow may start again.
    /// </summary>
    private bool isHeldOn;
    private float lastProgressTime;

    public EdibleItem? CurrentlyConsumed { get; private set; }

    /// <summary>A use that has shown no effect for this long has been cut off, and will never report back.</summary>
    public bool IsCurrentlyConsumedOutdated =>
        CurrentlyConsumed is { } item && Time.Now > lastProgressTime + item.UseTime * ItemMaxUseTimeMultiplier;

    public void AutorityChange(bool hasAutority) => isMine = hasAutority;

    public void StopItemConsume()
    {
        if (CurrentlyConsumed is not { } item)
            return;
        // Cleared first, so that a nested call, should the steps below cause one, returns at once.
        CurrentlyConsumed = null;
        item.OnConsumed -= OnUseEnded;
        item.OnUsed -= OnUseEnded;
        item.OnItemEffectApplied -= NoteProgress;
        item.SetToMouth(false);
    }

    protected override void OnEnable()
    {
        playerController.onUseInput += OnUseInput;
        inventoryController.OnUnequip += StopItemConsume;
    }

    protected override void OnDisable()
    {
        playerController.onUseInput -= OnUseInput;
        inventoryController.OnUnequip -= StopItemConsume;
    }

    private void OnUseInput(bool isUsing)
    {
        // Stands before the checks so that a release counts even while aiming or dead. An input of
        // true leaves the flag as it was.
        isHeldOn &= isUsing;
        if (!isUsing || !isMine || playerController.IsAiming || !playerController.IsAlive)
            return;
        if (IsCurrentlyConsumedOutdated)
            StopItemConsume();

        var item = inventoryController.DominantHandItem?.GetInParents<EdibleItem>();
        if (CurrentlyConsumed is null && item is { IsReadyToConsume: true } && (item.IsMine || !item.UseByLocalOnly)
            && (!isHeldOn || item.IsTakenInARow))
        {
            StartConsuming(item);
        }
    }

    private void StartConsuming(EdibleItem item)
    {
        CurrentlyConsumed = item;
        isHeldOn = true;
        // Restarts the clock; the time left from an earlier use could make this one look outdated
        // at once.
        NoteProgress();
        // The handlers go on before the use starts, so an end reported during StartConsuming is
        // not missed.
        item.OnConsumed += OnUseEnded;
        item.OnUsed += OnUseEnded;
        item.OnItemEffectApplied += NoteProgress;
        item.SetToMouth(true);
        item.StartConsuming();
    }

    private void OnUseEnded(EdibleItem item) => StopItemConsume();

    private void NoteProgress() => lastProgressTime = Time.Now;
}
