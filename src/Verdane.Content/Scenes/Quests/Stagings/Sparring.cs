namespace Verdane.Content.Scenes;

/// <summary>A dummy that the player has to strike.</summary>
public sealed record Sparring(QuestSite Place) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        var dummy = root.Child(PracticeTargets.Dummy);
        root.Add(new MeleeHitQuestController
        {
            questStep = staged.Step,
            hitTargetHealth = dummy.Require<IHealthStats>(),
            hitCooldownTime = 0.4f,
        });
        Blink(root, staged.Step);
    }
}
