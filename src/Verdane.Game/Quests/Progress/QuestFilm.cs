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
    }

    protected override void OnDestroy()
    {
        quest.OnCompleted -= Show;
        afterStep?.OnCompleted -= Show;
    }

    private void Show() => HUDManager.Instance.ShowFilm(film);
}
