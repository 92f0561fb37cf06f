namespace Verdane.Content.Scenes;

/// <summary>A nest that the player has to burn down. The step also needs a <see cref="Supply"/> of what lights it.</summary>
/// <param name="Owner">Tells those who have run out where the spare is.</param>
public sealed record NestToBurn(QuestSite Place, Islander Owner) : Staging(Place)
{
    /// <summary>How far south of the nest its pin stands, where it leaves free what is written above the nest.</summary>
    private const float MarkDistance = 1.6f;

    internal override void Build(SceneObject root, StagedStep staged) =>
        root.Add(new ZombieNestQuestStepController
        {
            questStep = staged.Step,
            enemyNestController = Nests.Add(root.Child("Nest"), isQuestNest: true),
        });

    internal override void Link(StagedStep staged)
    {
        var mark = staged.Scene.FindAll<QuestMarkerSetter>().Single(setter => setter.storyQuestSteps.Contains(staged.Step));
        mark.Transform.Position += Vector3.Back * MarkDistance;
        var glow = mark.Object.Child("Glow").Inactive();
        WorldEffects.LootGlow(glow, Theme.Gold);
        mark.Object.Add(new QuestSpareGuide
        {
            nest = staged.Scene.FindAll<ZombieNestQuestStepController>().Single(burning => burning.questStep == staged.Step).enemyNestController,
            spare = staged.Scene.FindAll<QuestItemSupply>().First(supply => supply.item == GameItems.Molotov),
            mark = mark.mapAgent,
            glow = glow,
            hint = Owner.Says($"{staged.Step.AssetName}_Spare"),
        });
    }
}
