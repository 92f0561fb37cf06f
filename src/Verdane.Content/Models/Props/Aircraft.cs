/*
 * Builds two aircraft, a wrecked helicopter and a cargo plane, out of hulls, beams and flat
 * outlines. Hulls are drawn up the Y axis and then laid along Z by a quarter turn about X, so
 * colouring that tests Z has to come after the turn. The plane's wing, tailplane and engines are
 * built for one side and mirrored.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Aircraft, with their noses towards +Z.</summary>
public static class Aircraft
{
    public static readonly Model DownedHelicopter = new("Downed helicopter", m =>
    {
        m.Ovals([(-7, 0.15f, 0.2f, -0.6f), (-2.4f, 0.4f, 0.45f, -0.4f), (-1.2f, 1.1f, 1.1f, 0), (1.2f, 1.15f, 1.1f, 0),
            (2.3f, 0.8f, 0.7f, 0.3f), (2.9f, 0.3f, 0.3f, 0.5f)], Olive)
            .Turn(x: 90).Shade().Mottle().PaintFaces(Navy.Tone(1.4f), (centre, _) => centre is { Z: > 1.2f and < 2.3f, Y: > -0.2f });
        m.Block(2.2f, 1.1f, 1.3f, Black, 0.08f).At(0, -0.55f, 0);
        m.Block(0.9f, 0.5f, 2, Olive.Tone(0.8f), 0.15f).At(0, 0.9f, -0.3f);
        m.Profile([(-6.3f, 0.6f), (-7.2f, 2.1f), (-7.7f, 2.1f), (-7.1f, 0.4f)], 0.12f, Olive).Fade(Orange);
        m.Limb(new(1, -1.2f, -1.4f), new(1, -1.2f, 1.9f), 0.06f, 0.06f, Gunmetal).MirrorX();
        // Blades end alternately at 1.3 and 0.4 high and shorten from 4.6 to 2.5, so no two match.
        for (var i = 0; i < 4; i++)
            m.Beam(new(0, 1.6f, 0), new(0, 1.3f - i % 2 * 0.9f, 4.6f - i * 0.7f), 0.32f, 0.05f, Gunmetal).Turn(y: i * 90 + 35);
        // Tilts only what has been added so far. The barriers and the flame mark follow it, so
        // they stay upright and are placed in ground coordinates.
        m.All.Turn(x: -4, z: 18).At(0, 0.95f, 0);
        m.Barrier(2.3f, 2, 5);
        m.Barrier(0.7f, 1.8f, 5).At(0, 0, -5);
        m.Mark(PropMarks.Flame).At(-0.3f, 2.2f, -0.9f);
    }, Finishes.Structure);

    public static readonly Model CargoPlane = new("Cargo plane", m =>
    {
        var paint = Olive.Mix(Steel, 0.35f);
        m.Ovals([(-10, 0.3f, 0.3f, -1.2f), (-4, 1.5f, 1.5f, 0), (5.5f, 1.5f, 1.5f, 0), (7, 1.25f, 1.2f, 0.1f),
            (7.8f, 0.85f, 0.7f, 0.5f), (8.7f, 0.2f, 0.2f, 0.6f)], paint, 10)
            .Turn(x: 90).Shade(0.2f).PaintFaces(Navy, (centre, normal) => centre.Z is > 7 and < 7.8f && normal.Y > 0.3f).Solid();
        m.Group(() =>
        {
            m.Prism([(0, -0.6f), (0, 3), (12, 2.2f), (12, 0.7f)], 0.32f, paint, 0.1f).At(0, 1.25f, 0);
            m.Prism([(0, -9.9f), (0, -7.6f), (4.2f, -8.9f), (4.2f, -10)], 0.18f, paint, 0.06f).At(0, 1.15f, 0);
            m.Disc(0.6f, White).At(9.8f, 1.58f, 1.4f);
            // Repeat puts a second engine 3.4 further out, at 7, and the group's mirror makes
            // four.
            m.Lathe([(0.2f, 0), (0.55f, 1.5f), (0.55f, 3), (0.35f, 3.4f)], paint.Tone(0.8f)).Turn(x: 90)
                .At(3.6f, 1, 0.5f).Repeat(2, x: 3.4f);
        }).MirrorX();
        m.Profile([(-6.4f, 1.2f), (-8.8f, 5), (-10, 5), (-9.9f, 1.2f)], 0.24f, paint, 0.08f).Fade(Orange);
    });
}
