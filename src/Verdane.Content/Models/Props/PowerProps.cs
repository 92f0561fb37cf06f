using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>The power station's switch yard, and the stores for its last repair.</summary>
public static class PowerProps
{
    /// <summary>Three lines over a pair of transformers, which stand three metres to the front and to the back.</summary>
    public static readonly Model Busbar = new("Busbar", m =>
    {
        m.Block(0.5f, 0.3f, 0.5f, Concrete, 0.04f).At(1.7f, 0, 0).MirrorX();
        m.Block(0.16f, 4.3f, 0.16f, Steel).Shade().Solid().At(1.7f, 0, 0).MirrorX();
        m.Block(3.9f, 0.2f, 0.22f, Steel).At(0, 4.2f, 0);
        m.Beam(new(1.7f, 3.5f, 0), new(1.1f, 4.2f, 0), 0.08f, 0.08f, Steel).MirrorX();
        m.Group(() =>
        {
            Insulator(m, 4).Turn(x: 180).At(0, 4.2f, 0);
            m.Tube([(new(0, 3.6f, 0), 0.03f), (new(0, 3.15f, 1.5f), 0.03f), (new(0, 2.65f, 3), 0.03f)], Copper.Tone(0.7f), 4).MirrorZ();
        }).At(-0.6f, 0, 0).Repeat(3, x: 0.6f);
    }, Finishes.Structure);

    /// <summary>Spares that never got put up.</summary>
    public static readonly Model Insulators = new("Insulators", m =>
    {
        m.Add(Goods.Pallet);
        Insulator(m, 6).At(-0.35f, 0.13f, -0.35f).Repeat(3, x: 0.35f).Repeat(2, z: 0.36f);
        Insulator(m, 6).Turn(z: 90, y: 35).At(0.4f, 0.3f, 0.42f);
        Insulator(m, 6).Turn(z: 90, y: -50).At(1.2f, 0.17f, 0.9f);
    });

    /// <summary>Four metres long, along X.</summary>
    public static readonly Model Pipes = new("Stacked pipes", m =>
    {
        m.Block(0.2f, 0.15f, 2.1f, WoodDark).At(1.3f, 0, 0).MirrorX();
        m.Block(0.1f, 0.85f, 0.1f, Iron).At(1.3f, 0, 1).MirrorX().MirrorZ();
        for (var i = 0; i < 7; i++)
        {
            var row = i < 4 ? 0 : 1;
            m.Group(() =>
            {
                m.Pipe(0.23f, 0.18f, 4, m.Pick(Teal.Mix(Steel, 0.4f), Teal.Mix(Steel, 0.6f), Rust), 9);
                m.Disc(0.2f, Black, 9).At(0, 3.9f, 0).Copy().Turn(x: 180).At(0, 4, 0);
            }).Turn(z: 90).At(2 + m.Spread(0.15f), 0.38f + row * 0.4f, (i - (row == 0 ? 1.5f : 5)) * 0.47f);
        }

        m.All.Solid();
    });

    /// <summary>A reel that rolled off, with its cable behind it.</summary>
    public static readonly Model SpiltReel = new("Spilt reel", m =>
    {
        m.Add(IndustrialProps.CableReel).At(0, -0.44f, 0).Turn(x: 84).At(0, 0.8f, 0);
        m.Tube([(new(0, 0.27f, 0), 0.05f), (new(0.8f, 0.08f, 0.05f), 0.05f), (new(1.6f, 0.05f, -0.3f), 0.05f), (new(2.1f, 0.05f, -1.1f), 0.05f),
            (new(1.7f, 0.05f, -1.9f), 0.05f), (new(0.9f, 0.05f, -1.8f), 0.05f), (new(0.8f, 0.08f, -1.1f), 0.05f), (new(1.6f, 0.12f, -0.9f), 0.05f),
            (new(2.6f, 0.05f, -1.5f), 0.05f), (new(3.2f, 0.05f, -2.6f), 0.05f)], Rubber, 5);
    });

    /// <summary>Stands on the origin, 0.15 metres for each of its skirts.</summary>
    private static Piece Insulator(MeshBuilder m, int skirts) => m.Group(() =>
    {
        m.Cylinder(0.05f, skirts * 0.15f + 0.06f, Steel, 5);
        m.Cone(0.15f, 0.1f, Rust.Tone(0.85f), 8, 0.06f).At(0, 0.04f, 0).Repeat(skirts, y: 0.15f);
    });
}
