namespace Verdane.Game.Quests;

/// <summary>Prepares spawner areas for one kind of quest step.</summary>
public abstract class GenericQuestOnMapController : Component
{
    public abstract GenericQuestOnMapType GenericQuestType { get; }

    public virtual void Init()
    {
    }

    public abstract void ActivateQuestStep(StoryQuestStep storyQuestStep, List<RandomEnemySpawner> randomEnemySpawners);

    public abstract void Deactivate();
}
