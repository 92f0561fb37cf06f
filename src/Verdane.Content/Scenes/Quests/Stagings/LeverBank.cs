/*
 * Builds one lever for each point of progress the step needs, and hands the stands and the step to
 * the fittings.
 */
namespace Verdane.Content.Scenes;

/// <summary>As many levers in a row as the step counts.</summary>
public sealed record LeverBank(QuestSite Place) : Staging(Place)
{
    private const float Spacing = 1.5f;

    internal override void Build(SceneObject root, StagedStep staged)
    {
        var stands = new SceneObject[staged.Step.ProgressToComplete];
        for (var index = 0; index < stands.Length; index++)
        {
            // The row runs one way from Place: three levers stand at 0, -1.5 and -3.
            stands[index] = root.Child("Lever").At(-index * Spacing, 0, 0);
            stands[index].AddSolid(Machines.Lever.Body);
            stands[index].Add(new WalkObstacle());
        }

        FrontEnd.Current.Fittings.AddLevers(root, staged.Step, stands);
        Blink(root, staged.Step);
    }
}
