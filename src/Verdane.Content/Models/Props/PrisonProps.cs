using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>How the inmates of the gaol passed their days, and how their last one went.</summary>
public static class PrisonProps
{
    /// <summary>Its ring hangs 1.2 metres ahead of the post, over +Z.</summary>
    public static readonly Model Hoop = new("Basketball hoop", m =>
    {
        m.Block(0.6f, 0.25f, 0.6f, Concrete, 0.04f);
        m.Cylinder(0.09f, 3.4f, Iron, 6).Solid();
        m.Beam(new(0, 3.35f, 0), new(0, 3.35f, 0.8f), 0.1f, 0.1f, Iron);
        m.Beam(new(0, 2.6f, 0), new(0, 3.2f, 0.75f), 0.07f, 0.07f, Iron);
        m.Block(1.8f, 1.05f, 0.07f, White, 0.02f).At(0, 2.95f, 0.82f);
        m.Block(1.8f, 0.09f, 0.09f, Red).At(0, 2.95f, 0.82f).Repeat(2, y: 0.98f);
        m.Block(0.6f, 0.05f, 0.02f, Red).At(0, 3.1f, 0.865f).Repeat(2, y: 0.42f);
        m.Torus(0.26f, 0.035f, Orange, 12, 4).At(0, 3.1f, 1.16f);
        m.Limb(new(0.24f, 3.1f, 0), new(0.13f, 2.7f, 0.02f), 0.015f, 0.01f, White, 3).Around(9).At(0, 0, 1.16f);
    }, Finishes.Structure);

    /// <summary>A weights bench, a rack and a bar to pull up on, on rubber mats that are four metres by three.</summary>
    public static readonly Model Gym = new("Outdoor gym", m =>
    {
        m.Block(1.32f, 0.04f, 1.48f, Rubber.Tone(1.7f)).At(-1.35f, 0, -0.75f).Repeat(3, x: 1.35f).Repeat(2, z: 1.5f).Mottle(0.15f);
        m.Group(() =>
        {
            m.Block(0.36f, 0.1f, 1.3f, Red.Tone(0.75f), 0.03f).At(0, 0.45f, 0.1f);
            m.Block(0.3f, 0.45f, 0.07f, Iron).At(0, 0, 0.6f).Repeat(2, z: -1);
            m.Block(0.06f, 1.05f, 0.06f, Iron).At(0.45f, 0, -0.45f).MirrorX();
            Barbell(m).At(0, 1.08f, -0.45f);
        }).Solid().At(-1.1f, 0, 0.1f);
        m.Cylinder(0.05f, 2.35f, Yellow.Tone(0.8f), 6).Solid().At(0.85f, 0, -1).MirrorX().At(0.9f, 0, 0);
        m.Cylinder(0.035f, 1.8f, Chrome, 6).Turn(z: 90).At(1.8f, 2.3f, -1);
        Barbell(m).Turn(y: 24).At(0.9f, 0.27f, 0.75f);
        m.Cylinder(0.22f, 0.06f, Gunmetal, 10).At(-0.1f, 0.04f, 1.1f).Repeat(3, y: 0.06f);
        m.Cylinder(0.16f, 0.06f, Iron, 10).Turn(x: 70).At(0.35f, 0.18f, 1.25f);
    });

    /// <summary>What was dragged out of the cells to hold the yard: beds on end, lockers and mattresses. Its front faces +Z.</summary>
    public static readonly Model Barricade = new("Barricade", m =>
    {
        BedFrame(m).Turn(x: 72).At(-1.5f, 0.15f, -0.2f).Turn(y: 8);
        BedFrame(m).Turn(x: 64, z: 4).At(1.4f, 0.15f, -0.3f).Turn(y: -7);
        m.Add(Furniture.Lockers).Turn(z: 88).At(0.6f, 0.26f, 0.55f);
        m.Block(0.95f, 0.17f, 1.9f, White.Mix(Denim, 0.3f), 0.06f).Jitter(0.03f).Turn(x: 38, y: 5).At(-0.25f, 0.85f, 0.2f);
        m.Block(0.95f, 0.17f, 1.9f, Cream.Tone(0.85f), 0.06f).Jitter(0.03f).Turn(y: 65).At(-1.5f, 0.02f, 1.35f);
        m.Add(Furniture.Chair).Turn(x: -90, y: 130).At(2.5f, 0.23f, 0.6f);
        m.Add(Goods.Tyres).At(2.5f, 0, -0.35f);
        m.Barrier(4.6f, 1.6f, 1.2f);
    }, Finishes.Structure);

    public static readonly Model Overalls = new("Overalls", m =>
    {
        m.Extrude([(-0.17f, 0.62f), (0.17f, 0.62f), (0.62f, 0.3f), (0.54f, 0.17f), (0.22f, 0.36f), (0.2f, 0), (0.34f, -0.75f), (0.16f, -0.77f),
            (0, -0.12f), (-0.14f, -0.78f), (-0.32f, -0.72f), (-0.2f, 0), (-0.24f, 0.32f), (-0.6f, 0.42f), (-0.62f, 0.57f)], 0.05f, Orange)
            .Turn(x: -90).Jitter(0.03f).At(0, 0.05f, 0);
        m.Tile(0.2f, 0.12f, White).At(0.02f, 0.095f, -0.35f);
    }, Finishes.Litter);

    private static Piece Barbell(MeshBuilder m) => m.Group(() =>
    {
        m.Cylinder(0.022f, 1.9f, Chrome, 6).At(0, -0.95f, 0);
        m.Cylinder(0.24f, 0.06f, Gunmetal, 12).At(0, 0.68f, 0).Repeat(2, y: 0.08f).Copy().Scale(1, -1, 1);
    }).Turn(z: 90);

    /// <summary>Lies with its foot at the origin and its head towards -Z.</summary>
    private static Piece BedFrame(MeshBuilder m) => m.Group(() =>
    {
        m.Block(0.06f, 0.06f, 2, Iron).At(0.45f, 0.4f, 0).MirrorX();
        m.Block(0.9f, 0.03f, 0.05f, Steel).At(0, 0.42f, -0.9f).Repeat(10, z: 0.2f);
        m.Block(0.05f, 0.85f, 0.05f, Iron).At(0.45f, 0, 1).MirrorX().MirrorZ();
        m.Block(0.9f, 0.05f, 0.05f, Iron).At(0, 0.8f, 1).MirrorZ();
    }).At(0, 0, -1);
}
