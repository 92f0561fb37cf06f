namespace Verdane.Game.Quests;

/// <summary>The title and the pages of a popup tutorial.</summary>
public class TutorialWindowData() : PopupWindowData(PopupType.TutorialMessage)
{
    internal string tutorialTitleKey = "";
    internal List<TutorialStep> tutorialSteps = [];

    public string TutorialTitle => LocalizationController.Text(tutorialTitleKey);

    public IReadOnlyList<TutorialStep> TutorialSteps => tutorialSteps;
}
