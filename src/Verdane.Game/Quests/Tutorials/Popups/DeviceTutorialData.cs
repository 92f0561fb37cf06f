namespace Verdane.Game.Quests;

/// <summary>A popup tutorial with pages for each kind of controller. It has none for a controller that is not listed.</summary>
public sealed class DeviceTutorialData : BaseTutorialData
{
    internal List<ControllerTutorialWindowData> tutorialWindowDataDevices = [];

    public override TutorialWindowData? TutorialWindowData =>
        tutorialWindowDataDevices.Find(data => data.controllerType == DeviceDetector.CurrentController);
}
