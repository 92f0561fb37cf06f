/*
 * Builds static models of machinery, in callbacks that add shapes to a MeshBuilder and then place,
 * repeat or colour them through chained calls. Marks named in PropMarks are set where a moving
 * part, a missing part, a lamp or fuel belongs, so a mark has to be moved along with the geometry
 * it sits on. The hinged props pair a body with a part that is modelled around its own pivot.
 * KeypadCase reads KeypadKeys for the names and places of its marks, so the array has to stay
 * declared above it if builders run during static initialisation, which goes in textual order.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Devices that can be worked. Fronts face +Z.</summary>
public static class Machines
{
    public static readonly HingedProp Switchboard = new(
        new Model("Switchboard", m =>
        {
            m.Block(1.2f, 0.15f, 0.6f, Concrete, 0.03f);
            m.Block(1, 1.55f, 0.4f, Slate.Tone(1.35f), 0.03f).Shade().At(0, 0.15f, 0).Solid();
            m.Block(1.12f, 0.06f, 0.54f, Yellow, 0.02f).At(0, 1.7f, 0.03f);
            m.Box(0.84f, 1, 0.02f, Gunmetal).At(0, 1.08f, 0.2f);
            m.Box(0.08f, 0.16f, 0.05f, Cream, 0.01f).At(-0.28f, 1.05f, 0.22f).Repeat(5, x: 0.14f).Repeat(2, y: 0.27f);
            // The wires draw together on their way down: their tops are 0.2 apart and their feet
            // 0.1, so the first runs from x -0.2 to 0 while the last drops straight at 0.2.
            for (var i = 0; i < 3; i++)
                m.Limb(new(i * 0.2f - 0.2f, 0.97f, 0.22f), new(i * 0.1f, 0.6f, 0.22f), 0.014f, 0.014f, new[] { Red, Blue, Yellow }[i], 4);
            m.Mark(PropMarks.Hinge).At(0.46f, 1.08f, 0.26f);
            m.Mark(PropMarks.Lamp).At(0, 1.82f, 0);
        }),
        new Model("Switchboard door", m =>
        {
            m.Box(0.92f, 1.08f, 0.03f, Slate.Tone(1.5f), 0.01f);
            m.Extrude([(-0.24f, -0.16f), (0, 0.26f), (0.24f, -0.16f)], 0.04f, Yellow);
            m.Extrude([(-0.03f, 0.15f), (0.06f, 0), (0, 0), (0.03f, -0.13f), (-0.06f, 0.04f), (0, 0.04f)], 0.05f, Black);
            // Brings the door's +X edge to the origin, which is its pivot. The hinge mark of the
            // body is at x 0.46, so the shut door covers -0.46 to 0.46; a door of another width
            // needs both numbers changed.
            m.All.At(-0.46f, 0, 0);
        }),
        new Vector3(0, 120, 0));

    /// <summary>One of its fuses is missing.</summary>
    public static readonly Model FuseBox = new("Fuse box", m =>
    {
        m.Block(0.9f, 0.12f, 0.5f, Concrete, 0.03f);
        m.Block(0.86f, 1.5f, 0.34f, Orange.Tone(0.85f), 0.03f).Shade().At(0, 0.12f, 0).Solid();
        m.Box(0.72f, 0.86f, 0.02f, Gunmetal, 0.005f).At(0, 0.93f, 0.17f);
        m.Text("FUSES", 0.13f, Cream).At(0, 1.43f, 0.175f);
        m.Box(0.07f, 0.08f, 0.05f, Copper, 0.01f).At(-0.15f, 0.76f, 0.2f).Repeat(2, x: 0.3f).Repeat(3, y: 0.2f);
        // Two fuses for three rows of clips: they fill the rows at y 0.96 and 1.16, and the one at
        // 0.76 stays empty for the slot mark.
        m.Cylinder(0.03f, 0.36f, Lamplight).Glow(0.3f).Turn(z: -90).At(-0.18f, 0.96f, 0.23f).Repeat(2, y: 0.2f);
        m.Block(0.5f, 0.02f, 0.15f, Steel, 0.005f).At(0, 0.56f, 0.25f);
        m.Mark(PropMarks.Slot).Turn(z: -35).At(-0.16f, 0.76f, 0.23f);
        m.Mark(PropMarks.Tray).At(0, 0.58f, 0.26f);
    });

    public static readonly HingedProp Lever = new(
        new Model("Lever", m =>
        {
            m.Block(0.5f, 0.08f, 0.5f, Iron, 0.02f);
            m.Block(0.32f, 0.9f, 0.32f, Yellow.Tone(0.9f), 0.03f).Shade().Solid();
            m.Cylinder(0.15f, 0.2f, Gunmetal, 10).Turn(z: 90).At(0.1f, 0.9f, 0);
            m.Mark(PropMarks.Hinge).At(0, 0.9f, 0);
        }),
        new Model("Lever handle", m =>
        {
            m.Cylinder(0.022f, 0.5f, Chrome, 6);
            m.Ball(0.06f, Red).At(0, 0.52f, 0);
            // Leaning the finished handle keeps its foot on the pivot. The lean is half of the 70
            // degrees given below, a swing that would take it from -35 to 35.
            m.All.Turn(x: -35);
        }),
        new Vector3(70, 0, 0));

    /// <summary>A bulb for the lamp mark of a machine. It is white, to be tinted by state.</summary>
    public static readonly Model Indicator = new("Indicator", m => m.Ball(0.07f, White).Glow());

    /// <summary>The keys of a keypad by their signs: "0" to "9", "-" to take back a digit and "+" to enter the code.</summary>
    public static readonly (string Sign, Model Cap)[] KeypadKeys =
    [
        .. "123456789-0+".Select(sign => (sign.ToString(), new Model($"Key {sign}", m =>
        {
            m.Box(0.068f, 0.062f, 0.02f, sign == '-' ? Red : sign == '+' ? Green : Gunmetal, 0.006f);
            // The cap is 0.02 deep around its centre, so its face is at 0.01; the sign lies 0.001
            // ahead of that, or the two would share a plane.
            m.Text(sign.ToString(), 0.04f, White).At(0, 0, 0.011f);
        }))),
    ];

    /// <summary>Has a mark at the place of each key, named by its sign, and one at its display.</summary>
    public static readonly Model KeypadCase = new("Keypad case", m =>
    {
        m.Block(0.1f, 1.1f, 0.1f, Iron).Solid();
        m.Box(0.34f, 0.5f, 0.1f, Steel, 0.02f).At(0, 1.3f, 0.03f);
        m.Box(0.26f, 0.08f, 0.01f, Toxic.Tone(0.6f)).Glow(0.7f).At(0, 1.47f, 0.082f);
        m.Mark(PropMarks.Lamp).At(0, 1.47f, 0.09f);
        // The order of KeypadKeys is the layout, three keys to a row from the top down. Index 10,
        // the "0", gets 10 % 3 = 1 and 10 / 3 = 3, which is the middle of the fourth row at y
        // 1.126.
        for (var i = 0; i < KeypadKeys.Length; i++)
            m.Mark(KeypadKeys[i].Sign).At((1 - i % 3) * 0.085f, 1.36f - i / 3 * 0.078f, 0.085f);
    });

    public static readonly Model Generator = new("Generator", m =>
    {
        m.Block(0.04f, 0.8f, 0.04f, Black).At(0.6f, 0, 0.36f).MirrorX().MirrorZ();
        m.Block(1.24f, 0.04f, 0.04f, Black).At(0, 0.04f, 0.36f).Repeat(2, y: 0.74f).MirrorZ();
        // Takes in only the frame, as nothing else has been added yet; the tank and engine inside
        // it need no collision of their own.
        m.All.Solid();
        m.Block(1.05f, 0.22f, 0.62f, Red, 0.07f).At(0, 0.6f, 0);
        m.Cylinder(0.06f, 0.05f, Black).At(0.25f, 0.82f, 0);
        m.Mark(PropMarks.Cap).At(0.25f, 0.85f, 0);
        m.Block(0.5f, 0.035f, 0.5f, Steel).At(-0.25f, 0.15f, 0).Repeat(7, y: 0.06f);
        m.Cylinder(0.22f, 0.85f, Iron, 10, 0.04f).Turn(z: -90).At(-0.3f, 0.32f, 0);
        m.Box(0.4f, 0.26f, 0.05f, Yellow, 0.01f).At(0.3f, 0.42f, 0.33f);
        m.Cylinder(0.05f, 0.02f, White).Turn(x: 90).At(0.2f, 0.44f, 0.355f).Repeat(2, x: 0.18f);
        m.Tube([(new(-0.5f, 0.4f, -0.2f), 0.035f), (new(-0.68f, 0.45f, -0.2f), 0.035f), (new(-0.68f, 1, -0.2f), 0.045f)], Rust);
    });

    public static readonly Model Radio = new("Radio", m =>
    {
        m.Block(0.55f, 0.32f, 0.28f, Olive, 0.025f).Solid();
        m.Box(0.24f, 0.08f, 0.01f, Lamplight).Glow(0.8f).At(-0.1f, 0.23f, 0.142f);
        m.Cylinder(0.03f, 0.03f, Black).Turn(x: 90).At(-0.18f, 0.1f, 0.14f).Repeat(2, x: 0.14f);
        m.Box(0.15f, 0.015f, 0.01f, Black).At(0.15f, 0.07f, 0.142f).Repeat(6, y: 0.036f);
        m.Limb(new(0.2f, 0.3f, -0.08f), new(0.3f, 1.1f, -0.1f), 0.008f, 0.004f, Chrome, 4);
        m.Cylinder(0.035f, 0.02f, Black).At(-0.12f, 0.315f, 0.08f);
        // The socket's rim is at y 0.335, so the slot lies just within it, while the tray mark is
        // on the ground in front of the case.
        m.Mark(PropMarks.Slot).At(-0.12f, 0.33f, 0.08f);
        m.Mark(PropMarks.Tray).At(-0.05f, 0, 0.22f);
    });
}
