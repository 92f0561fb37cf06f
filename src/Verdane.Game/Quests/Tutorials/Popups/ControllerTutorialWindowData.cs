namespace Verdane.Game.Quests;

/// <summary>A popup tutorial as written for one kind of controller.</summary>
public sealed class ControllerTutorialWindowData : TutorialWindowData
{
    internal ControllerType controllerType;
}
