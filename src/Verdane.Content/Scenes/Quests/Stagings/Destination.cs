namespace Verdane.Content.Scenes;

/// <summary>A place to reach. Its zone wakes with the step, so it also notices a player who is there already.</summary>
public sealed record Destination(QuestSite Place, float Radius) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        root.Add(new ReachAreaStepController { questStep = staged.Step, localTriggerEvents = root.AddPlayerZone(Radius) });
        ShowOnlyDuring(root, staged.Step);
    }
}
