namespace Verdane.Game.Quests;

/// <summary>Closes the in-game menu when a lesson points at something behind it.</summary>
public sealed class TutorialMenuDisabler : Component
{
    internal List<TutorialElement> tutorialElements = [];

    protected override void OnCreate()
    {
        foreach (var element in tutorialElements)
            element.OnTutorialElementStarted += CloseMenuOnStart;
    }

    private void CloseMenuOnStart()
    {
        if (MainMenuManager.Instance.IsMenuShown)
            MainMenuManager.Instance.CloseWindow();
    }
}
