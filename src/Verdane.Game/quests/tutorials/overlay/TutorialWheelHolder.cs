namespace Verdane.Game.Quests;

/// <summary>Keeps the item wheel open while a lesson points at it.</summary>
public sealed class TutorialWheelHolder : Component
{
    [Wired] internal TutorialElement wheelTutorialElement;
    [Wired] internal ClickedButtonInput openAction;

    protected override void OnFrame()
    {
        if (PlayerSaveController.HasPlayerCharacterLoaded && PlayerSaveController.IsTutorialCompleted)
            Enabled = false;
        if (wheelTutorialElement.IsStarted && !HUDManager.Instance.IsWheelOpened)
            openAction.ExternalySendValueToControl(1);
    }
}
