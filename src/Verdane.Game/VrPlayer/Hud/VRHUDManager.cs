namespace Verdane.Game.VrPlayer;

/// <summary>Connects the headset's HUD to the local player.</summary>
public sealed class VRHUDManager : HUDManager
{
    [Wired] internal PlayerStatusUI statsDisplay;
    [Wired] internal Transform wheels;
    [Wired] internal UiGroup hint;
    internal VRUIControlsManager? VRControlsController;

    private InteractionType offered;

    /// <summary>Where the equipment wheel stands, while one is open.</summary>
    public Transform? OpenWheel => IsWheelOpened ? wheels : null;

    private static bool HasOffer => PlayerIdentity.LocalPlayerInstance?.GetInChildren<PlayerInteracter>() is { Offer: not null };

    public override void SetInteractionType(bool enable, InteractionType interactionType)
    {
        offered = interactionType;
        if (Object.IsActiveInHierarchy)
            StartRoutine(ShowHintNextFrame(enable, interactionType));
    }

    /// <summary>What hangs over a thing or a person says the same, and where it is. Loot can wait until a fight is over.</summary>
    protected override void OnFrame()
    {
        var isSaid = NpcBadgeController.IsOverSomebody || ItemInfoViewManager.Instance.IsShowing || InteractionsUIController.Instance.IsShowing;
        var canWait = offered == InteractionType.PickUp && CloseQuarters.IsThreatened;
        hint.Alpha = HasOffer && !isSaid && !canWait ? 1 : 0;
    }

    protected override void Follow(PlayerController player) => statsDisplay.Setup(player);

    private IEnumerator<Wait> ShowHintNextFrame(bool enable, InteractionType interactionType)
    {
        yield return Wait.Frame;
        VRControlsController?.SetInteractionUIText(enable, interactionType);
    }
}
