/*
 * Defines what a daily quest asks for, and lets subclasses decide when it is offered, which
 * reports count and what is placed in the world. The running count lives in DailyQuestProgress and
 * is passed in, so the template itself holds no progress.
 */
namespace Verdane.Game.Quests;

/// <summary>The template of a daily quest.</summary>
public class DailyQuest : DataAsset
{
    internal int id;
    internal DailyQuestType dailyQuestType;
    internal int progressToComplete = 1;
    internal string titleLocKey = "";

    public int Id => id;
    public DailyQuestType DailyQuestType => dailyQuestType;
    public int ProgressToComplete => progressToComplete;

    public virtual string Title => LocalizationController.Text(titleLocKey);
    /// <summary>
    /// Asked only when new quests are dealt; a saved quest is restored even if this has turned
    /// false.
    /// </summary>
    public virtual bool CanBeActivated => true;
    public virtual int NumberOfRequiredSpawnersToOccupate => 0;

    protected static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    public bool IsCompleted(int progress) => progress >= progressToComplete;

    public virtual bool CanUpdateProgression(object? additionalData) => true;

    public virtual void SpawnOneProgressObjectOnMap(NetRunner networkRunner, EnemySpawnersController enemySpawnersController)
    {
    }

    public virtual void OnProgressUpdated(int progress)
    {
    }
}
