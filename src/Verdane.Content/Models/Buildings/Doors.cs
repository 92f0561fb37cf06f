/*
 * Draws the door leaves that buildings share, as models in pale paint. Each design is laid out
 * around a centre line at x = 0, so that MirrorX can pair its parts, and Leaf then adds a barrier
 * and moves the lot sideways until the hinged edge is by the origin. Blocks are placed by their
 * foot, boxes by their centre.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>
/// The leaves of doors, hinged at the origin and reaching along +X. They are pale, for a <see cref="DoorDesign"/> to give them its colour:
/// a whole street of them is a few draw calls.
/// </summary>
public static class Doors
{
    /// <summary>
    /// Leaf shifts by half of DoorWidth, which splits the 0.04 in two: the leaf runs from 0.02 to
    /// DoorWidth - 0.02.
    /// </summary>
    private const float Width = Walls.DoorWidth - 0.04f;
    private const float Height = Walls.DoorHeight - Walls.FloorHeight;

    private static readonly Color Paint = Color.White.Tone(0.92f);

    public static readonly Model Panelled = Leaf("Panelled door", m =>
    {
        m.Block(Width, Height, 0.07f, Paint, 0.015f).Shade(0.15f);
        m.Block(0.5f, 0.75f, 0.1f, Paint.Tone(1.08f), 0.02f).At(0.34f, 0.2f, 0).MirrorX();
        m.Block(0.5f, 0.7f, 0.09f, Glass.Mix(Paint, 0.4f)).At(0.34f, 1.25f, 0).MirrorX();
        m.Ball(0.05f, Paint, 6).At(0.68f, 1.05f, 0.08f).MirrorZ();
    });

    /// <summary>A shop's, which can be looked through.</summary>
    public static readonly Model Glazed = Leaf("Glazed door", m =>
    {
        m.Block(0.16f, Height, 0.07f, Paint, 0.015f).Shade(0.15f).At(Width / 2 - 0.08f, 0, 0).MirrorX();
        m.Block(Width - 0.32f, 0.34f, 0.07f, Paint.Tone(0.88f)).Repeat(2, y: Height - 0.34f);
        m.Block(Width - 0.32f, 0.07f, 0.1f, Steel.Mix(Paint, 0.5f)).At(0, 0.98f, 0);
        m.Box(0.44f, 0.26f, 0.03f, Snow).At(0, 1.5f, 0);
        m.Box(0.34f, 0.07f, 0.035f, Slate).At(0, 1.5f, 0);
    });

    public static readonly Model Planked = Leaf("Planked door", m =>
    {
        for (var i = 0; i < 6; i++)
            m.Block(Width / 6 - 0.015f, Height, 0.06f, Paint.Tone(m.Range(0.82f, 1.02f))).Shade(0.2f).At((i - 2.5f) * Width / 6, 0, 0);
        m.Box(Width, 0.2f, 0.1f, Paint.Tone(0.85f), 0.01f).At(0, 0.35f, 0).Repeat(2, y: 1.4f);
        // Runs from the top of the lower batten, 0.35 + 0.1, to the underside of the upper one,
        // 1.75 - 0.1.
        m.Beam(new(-0.6f, 0.45f, 0), new(0.6f, 1.65f, 0), 0.17f, 0.09f, Paint.Tone(0.8f));
        m.Box(0.62f, 0.07f, 0.12f, Iron).At(-0.46f, 0.35f, 0).Repeat(2, y: 1.4f);
        m.Box(0.07f, 0.26f, 0.14f, Iron).At(0.66f, 1.05f, 0);
    });

    public static readonly Model Plated = Leaf("Plated door", m =>
    {
        m.Block(Width, Height, 0.07f, Paint.Tone(0.9f), 0.015f).Shade(0.2f);
        m.Box(Width, 0.12f, 0.11f, Paint.Tone(0.75f), 0.01f).At(0, 0.12f, 0).Repeat(4, y: 0.64f);
        m.Box(0.09f, Height, 0.1f, Paint.Tone(0.75f)).At(Width / 2 - 0.045f, Height / 2, 0).MirrorX();
        // No hole is cut: the black box is deeper than the 0.07 slab and shows on both faces, with
        // the still deeper bars in front.
        m.Box(0.56f, 0.3f, 0.1f, Black).At(0, 1.72f, 0);
        m.Box(0.035f, 0.3f, 0.13f, Paint).At(-0.21f, 1.72f, 0).Repeat(5, x: 0.105f);
        m.Box(0.3f, 0.08f, 0.2f, Paint.Tone(1.08f), 0.01f).At(0.52f, 1.08f, 0);
    });

    private static Model Leaf(string name, Action<MeshBuilder> build) => new(name, m =>
    {
        build(m);
        m.Barrier(Width, Height, 0.07f);
        // Comes after the barrier, so that the leaf and its barrier move together.
        m.All.At(Walls.DoorWidth / 2, 0, 0);
    }, Finishes.Structure);
}
