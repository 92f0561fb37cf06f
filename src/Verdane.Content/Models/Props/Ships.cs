/*
 * Builds a ship and, as a model of its own, the lights that can be shown over it. Both use the
 * same coordinates, so a change to the superstructure has to be repeated in the lights. Hull
 * outlines come from ShoreProps, which gives ships and boats one plan.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>The mainland's ships, grey and far away. They lie along Z with the waterline at the origin.</summary>
public static class Ships
{
    private static readonly Color Hull = Steel.Mix(Navy, 0.45f);

    public static readonly Model Cutter = new("Cutter", m =>
    {
        const float Waterline = 0.3f;
        // The rings run from the keel up and then inwards to close the deck. One of them lies
        // exactly at Waterline, so the red paint, chosen by the centre of a face, ends in a clean
        // line there.
        m.Loft(Hull, Deck(2.6f, 25, -2), Deck(3.7f, 27, Waterline), Deck(4.2f, 28, 1.4f), Deck(4.7f, 30, 4.2f), Deck(4.4f, 29, 4.25f))
            .PaintFaces(Red.Tone(0.4f), (centre, _) => centre.Y < Waterline);
        m.Block(6.4f, 3, 20, Hull.Tone(1.1f), 0.2f).At(0, 4.2f, -2);
        m.Block(6, 2.6f, 9, Hull.Tone(1.15f), 0.2f).At(0, 7.2f, 2.5f);
        m.Block(6.4f, 1.8f, 4, Hull.Tone(1.2f), 0.2f).Taper(0.9f, 0.8f).At(0, 9.8f, 4);
        m.Cone(1.4f, 3.6f, Hull, 8, 1).At(0, 7.2f, -6.5f);
        m.Beam(new(0, 11, 2.4f), new(0, 21, 1), 0.4f, 0.4f, Hull);
        m.Beam(new(-2.6f, 16.5f, 1.6f), new(2.6f, 16.5f, 1.6f), 0.2f, 0.2f, Hull);
        m.Beam(new(0, 18.5f, 1.4f), new(0, 18.5f, -3), 0.16f, 0.16f, Hull);
        m.Cylinder(1.5f, 1.7f, Hull, 8, 0.3f).At(0, 4.2f, 15);
        m.Limb(new(0, 5.3f, 16), new(0, 6.2f, 21.5f), 0.24f, 0.18f, Hull, 6);
        m.Mark(PropMarks.Lamp).At(0, 12.4f, 4);
    });

    /// <summary>The portholes, bridge windows and deck lamps of a <see cref="Cutter"/>, for when she stops hiding.</summary>
    public static readonly Model CutterLights = new("Cutter lights", m =>
    {
        // The cabin's side is at x 3.2, so these blocks, centred at 3.25, stand out from the wall
        // by 0.15.
        m.Block(0.2f, 0.5f, 0.5f, Lamplight).At(3.25f, 5.5f, -10.5f).Repeat(9, z: 2.1f).MirrorX();
        m.Block(0.2f, 0.6f, 0.7f, Lamplight).At(3.05f, 8.3f, -0.8f).Repeat(5, z: 1.6f).MirrorX();
        m.Block(6.5f, 0.7f, 3.4f, Lamplight).At(0, 10.6f, 4);
        m.Ball(0.35f, Lamplight, 6).At(0, 5.2f, -26).Repeat(2, z: 54).Copy().At(0, 16, 27);
        m.All.Glow();
    });

    private static Vector3[] Deck(float halfBeam, float halfLength, float y) => ShoreProps.Deck(halfBeam, halfLength, y);
}
