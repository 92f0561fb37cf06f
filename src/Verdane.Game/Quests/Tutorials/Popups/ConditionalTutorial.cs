namespace Verdane.Game.Quests;

/// <summary>Shows each character a popup tutorial once, when its condition is first met.</summary>
public abstract class ConditionalTutorial<T> : BaseConditionalTutorial where T : class
{
    internal List<TutorialWithCondition> tutorialsWithConditionToShow = [];

    public void ShowTutorialOnCondition(T condition)
    {
        if (tutorialsWithConditionToShow.Find(entry => entry.Condition.Equals(condition)) is not { } offered)
            return;

        // The guide has it at once, also for those who leave before it can open.
        tutorialsWithConditionToShow.Remove(offered);
        if (PlayerSaveController.CurrentPlayerSave.TryAddTutorialAsSeen(offered.Tutorial.Id)
            && !GlobalSettings.applicationSettings.SkipVRTutorialWindows && offered.Tutorial.TutorialWindowData is { } pages)
        {
            StartRoutine(Open(pages));
        }
    }

    private IEnumerator<Wait> Open(TutorialWindowData pages)
    {
        // A step's opening line is started after the step is announced, and is heard first.
        yield return Wait.Frame;
        yield return WaitUntilTutorialCanBeShown;
        PopupWindowsManager.Instance.ShowPopup(pages);
        IsTutorialNowShown = true;
    }

    public sealed record TutorialWithCondition(T Condition, BaseTutorialData Tutorial);
}
