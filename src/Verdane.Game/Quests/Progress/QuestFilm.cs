namespace Verdane.Game.Quests;

/// <summary>Shows a film when a quest ends, or already after one of its steps.</summary>
public sealed class QuestFilm : Component
{
    [Wired] internal StoryQuest quest;
    [Wired] internal Film film;
    internal StoryQuestStep? afterStep;

    protected override void OnCreate()
    {
        if (afterStep is null)
            quest.OnCompleted += Show;
        else
            afterStep.OnCompleted += Show;
        QuestsManager.Instance.OnInitialized += ShowIfMissed;
    }

    protected override void OnDestroy()
    {
        quest.OnCompleted -= Show;
        afterStep?.OnCompleted -= Show;
        QuestsManager.Current?.OnInitialized -= ShowIfMissed;
    }

    /// <summary>Whoever left while the step's closing line was spoken has not seen it, and finds the next step waiting.</summary>
    private void ShowIfMissed()
    {
        if (afterStep is not null && QuestsManager.Instance.ActiveSteps.ContainsValue(quest.IndexOf(afterStep) + 1)
            && QuestsManager.Instance.IsQuestInProgress(quest))
        {
            Show();
        }
    }

    private void Show() => StartRoutine(ShowInFullView());

    /// <summary>A quest may also end on arrival, if all its steps were done before.</summary>
    private IEnumerator<Wait> ShowInFullView()
    {
        while (LoadingScreenController.IsLoadingScreenEnabled)
            yield return Wait.Frame;
        HUDManager.Instance.ShowFilm(film);
    }
}
