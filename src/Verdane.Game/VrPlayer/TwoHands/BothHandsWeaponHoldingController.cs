/*
 * Turns what the off hand hovers over or grabs into one shared flag. ChangeDominantHand hooks the
 * listeners to that hand only where this peer has authority; they set IsHoldingInOffhand, and its
 * change callback sets the recoil modifiers of the hands. The fields hovered and held are not
 * synced and just decide whether the preview shows. ChangeDominantHand must run whenever the off
 * hand changes, since the listeners hang on the hand itself.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Notices when the other hand helps to hold the player's weapon, which steadies both on every peer.</summary>
public sealed partial class BothHandsWeaponHoldingController : NetComponent
{
    [Wired] internal VRPlayerController playerController;
    [Wired] internal InventoryController inventoryController;
    internal List<HandRecoilController> hands = [];

    /// <summary>What is left of a shot's kick when both hands take it.</summary>
    internal float bothHandHoldingRecoilModifier = 0.3f;

    private PLMHandGrabber? offHand;
    private PLMGrabbable? hovered;
    private PLMGrabbable? held;

    [Synced(OnChange = nameof(OnIsHoldingInOffhandChanged))]
    public partial bool IsHoldingInOffhand { get; set; }

    /// <summary>Listens to the hand that is now the other one.</summary>
    public void ChangeDominantHand()
    {
        // Has to come before offHand is replaced, because the listeners are taken off the hand
        // that is still stored there.
        Unhook();
        // Done before the authority check, so that proxies go back to full recoil too.
        SetBothHandsHoldingModyfiers(false);
        if (!HasAuthority)
            return;

        IsHoldingInOffhand = false;
        offHand = playerController.OffHandGrabber;
        offHand.HoverEnter.Add(HoverEnter);
        offHand.HoverExit.Add(HoverExit);
        offHand.Grabbed.Add(SelectEnter);
        offHand.Released.Add(SelectExit);
    }

    public void SetBothHandsHoldingModyfiers(bool isHoldingBothHands)
    {
        foreach (var hand in hands)
            hand.RecoilModifier = isHoldingBothHands ? bothHandHoldingRecoilModifier : 1;
    }

    protected override void OnSpawned()
    {
        // Taking it off first keeps a second spawn from adding the handler twice.
        playerController.OnDominantHandChanged -= ChangeDominantHand;
        playerController.OnDominantHandChanged += ChangeDominantHand;
        ChangeDominantHand();
    }

    protected override void OnDisable() => Unhook();

    private bool CanInteract(PLMGrabbable grabbable) =>
        grabbable.Get<WeaponOffHandInteractable>() is { } grip && grip.ItemBehavior == inventoryController.DominantHandItem;

    private void HoverEnter(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (CanInteract(grabbable))
            hovered = grabbable;
        UpdatePreview();
    }

    private void HoverExit(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        // A hand can reach one grip before it leaves another: entering A, entering B and then
        // leaving A keeps B.
        if (hovered == grabbable)
            hovered = null;
        UpdatePreview();
    }

    private void SelectEnter(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (!CanInteract(grabbable))
            return;
        held = grabbable;
        IsHoldingInOffhand = true;
        UpdatePreview();
    }

    /// <summary>The weapon may have been put away before the hand lets go of it.</summary>
    private void SelectExit(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (held != grabbable)
            return;
        held = null;
        if (IsSpawned)
            IsHoldingInOffhand = false;
        UpdatePreview();
    }

    private void UpdatePreview()
    {
        if (offHand?.Get<OffHandPreviewController>() is not { } preview)
            return;
        // A grab leaves hovered as it is, so the preview comes back on release if the hand has not
        // left the grip.
        if (hovered is not null && held is null)
            preview.EnablePreview(hovered, inventoryController.DominantHandItem?.ItemIKController?.OffHandFingersIKHolder);
        else
            preview.DisablePreview();
    }

    private void OnIsHoldingInOffhandChanged() => SetBothHandsHoldingModyfiers(IsHoldingInOffhand);

    private void Unhook()
    {
        if (offHand is null)
            return;
        offHand.HoverEnter.Remove(HoverEnter);
        offHand.HoverExit.Remove(HoverExit);
        offHand.Grabbed.Remove(SelectEnter);
        offHand.Released.Remove(SelectExit);
        (hovered, held) = (null, null);
        // With both fields cleared this hides the preview. It still needs offHand, which is
        // therefore cleared last.
        UpdatePreview();
        offHand = null;
    }
}
