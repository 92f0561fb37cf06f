namespace Verdane.Game.Quests;

/// <summary>Shows each character a popup tutorial once, when its condition is first met.</summary>
public abstract class ConditionalTutorial<T> : BaseConditionalTutorial where T : class
{
    internal List<TutorialWithCondition> tutorialsWithConditionToShow = [];

    public void ShowTutorialOnCondition(T condition)
    {
        if (Find(condition) is not null)
            StartRoutine(Offer(condition));
    }

    /// <summary>A lesson that has waited too long stays in the guide, but is not put in the player's way.</summary>
    protected virtual bool IsOfUse(T condition) => true;

    private TutorialWithCondition? Find(T condition) => tutorialsWithConditionToShow.Find(entry => entry.Condition.Equals(condition));

    private IEnumerator<Wait> Offer(T condition)
    {
        // A step's opening line is started after the step is announced, and is heard first.
        yield return Wait.Frame;
        yield return WaitUntilTutorialCanBeShown;
        if (Find(condition) is not { } entry)
            yield break;

        var isNew = PlayerSaveController.CurrentPlayerSave.TryAddTutorialAsSeen(entry.Tutorial.Id);
        if (isNew && IsOfUse(condition) && !GlobalSettings.applicationSettings.SkipVRTutorialWindows
            && entry.Tutorial.TutorialWindowData is { } pages)
        {
            PopupWindowsManager.Instance.ShowPopup(pages);
            IsTutorialNowShown = true;
        }

        tutorialsWithConditionToShow.Remove(entry);
    }

    public sealed record TutorialWithCondition(T Condition, BaseTutorialData Tutorial);
}
