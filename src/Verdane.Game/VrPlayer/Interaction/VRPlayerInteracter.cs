namespace Verdane.Game.VrPlayer;

/// <summary>Leaves the interact button to the menu while that is open, and on a touchpad waits for it to be pressed in.</summary>
public sealed class VRPlayerInteracter : PlayerInteracter
{
    /// <summary>How far from where the player looks a gun may point that is to use something, in degrees.</summary>
    private const float FurthestAside = 55;

    /// <summary>Who stands any further off the middle of the view, in degrees, is not seen, and not meant.</summary>
    private const float FurthestFaced = 45;

    private const float ClearlyFaced = 8;
    private const float AtFeet = 0.5f;

    [Wired] internal BoundAction touchpadInteractInputActivation;

    // What is picked up is gone before the gun hears of the button.
    private int lastUsedOn = -1;

    /// <summary>
    /// Whether the button is needed to use something. It also loads the gun in the hand, which has to be turned aside for that.
    /// </summary>
    public bool TakesButtonFromGun => (Offer is not null || lastUsedOn == Time.Frame) && !IsGunAside;

    /// <summary>Other windows stand in the world, where there is room beside them.</summary>
    protected override bool IsInputFree => MainMenuManager.Current is not { IsMenuShown: true };

    private bool IsGunAside => playerController is VRPlayerController { Inventory.DominantHandItem: FirearmBehavior } player
        && Vector3.Angle(ControllerOf(player).Forward, CameraController.Instance.MainCamera.Transform.Forward) > FurthestAside;

    public override void Interact(BoundAction context)
    {
        if (!IsInputFree || IsGunAside)
            return;
        if (DeviceDetector.CurrentController == ControllerType.WindowsMixedReality && !touchpadInteractInputActivation.IsHeld)
            return;
        if (Offer is not null)
            lastUsedOn = Time.Frame;
        base.Interact(context);
    }

    /// <summary>Standing near somebody is not enough: the player has to face them.</summary>
    protected override bool CanTake(Action offer) => offer.Target is not InteractController zone || AngleTo(zone) < FurthestFaced;

    /// <summary>Prefers the one that the player looks at when two people stand together.</summary>
    protected override bool IsMeantMore(Action offer, Action later) => base.IsMeantMore(offer, later)
        || (offer.Target is InteractController zone && later.Target is InteractController other
            && AngleTo(zone) + ClearlyFaced < AngleTo(other));

    private static Transform ControllerOf(VRPlayerController player) =>
        player.IsRightHandDominant ? player.handsController.RightHand : player.handsController.LeftHand;

    /// <summary>How far a place is off the middle of the view, in degrees.</summary>
    private static float AngleTo(InteractController zone)
    {
        if (Camera.Main is not { Transform: var eyes })
            return 0;
        var way = (zone.Transform.Position - eyes.Position).Flat;
        return way.Length() < AtFeet ? 0 : Vector3.Angle(way, eyes.Forward.Flat);
    }
}
