namespace Verdane.Game.VrPlayer;

/// <summary>Connects the headset's HUD to the local player.</summary>
public sealed class VRHUDManager : HUDManager
{
    [Wired] internal PlayerStatusUI statsDisplay;
    [Wired] internal Transform wheels;
    [Wired] internal UiGroup hint;
    [Wired] internal VRCrosshairController crosshair;
    internal VRUIControlsManager? VRControlsController;

    private InteractionType offered;

    /// <summary>Where the equipment wheel stands, while one is open.</summary>
    public Transform? OpenWheel => IsWheelOpened ? wheels : null;

    /// <summary>Whether a crosshair shows where the gun in the player's hand points.</summary>
    public bool IsAimShown => crosshair.IsNoticed;

    public override void SetInteractionType(bool enable, InteractionType interactionType)
    {
        offered = interactionType;
        if (Object.IsActiveInHierarchy)
            StartRoutine(ShowHintNextFrame(enable, interactionType));
    }

    public override void ShowDebuff(bool isShown)
    {
        if (isShown)
            statsDisplay.ShowDebuffEffect();
        else
            statsDisplay.ResetHpBarColor();
    }

    /// <summary>What hangs over a thing or a person says the same, and where it is. Loot can wait until a fight is over.</summary>
    protected override void OnFrame()
    {
        var player = PlayerIdentity.LocalPlayerInstance?.GetInChildren<PlayerInteracter>();
        var isSaid = (NpcBadgeController.IsOverSomebody && player is { IsOfferedLoot: false })
            || ItemInfoViewManager.Instance.IsShowing || InteractionsUIController.Instance.IsShowing;
        var canWait = offered == InteractionType.PickUp && CloseQuarters.IsThreatened;
        hint.Alpha = player is { Offer: not null } && !isSaid && !canWait ? 1 : 0;
    }

    protected override void Follow(PlayerController player) => statsDisplay.Setup(player);

    private IEnumerator<Wait> ShowHintNextFrame(bool enable, InteractionType interactionType)
    {
        yield return Wait.Frame;
        VRControlsController?.SetInteractionUIText(enable, interactionType);
    }
}
