namespace Verdane.Content.Scenes;

/// <summary>A step that is done by opening the map.</summary>
public sealed record OpenedMap() : Staging(Site: null)
{
    internal override void Link(StagedStep staged) =>
        staged.Scene.Find<MapController>().Object.Add(new ObjectActivationQuestStepController { questStep = staged.Step });
}
