/*
 * Passes on the grabs and releases of one PLMGrabbable as plain events, but only those by the
 * local player's own grabbers. OnStart subscribes to the wired grabbable, and SetItemHold, which
 * turns a HandHoldType into grab settings, can move the subscription to another. plmGrabbable and
 * isListening record where the handlers are, so they sit on one grabbable at a time.
 * OnBeforeGrabbed is raised by a call to OnBeforeHandGrabbed instead, with no check of the player.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Tells the rest of the game how hands hold an item, and has them hold it as the game wants.</summary>
public sealed class PLMItemGrabbableProperties : Component, IItemGrabbableProperties
{
    [Wired] internal Body grabbableRigidbody;
    [Wired] internal PLMGrabbable plmGrabbable;
    [Wired] internal ItemBehavior itemBehavior;

    private HandHoldType handHoldType;
    private bool isListening;

    public event Action? OnHandReleased;

    public event Action<ItemBehavior>? OnHandGrabbed;

    public event Action<bool>? OnGrabbedChange;

    public event Action? OnBeforeGrabbed;

    public Body GrabbableRigidbody => grabbableRigidbody;

    public PLMGrabbable PLMGrabbable => plmGrabbable;

    /// <summary>Whether the item falls as soon as the hand opens.</summary>
    public bool IsHeldByGrip => handHoldType == HandHoldType.HoldGrip;

    public void SetItemHold(SceneObject item, HandHoldType holdType)
    {
        // An object without a grabbable leaves the remembered hold type as it was, too.
        if (item.Get<PLMGrabbable>() is not { } grabbable)
            return;

        // StayInHand and StickUntilRegrab get the same settings here; the subscription below and
        // the check in OnFrame set them apart.
        var isHeldByGrip = holdType == HandHoldType.HoldGrip;
        grabbable.GrabControl = isHeldByGrip ? PLMGrabControls.GripOnly : PLMGrabControls.GripOrTrigger;
        grabbable.OverrideGrabTrigger = !isHeldByGrip;
        grabbable.GrabTrigger = isHeldByGrip ? PLMGrabTrigger.Active : PLMGrabTrigger.ManualRelease;
        grabbable.PoseImmediately = !isHeldByGrip;
        grabbable.RequireLineOfSight = isHeldByGrip;
        if (holdType != HandHoldType.StayInHand)
            SubscribeToEvent(grabbable);
        handHoldType = holdType;
    }

    public void SetCanBeGrabbed(bool canBeGrabbed) => plmGrabbable.CanBeGrabbed = canBeGrabbed;

    public bool CanBeGrabbed() => plmGrabbable.CanBeGrabbed;

    public void LetGo()
    {
        // Releases only if the primary grabber is the local player's, so a friend's hold is left
        // alone.
        if (plmGrabbable.PrimaryGrabber is { } holder && IsLocal(holder))
            plmGrabbable.ForceRelease();
    }

    public void SubscribeToEvent() => SubscribeToEvent(plmGrabbable);

    public void SubscribeToEvent(PLMGrabbable grabbable)
    {
        // Has to come before plmGrabbable is replaced, as the handlers are taken off whatever that
        // field holds. It also keeps a repeated call from passing each event on twice.
        UnsubscribeFromEvent();
        plmGrabbable = grabbable;
        isListening = true;
        grabbable.HandReleased.Add(PassHandReleased);
        grabbable.HandGrabbed.Add(PassHandGrabbed);
        grabbable.Grabbed.Add(PassGrabbed);
        grabbable.Released.Add(PassReleased);
    }

    public void UnsubscribeFromEvent()
    {
        if (!isListening)
            return;

        isListening = false;
        plmGrabbable.HandReleased.Remove(PassHandReleased);
        plmGrabbable.HandGrabbed.Remove(PassHandGrabbed);
        plmGrabbable.Grabbed.Remove(PassGrabbed);
        plmGrabbable.Released.Remove(PassReleased);
    }

    public void OnBeforeHandGrabbed()
    {
        // Goes before the event, so that listeners find gravity already switched on for an item
        // that wakes on a grab.
        WakeUp();
        OnBeforeGrabbed?.Invoke();
    }

    /// <summary>Lets what has come to rest move again, and fall once it is let go.</summary>
    public void WakeUp()
    {
        if (itemBehavior.ShouldDisableIsKinematicOnGrab)
            itemBehavior.ItemPhysics.SetGravity(true);
    }

    protected override void OnStart() => SubscribeToEvent();

    /// <summary>What is put away leaves the hand free.</summary>
    protected override void OnDisable()
    {
        if (itemBehavior.IsOwnedLocally)
            plmGrabbable.ForceRelease();
    }

    /// <summary>An item that was put into the hand stays there until its player squeezes it for the first time.</summary>
    protected override void OnFrame()
    {
        if (handHoldType == HandHoldType.StickUntilRegrab && plmGrabbable.HandGrabbers is [{ } hand, ..]
            && hand.Inputs.GetGripHoldActive(hand.HandSide))
        {
            // This changes handHoldType as well, which ends the check above until the item is made
            // to stick again.
            SetItemHold(plmGrabbable.Object, HandHoldType.HoldGrip);
        }
    }

    /// <summary>
    /// False for every grabber while there is no local player, so nothing is passed on then.
    /// </summary>
    private static bool IsLocal(PLMGrabberBase grabber) =>
        PlayerIdentity.LocalPlayerInstance is { } local && grabber.GetInParents<PlayerController>() == local;

    private void PassHandReleased(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (IsLocal(hand))
            OnHandReleased?.Invoke();
    }

    private void PassHandGrabbed(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (IsLocal(hand))
            OnHandGrabbed?.Invoke(itemBehavior);
    }

    /// <summary>
    /// Takes the base type of grabber where the two handlers above take hands, so OnGrabbedChange
    /// can also tell of a grab by something else.
    /// </summary>
    private void PassGrabbed(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (IsLocal(grabber))
            OnGrabbedChange?.Invoke(true);
    }

    private void PassReleased(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (IsLocal(grabber))
            OnGrabbedChange?.Invoke(false);
    }
}
