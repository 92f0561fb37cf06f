using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>The cargo plane, flying towards +Z, with a mark for each of its four propellers.</summary>
public static class Aircraft
{
    /// <summary>Spins around Z.</summary>
    public static readonly Model Propeller = new("Propeller", m => m.Group(() =>
    {
        m.Cone(0.25f, 0.5f, Red);
        m.Box(0.24f, 0.04f, 1.3f, Gunmetal).Turn(z: 20).At(0, 0.1f, 0.75f).Around(4);
    }).Turn(x: 90));

    public static readonly Model CargoPlane = new("Cargo plane", m =>
    {
        var paint = Olive.Mix(Steel, 0.35f);
        m.Ovals([(-10, 0.3f, 0.3f, -1.2f), (-4, 1.5f, 1.5f, 0), (5.5f, 1.5f, 1.5f, 0), (7, 1.25f, 1.2f, 0.1f), (7.8f, 0.85f, 0.7f, 0.5f), (8.7f, 0.2f, 0.2f, 0.6f)], paint, 10)
            .Turn(x: 90).Shade(0.2f).PaintFaces(Navy, (centre, normal) => centre.Z is > 7 and < 7.8f && normal.Y > 0.3f).Solid();
        m.Group(() =>
        {
            m.Prism([(0, -0.6f), (0, 3), (12, 2.2f), (12, 0.7f)], 0.32f, paint, 0.1f).At(0, 1.25f, 0);
            m.Prism([(0, -9.9f), (0, -7.6f), (4.2f, -8.9f), (4.2f, -10)], 0.18f, paint, 0.06f).At(0, 1.15f, 0);
            m.Disc(0.6f, White).At(9.8f, 1.58f, 1.4f);
            m.Group(() =>
            {
                m.Lathe([(0.2f, 0), (0.55f, 1.5f), (0.55f, 3), (0.35f, 3.4f)], paint.Tone(0.8f)).Turn(x: 90);
                m.Mark(PropMarks.Propeller).At(0, 0, 3.4f);
            }).At(3.6f, 1, 0.5f).Repeat(2, x: 3.4f);
        }).MirrorX();
        m.Profile([(-6.4f, 1.2f), (-8.8f, 5), (-10, 5), (-9.9f, 1.2f)], 0.24f, paint, 0.08f).Fade(Orange);
    });
}
