namespace Verdane.Content.Scenes;

/// <summary>
/// Has the practice zombie count as well, since it looks like all the others. It leaves with the quest: everybody has one of their own, so
/// friends would see each other fight the air.
/// </summary>
public sealed record Straggler() : Staging(Site: null)
{
    internal override void Link(StagedStep staged)
    {
        var zombie = staged.Scene.Find<TutorialEnemyStats>();
        zombie.OnDeathEvent.Wire(zombie.Object.Add(new InteractableQuestController { questStep = staged.Step }).UpdateQuestStep);
        zombie.Object.Add(new EnableDuringQuestController { storyQuest = staged.Quest });

        // Whoever comes back after a kill may stand right where this one fell.
        zombie.Object.Add(new ComponentLifecycleEvents()).OnStartEvent += () =>
        {
            if (QuestsManager.Instance.GetStepProgress(staged.Quest.Id, staged.Quest.IndexOf(staged.Step)) > 0)
                zombie.Object.Destroy();
        };
    }
}
