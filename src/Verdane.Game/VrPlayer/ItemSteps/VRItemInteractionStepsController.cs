/*
 * Walks an item through its list of steps in order and sets IsReadyToUse once the last required
 * one is done. Grabbing the item starts the current step, whose OnStepCompleted event moves
 * CurrentStepIndex on and starts the next. Steps start only while the item is in a hand and this
 * peer has authority over it, and OnFrame picks up authority that comes after the grab. Dropping,
 * disabling or consuming the item goes back to the first step, as does, if set, another item of
 * the same id coming to hand.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Keeps an item from being used until its owner has prepared it by hand: turned the cap, pulled the cork or the pin.</summary>
public sealed class VRItemInteractionStepsController : Component
{
    [Wired] internal PLMGrabbable mainGrabbable;
    [Wired] internal ItemBehavior itemBehavior;
    internal List<VRItemInteractionStepData> steps = [];

    /// <summary>Whether the item has to be prepared anew once another of its kind comes to hand.</summary>
    internal bool shouldResetInstantlyIfSameItemIdAppearsInHand;

    /// <summary>Whether a prepared item that is dropped closes again.</summary>
    internal bool shouldResetCollectibleVisualsAfterInteractions = true;

    internal EdibleItem? edibleItem;

    private int lastRequiredStepIndex;
    private bool areRequiredInteractionsCompleted;
    private bool wasItemMine = true;
    private List<PLMGrabbable> allChildGrabbables = [];

    public int CurrentStepIndex { get; private set; }

    /// <summary>
    /// Needs at least one step in the list, since index 0 is read at the first grab.
    /// </summary>
    public VRItemInteractionStepData CurrentStep => steps[CurrentStepIndex];

    /// <summary>The hand that holds the item.</summary>
    public PLMHandGrabber? MasterGrabber { get; private set; }

    public Transform? TrackedMasterGrabberController => MasterGrabber?.TrackedController;

    /// <summary>
    /// An item with no NetObject above it is not shared, and counts as this player's.
    /// </summary>
    public bool IsItemMine => GetInParents<NetObject>() is not { } shared || shared.HasAuthority;

    public bool ShouldUnparentAfterCompletetion(VRItemInteractionPart part) =>
        steps.Find(step => step.ItemInteractionPart == part) is { UnparentAfterStepComplete: true };

    public void OnRequiredInteractionsCompleted() => itemBehavior.IsReadyToUse = areRequiredInteractionsCompleted = true;

    public void ResetInteractions(bool resetVisualsAfterInteractionComplete)
    {
        CurrentStepIndex = 0;
        // Has to be worked out before the flag is cleared below. Only an item whose required steps
        // are done, reset with false, keeps its look and stays ready; a half-opened one closes
        // whatever the caller passes.
        var resetsVisuals = !areRequiredInteractionsCompleted || resetVisualsAfterInteractionComplete;
        foreach (var step in steps)
            step.ItemInteractionPart.ResetInteraction(resetsVisuals);
        itemBehavior.IsReadyToUse = !resetsVisuals;
        areRequiredInteractionsCompleted = false;
        allChildGrabbables.ForEach(static part => part.Enabled = true);
    }

    protected override void OnCreate()
    {
        allChildGrabbables = Object.GetAllInChildren<PLMGrabbable>(includeInactive: true);
        allChildGrabbables.Remove(mainGrabbable);
        // Steps that are required, required and optional give 1, so the item is ready before the
        // optional one is done. If all are optional, FindLastIndex gives -1 and the step at 0
        // makes it ready.
        lastRequiredStepIndex = Math.Max(0, steps.FindLastIndex(static step => !step.IsOptional));
        itemBehavior.IsReadyToUse = false;
        mainGrabbable.HandGrabbed.Add(OnItemGrabbed);
        if (itemBehavior is CollectableBehavior collectable)
            collectable.OnDrop += OnDropped;
        edibleItem?.OnConsumed += OnConsumed;
        edibleItem?.OnItemBeingPreparedForConsumption += OnNextPiece;
    }

    protected override void OnEnable()
    {
        if (shouldResetInstantlyIfSameItemIdAppearsInHand)
            PlayerIdentity.LocalPlayerInstance?.Inventory.OnItemChange += OnItemChanged;
    }

    /// <summary>What somebody else dropped becomes this player's only a moment after it was taken.</summary>
    protected override void OnFrame()
    {
        if (mainGrabbable.IsHandGrabbed && wasItemMine != IsItemMine)
            TakeOver();
    }

    protected override void OnDisable()
    {
        ResetInteractions(true);
        MasterGrabber = null;
        PlayerIdentity.LocalPlayerInstance?.Inventory.OnItemChange -= OnItemChanged;
    }

    private void OnItemGrabbed(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        MasterGrabber = hand;
        TakeOver();
    }

    private void TakeOver()
    {
        // Remembering this ends the check in OnFrame until authority changes again. The parts of
        // somebody else's item are switched off for grabbing.
        wasItemMine = IsItemMine;
        allChildGrabbables.ForEach(part => part.Enabled = wasItemMine);
        StartCurrentStep();
    }

    private void StartCurrentStep()
    {
        // A required step that ends the list stays current once it is done, and the flag keeps a
        // new grab from asking for it again.
        if (!IsItemMine || !mainGrabbable.IsHandGrabbed || (areRequiredInteractionsCompleted && !CurrentStep.IsOptional))
            return;
        // A step that was dropped halfway is still subscribed; taking the handler off first keeps
        // one completion from counting twice.
        CurrentStep.OnStepCompleted -= OnStepCompleted;
        CurrentStep.OnStepCompleted += OnStepCompleted;
        CurrentStep.ActivateInteraction();
    }

    private void OnStepCompleted(VRItemInteractionStepData step)
    {
        step.OnStepCompleted -= OnStepCompleted;
        if (CurrentStepIndex == lastRequiredStepIndex)
            OnRequiredInteractionsCompleted();
        if (CurrentStepIndex + 1 >= steps.Count)
            return;
        CurrentStepIndex++;
        StartCurrentStep();
    }

    private void OnDropped()
    {
        ResetInteractions(shouldResetCollectibleVisualsAfterInteractions);
        MasterGrabber = null;
    }

    /// <summary>Its parts have gone with it, until the next piece is there.</summary>
    private void OnConsumed(EdibleItem item)
    {
        ResetInteractions(true);
        ShowParts(false);
    }

    private void OnNextPiece()
    {
        ShowParts(true);
        StartCurrentStep();
    }

    private void ShowParts(bool areShown) => steps.ForEach(step => step.ItemInteractionPart.Object.SetActive(areShown));

    private void OnItemChanged(ItemBehavior? item)
    {
        // Null and the item itself change nothing; it takes another instance with the same id.
        if (item is not null && item != itemBehavior && item.ItemId == itemBehavior.ItemId)
            ResetInteractions(true);
    }
}
