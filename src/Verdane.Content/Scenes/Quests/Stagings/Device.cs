/*
 * Builds a machine whose target moves the step on under a HaveItemCondition for Part; the fittings
 * receive the same controller along with the part.
 */
namespace Verdane.Content.Scenes;

/// <summary>A machine that wants a part fitted.</summary>
public sealed record Device(QuestSite Place, Model Model, string NameKey, Sprite Icon, Item Part) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        var isSmall = Model.Bounds.Size.Y < 1.5f;
        // A model 1 high goes on a crate; one of exactly 1.5 counts as tall and stands on the
        // ground.
        if (isSmall)
            root.Child("Stand").AddSolid(Goods.Crate);

        // Near enough to the edge for a hand.
        var machine = root.Child("Machine").At(isSmall ? new(0, Goods.Crate.Bounds.Size.Y, 0.12f) : Vector3.Zero);
        machine.AddSolid(Model);
        root.Add(new WalkObstacle { Radius = 0.6f });
        var target = root.AddUsable(new PointerTarget(), NameKey, Icon, InteractionType.None, height: 1.6f);
        var fitting = root.Add(new TopDownInteractQuestStepController
        {
            questStep = staged.Step,
            target = target,
            progressConditions = [root.Add(new HaveItemCondition { requiredItem = Part })],
        });
        FrontEnd.Current.Fittings.AddMissingPart(machine, Model, Part, fitting);

        var sound = root.Add(new AudioEmiter());
        target.WhenUsed(() => sound.Play(PropSounds.PowerOn));
        // Comes last because Blink collects the meshes under root when it is called; any added
        // later would not light up.
        Blink(root, staged.Step);
    }
}
