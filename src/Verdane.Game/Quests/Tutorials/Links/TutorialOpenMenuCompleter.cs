namespace Verdane.Game.Quests;

/// <summary>Spares the player a request to open the menu when it is open already.</summary>
public sealed class TutorialOpenMenuCompleter : Component
{
    [Wired] internal TutorialElement tutorialElement;

    protected override void OnCreate() => tutorialElement.OnTutorialElementStarted += CheckIfMenuIsOpened;

    private void CheckIfMenuIsOpened()
    {
        if (MainMenuManager.Instance.IsMenuShown)
            tutorialElement.CompleteElement();
    }
}
