/*
 * Shoots each prop alone on a gravel floor and saves them all as one picture. Hinged props are
 * shown partly open and the others whole, and both go through Shoot, which frames a prop by its
 * bounds and removes it before the next.
 */
namespace Verdane.Gallery;

/// <summary>The props that the game places and moves, close up.</summary>
internal sealed class PropsSheet : ISheet
{
    private static readonly HingedProp[] Hinged =
    [
        Chests.Wooden, Chests.Military, Chests.Medical, Chests.Toolbox, Chests.Stash, Chests.AirDrop, Chests.Safe,
        Machines.Switchboard, Machines.Lever, Targets.PopUp,
    ];

    private static readonly Model[] Whole =
    [
        Machines.KeypadCase, Machines.Generator, Machines.Radio, CampProps.Campfire, CampProps.Workbench, Goods.WaterBarrel,
        Goods.ExplosiveDrum, Goods.Crate, Targets.Bullseye, Targets.Dummy, Targets.Nest, Furniture.Chair,
        Cars.Saloons[0], Cars.Pickup, Cars.Ambulance, Cars.Police, Aircraft.CargoPlane, Chests.Parachute,
        HalloweenProps.JackOLantern, HalloweenProps.Ghost, HalloweenProps.Cauldron,
    ];

    public string Name => "props";

    public void Draw(Studio studio)
    {
        new SceneObject("Floor").Add(new Model("Floor", m => m.Tile(400, 400, Palette.Gravel)));
        var pictures = new List<Texture>();
        foreach (var prop in Hinged)
        {
            // Three tenths of the full swing, so a lid that opens to 90 degrees stands at 27. The
            // camera still goes by the bounds of the shut prop.
            var ajar = Quaternion.FromEuler(prop.OpenAngles * 0.3f);
            pictures.Add(Shoot(studio, prop.Shut.Bounds, root => prop.AddTo(root).Transform.LocalRotation = ajar));
        }

        foreach (var model in Whole)
            pictures.Add(Shoot(studio, model.Bounds, root => Assemble(root, model)));
        studio.Save("Props", pictures, columns: 6, shrink: 3);
    }

    private static void Assemble(SceneObject root, Model model)
    {
        root.Add(model);
        // Wheels are separate models, placed on the marks in the car's model. A model without such
        // marks gets none.
        foreach (var hub in model.MarksNamed(PropMarks.Wheel))
            root.Child("Wheel", hub).Add(Cars.Wheel);
    }

    private static Texture Shoot(Studio studio, Bounds box, Action<SceneObject> build)
    {
        // Lifts a model that reaches far below its origin, but leaves up to 0.3 m under the floor:
        // a lowest point of -2 raises it by 1.7, and -0.2 by nothing.
        var root = new SceneObject("Prop").Turned(155).At(0, MathF.Max(0, -box.Min.Y - 0.3f), 0);
        build(root);
        var center = root.Transform.Position with { Y = root.Transform.Position.Y + box.Center.Y };
        // The distance grows with the diagonal of the box, so small and large props fill about the
        // same share of the picture. With a diagonal of 2 m the camera is 1.6 m up and 2.6 m back.
        var picture = studio.Shoot(center + new Vector3(0, 0.8f, -1.3f) * box.Size.Length(), center, 35);
        root.DestroyNow();
        return picture;
    }
}
