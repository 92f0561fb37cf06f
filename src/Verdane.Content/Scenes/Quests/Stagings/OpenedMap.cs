namespace Verdane.Content.Scenes;

public sealed record OpenedMap() : Staging(Site: null)
{
    internal override void Link(StagedStep staged) =>
        staged.Scene.Find<MapController>().Object.Add(new ObjectActivationQuestStepController { questStep = staged.Step });
}
