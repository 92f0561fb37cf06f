/*
 * Turns a button press into the start of a reload, provided that the press comes from the hand
 * that holds this player's gun. The handler is attached once in OnCreate, while OnEnable and
 * OnDisable switch both inputs along with the component.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.VrWeapons;

/// <summary>The button of the hand on a weapon that begins to load it.</summary>
public sealed class PLMMagazineOnButtonChanger : Component
{
    [Wired] internal InputHandSideDependency reloadInput;

    /// <summary>On controllers with a touchpad, its half that must be touched as well.</summary>
    [Wired] internal InputHandSideDependency touchpadReloadInputActivation;
    [Wired] internal WeaponReloadController weaponReloadController;
    [Wired] internal ItemBehavior itemBehavior;
    [Wired] internal PLMGunBase gunBase;

    public event Action? OnReloadButtonPressed;

    /// <summary>
    /// Looks at the first grabber alone, so a second hand on the gun does not count, and a gun that
    /// nobody holds gives false.
    /// </summary>
    public bool IsGrabbedInCorrectHand(PLMHandSide side) => gunBase.Grabbable.HandGrabbers is [{ } hand, ..] && hand.HandSide == side;

    protected override void OnCreate() => reloadInput.InputPerfomed += OnPressed;

    protected override void OnEnable() => Listen(true);

    protected override void OnDisable() => Listen(false);

    private void Listen(bool listens)
    {
        reloadInput.AssignInputEvents(listens);
        touchpadReloadInputActivation.AssignInputEvents(listens);
    }

    private void OnPressed(PLMHandSide side)
    {
        if (!itemBehavior.IsOwnedLocally || !IsGrabbedInCorrectHand(side))
            return;
        // The player's interacter can claim the same button, and then the gun leaves it alone.
        if (itemBehavior.OwnersPlayerController?.GetInChildren<VRPlayerInteracter>() is { TakesButtonFromGun: true })
            return;
        // These two controller types need the touchpad half held on the same hand. Others pass
        // straight through.
        if (DeviceDetector.CurrentController is ControllerType.ViveWand or ControllerType.WindowsMixedReality
            && !touchpadReloadInputActivation.IsHeld(side))
        {
            return;
        }

        weaponReloadController.StartReloadProces(wasButtonPressed: true);
        // Raised only for a press that passed the checks above, after the reload was asked for.
        OnReloadButtonPressed?.Invoke();
    }
}
