namespace Verdane.Content.Scenes;

/// <summary>Makes the enemy areas in and around a place count for a kill step.</summary>
public sealed record HuntingGround(Place Place) : Staging(Site: null)
{
    internal override void Link(StagedStep staged)
    {
        var areas = Place.Anchors(AnchorKind.Enemies).Select(anchor => staged.Scene.Nearest<RandomEnemySpawner>(anchor.Position));
        foreach (var area in areas.Distinct())
            area.availableInQuestSteps.Add(staged.Step);
    }
}
