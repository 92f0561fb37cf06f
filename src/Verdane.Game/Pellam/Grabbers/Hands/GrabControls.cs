namespace Verdane.Game.Pellam;

/// <summary>Tells from the grip and the trigger when a hand takes a thing, and how long it keeps it.</summary>
internal sealed class GrabControls(PLMHandGrabber hand)
{
    private PLMGrabControls used;
    private PLMGrabControls wanted;

    public bool IsGripGrabActivated { get; private set; }

    public bool IsTriggerGrabActivated { get; private set; }

    public bool IsGripGrabActive { get; private set; }

    public bool IsTriggerGrabActive { get; private set; }

    private PLMGrabTrigger Trigger =>
        hand.GrabbedTarget is { OverrideGrabTrigger: true } held ? held.GrabTrigger : hand.GrabTrigger;

    private bool TriggerAlsoGrabs => hand.Inputs.CanTriggerGrab;

    /// <summary>What a hand must squeeze to take a thing from where it is.</summary>
    public static PLMGrabControls For(PLMGrabbable grabbable) =>
        grabbable.Socket is { GrabDetectionType: PLMGrabDetection.Grabbable } socket ? socket.GrabControl : grabbable.GrabControl;

    public static bool NeedsTrigger(PLMGrabbable grabbable) => For(grabbable) == PLMGrabControls.TriggerOnly;

    public void Read()
    {
        var inputs = hand.Inputs;
        var trigger = inputs.GetTriggerGrabState(hand.HandSide);
        (IsTriggerGrabActivated, IsTriggerGrabActive) = (trigger.JustActivated, trigger.Active);
        IsGripGrabActivated = inputs.GetGrabActivated(hand.HandSide);
        IsGripGrabActive = inputs.GetGripHoldActive(hand.HandSide);
    }

    public bool IsActivated(PLMGrabControls control) => control switch
    {
        PLMGrabControls.GripOnly => IsGripGrabActivated,
        PLMGrabControls.TriggerOnly => IsTriggerGrabActivated,
        _ => IsGripGrabActivated || (IsTriggerGrabActivated && TriggerAlsoGrabs),
    };

    public void Take(PLMGrabbable grabbable)
    {
        wanted = grabbable.GrabControl;
        hand.GrabToggleActive |= Trigger == PLMGrabTrigger.Toggle;
    }

    public void Use(PLMGrabControls control) => used = control;

    public void Forget()
    {
        used = wanted = PLMGrabControls.GripOrTrigger;
        hand.GrabToggleActive = false;
    }

    /// <summary>
    /// A thing may be taken by one control and held by another. The hand changes over once the player squeezes the one and not the other.
    /// </summary>
    public void CheckSwap()
    {
        if (used == wanted)
            return;

        var toggled = hand.GrabToggleActive;
        var changesOver = wanted switch
        {
            PLMGrabControls.GripOnly => IsGripGrabActive && !IsTriggerGrabActive,
            PLMGrabControls.TriggerOnly => IsTriggerGrabActive && !IsGripGrabActive,
            _ when used == PLMGrabControls.GripOnly => (IsTriggerGrabActive || toggled) && !IsGripGrabActive,
            _ => (IsGripGrabActive || toggled) && !IsTriggerGrabActive,
        };
        if (changesOver)
            used = wanted;
    }

    /// <summary>Ends a toggled grab when its control is used again, and does not let the same squeeze take something else.</summary>
    public void CheckUntoggle()
    {
        if (!hand.GrabToggleActive || used != wanted)
            return;

        var isUsedAgain = hand.IsLineGrab && used == PLMGrabControls.GripOrTrigger
            ? IsGripGrabActivated && !IsTriggerGrabActive
            : IsActivated(used);
        if (isUsedAgain)
            hand.GrabToggleActive = IsGripGrabActivated = IsTriggerGrabActivated = false;
    }

    public bool IsHeld() => !hand.CanRelease || Trigger switch
    {
        PLMGrabTrigger.ManualRelease => true,
        PLMGrabTrigger.Toggle => hand.GrabToggleActive,
        _ when hand.GrabToggleActive => true,
        _ when hand.IsLineGrab => IsGripGrabActive || IsTriggerGrabActive,
        _ => used switch
        {
            PLMGrabControls.GripOnly => IsGripGrabActive,
            PLMGrabControls.TriggerOnly => IsTriggerGrabActive,
            _ => IsGripGrabActive || (IsTriggerGrabActive && TriggerAlsoGrabs),
        },
    };
}
