namespace Verdane.Game.Quests;

/// <summary>Keeps the item wheel open while a lesson points at it.</summary>
public sealed class TutorialWheelHolder : Component
{
    [Wired] internal TutorialElement wheelTutorialElement;
    [Wired] internal ClickedButtonInput openAction;

    private bool isPressing;

    protected override void OnFrame()
    {
        if (PlayerSaveController.HasPlayerCharacterLoaded && PlayerSaveController.IsTutorialCompleted)
            Enabled = false;
        // The control is let go again, or it could not open the wheel a second time.
        var wasPressing = isPressing;
        isPressing = !wasPressing && Enabled && wheelTutorialElement.IsStarted && !HUDManager.Instance.IsWheelOpened;
        if (isPressing != wasPressing)
            openAction.ExternalySendValueToControl(isPressing ? 1 : 0);
    }
}
