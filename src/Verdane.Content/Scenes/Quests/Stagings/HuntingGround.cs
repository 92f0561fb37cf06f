namespace Verdane.Content.Scenes;

/// <summary>Makes all the dead who live in a place count for a kill step, its boss among them.</summary>
public sealed record HuntingGround(Place Place) : Staging(Site: null)
{
    internal override void Link(StagedStep staged)
    {
        var grounds = Place.Anchors(AnchorKind.Enemies).Select(anchor => anchor.Position).ToHashSet();
        foreach (var area in staged.Scene.FindAll<RandomEnemySpawner>().Where(area => grounds.Contains(area.centerSpawnPoint)))
            area.availableInQuestSteps.Add(staged.Step);
    }
}
