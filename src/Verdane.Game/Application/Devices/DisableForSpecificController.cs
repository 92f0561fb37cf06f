namespace Verdane.Game.Application;

/// <summary>Hides its object from players who use one kind of controller.</summary>
public sealed class DisableForSpecificController : Component
{
    internal ControllerType controller;

    protected override void OnStart()
    {
        if (controller == DeviceDetector.CurrentController)
            Object.SetActive(false);
    }
}
