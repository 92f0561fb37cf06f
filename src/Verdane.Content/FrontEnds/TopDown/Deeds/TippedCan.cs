/*
 * Lets one target both refuel and start a generator. Using it while the tank is not full sets
 * IsTipped, and the motion graph carries the can over the cap; the generator's OnRefill clears the
 * flag, and the can goes back. The next use finds the tank full and runs the generator, which then
 * makes the target unusable.
 */
namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The can beside a generator, which tips over the tank by itself when the generator is used.</summary>
internal static class TippedCan
{
    private const string CanName = "Can";
    private const float CanScale = 1.5f;
    private const float StandAside = 1.05f;

    private static readonly BoolParameter IsTipped = new(nameof(IsTipped));

    public static void Add(SceneObject root, GeneratorController generator)
    {
        var can = AddCan(root);
        generator.OnRefill += () => can.Set(IsTipped, false);
        var target = root.AddUsable(new PointerTarget(), "Prop_Generator", Icons.Fuel, InteractionType.None);
        generator.StartedRunning += () => target.IsInteractable = false;
        target.WhenUsed(() =>
        {
            if (generator.IsFull)
                generator.RunGeneratorButton();
            else
                can.Set(IsTipped, true);
        });
    }

    private static MotionPlayer AddCan(SceneObject generator)
    {
        var cap = generator.Add(new SphereCollider { Radius = 0.3f, Center = Machines.Generator.Mark(PropMarks.Cap).Position, IsTrigger = true });

        // Side on to the camera, whichever way the generator faces.
        var stand = generator.Child("Fuel");
        // Sets a world pose without a turn, so the stand's axes are the world's, and the offset
        // worked out next holds as a local one.
        stand.Transform.Pose = new Pose(generator.Transform.Position + Vector3.Left * StandAside);
        // For an unturned generator at the origin with its cap at (0, 1, 0), this gives (0, 1, 0)
        // + (-0.75, 0.6, 0) - (-1.05, 0, 0) = (0.3, 1.6, 0).
        var overCap = generator.Transform.ToWorldPoint(cap.Center) + new Vector3(-0.75f, 0.6f, 0) - stand.Transform.Position;
        var can = stand.Child(CanName);
        ItemParts.Show(can, ToolModels.FuelCan).Scaled(CanScale);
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
        // Both clips hold a still pose, so the whole movement of the can comes from the fade
        // between them.
        standing.To(tipped).When(IsTipped).Fade(0.6f);
        tipped.To(standing).When(!IsTipped).Fade(0.6f);
        return new MotionGraph("Refuelling", layer);

        // Finds the can by its name beneath the stand that has the player, so the child must keep
        // the name CanName.
        static MotionClip Held(string name, Vector3 offset, float roll) => MotionClip.Loop(name, 1, frame =>
        {
            frame.Shift(CanName, offset);
            frame.Turn(CanName, 0, 0, roll);
        });
    }
}
