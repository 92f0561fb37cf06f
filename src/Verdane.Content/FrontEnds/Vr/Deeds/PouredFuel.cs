using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A generator that a hand fills from its can and starts with a button.</summary>
internal static class PouredFuel
{
    private const float FurthestDrop = 5;

    private static readonly Model StarterBox = new("Starter box", m => m.Block(0.15f, 0.05f, 0.13f, Palette.Gunmetal, 0.012f));

    /// <returns>What the button is on.</returns>
    public static SceneObject Add(SceneObject root, GeneratorController generator)
    {
        root.Add(new SphereCollider { Radius = 0.2f, Center = Machines.Generator.Mark(PropMarks.Cap).Position, IsTrigger = true });
        AddCan(root);

        // On top of the tank it is within reach from either side.
        var box = root.Child("Starter").At(0, 0.815f, 0);
        box.Add(StarterBox);
        var starter = box.Child("Socket").At(0, 0.05f, 0);
        PushButtons.Add(starter, Palette.Green).ButtonDown.Wire(generator.RunGeneratorButton);
        return box;
    }

    private static void AddCan(SceneObject generator)
    {
        // Before the generator, where whoever comes to fill it sees it.
        var can = generator.Child("Can").At(0.85f, 0.02f, 0.75f).OnLayer(LayerType.Item);
        ItemParts.Show(can, ToolModels.FuelCan);
        can.AddBox(ToolModels.FuelCan);
        can.AddGrabPoints(ToolModels.FuelCan, holds: Holds.Suitcase(new Vector3(-0.04f, 0.375f, 0)));
        can.Add(new Body { Mass = 2, AngularDrag = 2, PassesThrough = CollisionLayers.Creatures });
        ItemTemplates.Pours(can);

        // Nobody need go without because it was thrown into a river.
        can.Add(new PLMGrabbable()).KeepWithin(FurthestDrop);
    }
}
