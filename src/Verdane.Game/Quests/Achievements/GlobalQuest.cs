namespace Verdane.Game.Quests;

/// <summary>A quest that completes from the character's statistics, without ever being the active one.</summary>
public abstract class GlobalQuest : StoryQuest
{
    protected IQuestNotifier? Handler { get; private set; }

    public void SetupQuest(IQuestNotifier handler)
    {
        if (IsCompleted)
            return;

        Handler = handler;
        Subscribe(handler);
    }

    public override void CompleteQuest(bool collectRewards)
    {
        Unsubscribe();
        base.CompleteQuest(collectRewards);
        Handler?.DisplayQuest(this);
    }

    protected abstract void Subscribe(IQuestNotifier handler);

    protected abstract void Unsubscribe();
}
