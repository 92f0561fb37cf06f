namespace Verdane.Game.Quests;

/// <summary>Shows a film when a quest ends, or already after one of its steps.</summary>
public sealed class QuestFilm : Component
{
    [Wired] internal StoryQuest quest;
    [Wired] internal Film film;
    internal StoryQuestStep? afterStep;

    private bool isOn;

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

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

    private void ShowIfMissed()
    {
        if (Character.BegunFilm == film.Name || (IsNextStepWaiting() && !Character.SeenFilms.Contains(film.Name)))
            Show();
    }

    /// <summary>Whoever left while the step's closing line was spoken has not seen the film, and finds the next step waiting.</summary>
    private bool IsNextStepWaiting() =>
        afterStep is not null && QuestsManager.Instance.ActiveSteps.ContainsValue(quest.IndexOf(afterStep) + 1)
        && QuestsManager.Instance.IsQuestInProgress(quest);

    private void Show()
    {
        if (isOn)
            return;

        isOn = true;
        Character.BegunFilm = film.Name;
        StartRoutine(ShowInFullView());
    }

    /// <summary>A quest may also end on arrival, if all its steps were done before.</summary>
    private IEnumerator<Wait> ShowInFullView()
    {
        while (LoadingScreenController.IsLoadingScreenEnabled)
            yield return Wait.Frame;
        HUDManager.Instance.ShowFilm(film, _ => NoteAsSeen());
    }

    /// <summary>Comes only once the film has ended or was skipped. Whoever loses the room in the middle sees it again.</summary>
    private void NoteAsSeen()
    {
        isOn = false;
        Character.BegunFilm = null;
        Character.SeenFilms.Add(film.Name);
        AutoSaveController.SaveSoon();
    }
}
