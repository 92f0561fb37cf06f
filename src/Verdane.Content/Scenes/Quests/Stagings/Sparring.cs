namespace Verdane.Content.Scenes;

/// <summary>Striking a dummy. The mark is on one, but any will do: whoever dies on the shore wakes near the camp's.</summary>
public sealed record Sparring(QuestSite Place) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged) => root.Child(PracticeTargets.Dummy);

    internal override void Link(StagedStep staged)
    {
        foreach (var dummy in staged.Scene.FindAll<TargetDummyHealth>())
        {
            dummy.Object.Add(new MeleeHitQuestController { questStep = staged.Step, hitTargetHealth = dummy, hitCooldownTime = 0.4f });
            Blink(dummy.Object, staged.Step);
        }
    }
}
