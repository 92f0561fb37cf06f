/*
 * Each press or release of the interact input goes through OnInteract, which ends the current
 * refill and, on a press, starts another. The trigger events supply the player whose inventory is
 * searched for a canteen, and leaving the trigger ends the refill too. Two routines then run side
 * by side, one adding uses and one playing sounds, while itemToRefill marks that a refill is under
 * way.
 */
namespace Verdane.Game.TopDown;

/// <summary>Refills the local player's canteen for as long as the interact input is held.</summary>
public sealed class TopDownWaterBarrelController : PointerTarget, IEdibleFiller
{
    [Wired] internal AudioEmiter fillAudioEmiter;
    [Wired] internal RandomSoundPlayer fillSoundsPlayer;
    [Wired] internal LocalPlayerTriggerEvents triggerEvents;
    internal float percentageToRefillInStep = 0.2f;
    internal float refillStepInSeconds = 1;
    internal float secondsBetweenFillSounds = 1.5f;

    private List<FillItemQuestController> quests = [];
    private PlayerController? playerInRange;
    private EdibleItem? itemToRefill;

    public event Action<EdibleItem>? OnFill;

    public override void OnInteract(bool isInteracting)
    {
        // Runs on a press too, so that a second press cannot leave two pairs of routines working
        // on the same canteen.
        StopRefilling();
        if (isInteracting)
            StartRefilling();
        base.OnInteract(isInteracting);
    }

    protected override void OnCreate()
    {
        triggerEvents.onTriggerEnter += OnPlayerEnter;
        triggerEvents.onTriggerExit += OnPlayerExit;
    }

    protected override void OnStart() => quests = Object.GetAll<FillItemQuestController>();

    protected override void OnFrame()
    {
        // The release that ends a refill still has to arrive.
        if (itemToRefill is null)
            IsInteractable = FindCanteen(PlayerIdentity.LocalPlayerInstance) is not { IsFull: true } || IsAwaited();
    }

    private static EdibleItem? FindCanteen(PlayerController? player)
    {
        if (player is null)
            return null;

        foreach (var item in player.Inventory.CachedItems)
        {
            if (item.Get<EdibleItem>() is { CanBeFilled: true, IsMine: true } canteen)
                return canteen;
        }

        return null;
    }

    /// <summary>Whether a quest asks for a filled canteen. Whoever is asked may come with a full one.</summary>
    private bool IsAwaited()
    {
        foreach (var quest in quests)
        {
            if (quest.IsAwaited)
                return true;
        }

        return false;
    }

    private void OnPlayerEnter(Collider collider) => playerInRange = collider.GetInParents<PlayerController>();

    private void OnPlayerExit(Collider collider)
    {
        // Must come before playerInRange is cleared, as StopRefilling asks that player's inventory
        // whether the canteen is equipped.
        StopRefilling();
        playerInRange = null;
    }

    private void StartRefilling()
    {
        itemToRefill = FindCanteen(playerInRange);
        if (itemToRefill is null)
            return;
        itemToRefill.Object.SetActive(true);
        // Raised before the check for a full canteen, so one that is already full is still
        // reported once, with no routine started.
        OnFill?.Invoke(itemToRefill);
        if (itemToRefill.IsFull)
            return;
        StartRoutine(PlayFillSounds(itemToRefill));
        StartRoutine(Refill(itemToRefill));
    }

    private void StopRefilling()
    {
        StopRoutines();
        // A canteen shown for the refill is hidden again, but an equipped one stays visible. With
        // no player in range the test against true also hides it.
        if (itemToRefill.Exists() && playerInRange?.Inventory.IsItemEquipped(itemToRefill.ItemBehavior) != true)
            itemToRefill.Object.SetActive(false);
        itemToRefill = null;
    }

    private IEnumerator<Wait> Refill(EdibleItem item)
    {
        while (item is { IsLive: true, IsFull: false })
        {
            // With a use quantity of 10, StepOf is given 10 * 0.2 = 2 at each step.
            item.RemainingUses += EdibleItem.StepOf(item.GetUseQuantity() * percentageToRefillInStep);
            OnFill?.Invoke(item);
            yield return Wait.Seconds(refillStepInSeconds);
        }
    }

    private IEnumerator<Wait> PlayFillSounds(EdibleItem item)
    {
        while (item is { IsLive: true, IsFull: false })
        {
            fillAudioEmiter.Transform.Position = item.Transform.Position;
            fillSoundsPlayer.PlayRandomSound();
            yield return Wait.Seconds(secondsBetweenFillSounds);
        }
    }
}
