namespace Verdane.Game.Quests;

/// <summary>Tells achievement quests of kills, and shows those that are won.</summary>
public interface IQuestNotifier
{
    void DisplayQuest(StoryQuest quest);

    void SubscribeOnZombieKill(Action<ZombieHitInfo> listener);

    void UnSubscribeOnZombieKill(Action<ZombieHitInfo> listener);
}
