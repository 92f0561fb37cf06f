namespace Verdane.Content.Scenes;

/// <summary>As many levers in a row as the step counts.</summary>
public sealed record LeverBank(QuestSite Place) : Staging(Place)
{
    private const float Spacing = 1.5f;

    internal override void Build(SceneObject root, StagedStep staged)
    {
        var levers =
            Enumerable.Range(0, staged.Step.ProgressToComplete).Select(index => AddLever(root.Child("Lever").At(-index * Spacing, 0, 0)));
        root.Add(new TopDownLeverQuestStepController { questStep = staged.Step, leverStateControllers = [.. levers] });
        Blink(root, staged.Step);
    }

    private static TopDownLeverController AddLever(SceneObject root)
    {
        var lever = Machines.Lever;
        root.Add(lever.Body);

        // The controller turns about Z and the handle about X, hence the quarter turns.
        var pivot = root.Child("Hinge", lever.Body.Mark(PropMarks.Hinge)).Turned(90).Child("Pivot");
        pivot.Child("Handle").Turned(-90).Add(lever.Part);
        return root.Add(new TopDownLeverController
        {
            target = root.AddUsable(new PointerTarget(), "Prop_Lever", Icons.Power, InteractionType.None, height: 1.4f),
            audioEmiter = root.Add(new AudioEmiter()),
            switchClip = PropSounds.Lever,
            setClip = PropSounds.Detent,
            minMaxPitchRange = (0.95f, 1.05f),
            leverObject = pivot.Transform,
            rotationRange = (0, lever.OpenAngles.X),
        });
    }
}
