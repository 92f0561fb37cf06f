/*
 * Builds the generator that two steps of the quest share: this one fills its tank and the next one
 * runs it. Build wires both step controllers to the same GeneratorController and sets up a
 * highlight for each step. EngineGraph supplies the motion that shakes the casing once the
 * generator is turned on.
 */
namespace Verdane.Content.Scenes;

/// <summary>Places a generator, whose tank this step fills. The quest's next step must be to start it.</summary>
public sealed record Refuelling(Place Place) : Staging(new QuestSite(Place, AnchorKind.Generator))
{
    private static readonly MotionGraph Engine = EngineGraph();

    internal override void Build(SceneObject root, StagedStep staged)
    {
        var body = root.Child("Body");
        body.Child("Casing").Add(Machines.Generator);

        // Not on the casing, which shakes.
        root.AddSolidParts(Machines.Generator);
        root.Add(new WalkObstacle { Radius = 0.8f });
        var pouring = root.Add(new SoundSource { Clip = ItemSounds.FillBottle[0], Loop = true, Positional = 1, NearDistance = 8 });
        var generator = root.Add(new GeneratorController
        {
            animator = body.Add(new MotionPlayer(Engine)),
            pouringWaterSource = pouring,
            musicFader = root.Add(new MusicFader { musicToFade = pouring }),
            generatorMotorSource = root.Add(new SoundSource
            {
                Clip = PropSounds.ElectricHum,
                Loop = true,
                Positional = 1,
                NearDistance = 6,
                FarDistance = 30,
            }),
            fillingSpeed = 50,
        });

        var starter = FrontEnd.Current.Fittings.AddFuel(root, generator);

        // Looked up by position, so this step cannot be the quest's last: there would be no entry
        // at the next index.
        var starting = staged.Quest.QuestSteps[staged.Quest.IndexOf(staged.Step) + 1].Step;
        root.Add(new RefillQuestController { questStep = staged.Step, iFillable = generator, stepToForceRefill = starting });
        root.Add(new RunGeneratorQuestController { questStep = starting, generatorController = generator });
        Blink(root, staged.Step);
        // The fittings may return no starter, and then the whole body lights up instead.
        Blink(starter ?? body, starting);
    }

    private static MotionGraph EngineGraph()
    {
        // Moves the child that Build names Casing: up 0.012 at a quarter of the loop, down as much
        // at three quarters and back to 0 at the end, so it repeats without a jump.
        var shaking =
            MotionClip.Loop("Running", 0.12f, frame => frame.Shift("Casing", Vector3.Up * 0.012f * MathF.Sin(frame.Progress * MathF.Tau)));
        var layer = new MotionLayer("Engine");
        // This graph has no way back from Running to Off.
        layer.State("Off").To(layer.State("Running", shaking)).When(GeneratorController.TurnOnHash);
        return new MotionGraph("Generator", layer);
    }
}
