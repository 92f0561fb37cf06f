namespace Verdane.Content.Scenes;

/// <summary>A nest that the player has to burn down.</summary>
public sealed record NestToBurn(QuestSite Place) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged) =>
        root.Add(new ZombieNestQuestStepController
        {
            questStep = staged.Step,
            enemyNestController = Nests.Add(root.Child("Nest"), isQuestNest: true),
        });
}
