namespace Verdane.Content.Scenes;

/// <summary>Places a generator, whose tank this step fills. The quest's next step must be to start it.</summary>
public sealed record Refuelling(Place Place) : Staging(new QuestSite(Place, AnchorKind.Generator))
{
    private const string CanName = "Can";
    private const float CanScale = 1.5f;
    private const float StandAside = 1.05f;

    private static readonly BoolParameter IsTipped = new(nameof(IsTipped));
    private static readonly MotionGraph Engine = EngineGraph();

    internal override void Build(SceneObject root, StagedStep staged)
    {
        var body = root.Child("Body");
        body.Child("Casing").Add(Machines.Generator);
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

        var can = AddCan(root);
        generator.OnRefill += () => can.Set(IsTipped, false);
        root.AddUsable(new PointerTarget(), "Prop_Generator", Icons.Fuel, InteractionType.None).OnInteractEvent += isPressed =>
        {
            if (isPressed && generator.IsFull)
                generator.RunGeneratorButton();
            else if (isPressed)
                can.Set(IsTipped, true);
        };

        var starting = staged.Quest.QuestSteps[staged.Quest.IndexOf(staged.Step) + 1].Step;
        root.Add(new RefillQuestController { questStep = staged.Step, iFillable = generator, stepToForceRefill = starting });
        root.Add(new RunGeneratorQuestController { questStep = starting, generatorController = generator });
        Blink(root, staged.Step);
    }

    /// <summary>The can beside the generator, which pours into the tank while it is held over it.</summary>
    private static MotionPlayer AddCan(SceneObject generator)
    {
        var cap = generator.Add(new SphereCollider { Radius = 0.3f, Center = new(0.25f, 0.85f, 0), IsTrigger = true });

        // Side on to the camera, whichever way the generator faces.
        var stand = generator.Child("Fuel");
        stand.Transform.Pose = new Pose(generator.Transform.Position + Vector3.Left * StandAside);
        var overCap = generator.Transform.ToWorldPoint(cap.Center) + new Vector3(-0.75f, 0.6f, 0) - stand.Transform.Position;
        var can = stand.Child(CanName);
        ItemParts.Show(can, ToolModels.FuelCan).Scaled(FrontEnd.Current.Fittings.Enlarged(CanScale));
        can.Add(new Body { IsKinematic = true, HasGravity = false });
        can.AddTrigger(radius: 0.7f);
        ItemTemplates.Pours(can);
        return stand.Add(new MotionPlayer(TippingGraph(overCap)));
    }

    private static MotionGraph TippingGraph(Vector3 overCap)
    {
        var layer = new MotionLayer("Can");
        var standing = layer.State("Standing", Held("Standing", Vector3.Zero, roll: 0));
        var tipped = layer.State("Tipped", Held("Tipped", overCap, roll: -80));
        standing.To(tipped).When(IsTipped).Fade(0.6f);
        tipped.To(standing).When(!IsTipped).Fade(0.6f);
        return new MotionGraph("Refuelling", layer);

        static MotionClip Held(string name, Vector3 offset, float roll) => MotionClip.Loop(name, 1, frame =>
        {
            frame.Shift(CanName, offset);
            frame.Turn(CanName, 0, 0, roll);
        });
    }

    private static MotionGraph EngineGraph()
    {
        var shaking =
            MotionClip.Loop("Running", 0.12f, frame => frame.Shift("Casing", Vector3.Up * 0.012f * MathF.Sin(frame.Progress * MathF.Tau)));
        var layer = new MotionLayer("Engine");
        layer.State("Off").To(layer.State("Running", shaking)).When(GeneratorController.TurnOnHash);
        return new MotionGraph("Generator", layer);
    }
}
