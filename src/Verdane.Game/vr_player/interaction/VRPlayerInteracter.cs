namespace Verdane.Game.VrPlayer;

/// <summary>Leaves the interact button to the menu while that is open, and on a touchpad waits for it to be pressed in.</summary>
public sealed class VRPlayerInteracter : PlayerInteracter
{
    [Wired] internal BoundAction touchpadInteractInputActivation;

    public override void AutorityChange(bool hasAutority)
    {
        base.AutorityChange(hasAutority);
        if (hasAutority)
            touchpadInteractInputActivation.Enable();
    }

    public override void Interact(BoundAction context)
    {
        if (MainMenuManager.Current is { IsMenuShown: true })
            return;
        if (DeviceDetector.CurrentController == ControllerType.WindowsMixedReality && !touchpadInteractInputActivation.IsHeld)
            return;
        base.Interact(context);
    }
}
