namespace Verdane.Game.Application;

/// <summary>Hides its object from players while they use one kind of controller.</summary>
public sealed class DisableForSpecificController : Component
{
    internal ControllerType controller;

    protected override void OnStart()
    {
        DeviceDetector.OnControllerChange += Refresh;
        Refresh();
    }

    protected override void OnDestroy() => DeviceDetector.OnControllerChange -= Refresh;

    private void Refresh() => Object.SetActive(controller != DeviceDetector.CurrentController);
}
