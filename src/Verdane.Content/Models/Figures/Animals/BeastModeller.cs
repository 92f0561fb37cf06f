/*
 * Builds the trunk, neck, head, ears, legs and tail of a four-legged figure in one mesh builder
 * and binds each part to the bones of its rig. Joint positions come from the rig, while the caller
 * gives thicknesses, slices and colours, so the two have to agree. Trunk parts go through OnTrunk,
 * which blends hips into chest. Head parts are modelled at a head length of 1 and go through
 * OnHead, which shortens the muzzle, scales, moves to the head joint and binds, in that order.
 */
namespace Verdane.Content.Models;

/// <summary>Models the parts that all four-legged figures have, bound to their bones.</summary>
internal sealed class BeastModeller(MeshBuilder m, BeastRig rig)
{
    /// <summary>A body lying along Z, from slices listed back to front.</summary>
    public static Piece Lengthwise(MeshBuilder m, Color color, params (float Z, float Y, float HalfWidth, float HalfHeight)[] slices) =>
        m.Ovals([.. slices.Select(slice => (slice.Z, slice.HalfWidth, slice.HalfHeight, -slice.Y))], color).Turn(x: 90);

    /// <summary>
    /// Faces are coloured by the way they point: those turned well downwards get the belly colour,
    /// and those nearly level on top a toned strip along the spine. The piece is already bound when
    /// it returns, so callers can go on to jitter or repaint it.
    /// </summary>
    public Piece Trunk(Color back, Color belly, params (float Z, float Y, float HalfWidth, float HalfHeight)[] slices) =>
        OnTrunk(Lengthwise(m, back, slices).PaintFaces(belly, (_, normal) => normal.Y < -0.55f)
            .PaintFaces(back.Tone(0.86f), (_, normal) => normal.Y > 0.9f));

    /// <summary>
    /// Weights pass from hips to chest between 0.3 of the rig's length behind the origin and 0.3
    /// ahead of it. Spikes, spots and growths must come through here too, or they would not bend
    /// with the skin they sit on.
    /// </summary>
    public Piece OnTrunk(Piece piece) =>
        piece.Bones(BeastRig.Hips, Vector3.UnitZ * rig.Length * -0.3f, BeastRig.Chest, Vector3.UnitZ * rig.Length * 0.3f);

    public Piece Neck(Color color, float baseRadius, float topRadius)
    {
        // The tube starts 0.4 of its base radius behind the neck joint, buried in the chest so
        // that no gap opens when the neck bends. From the middle point up to the head it follows
        // the neck bone alone.
        var start = rig.Rig.Bones[BeastRig.Neck].Position - Vector3.UnitZ * baseRadius * 0.4f;
        var middle = Vector3.Lerp(start, rig.HeadJoint, 0.5f);
        return m.Tube([(start, baseRadius), (middle, float.Lerp(baseRadius, topRadius, 0.6f)), (rig.HeadJoint, topRadius)], color, 7)
            .Bones(BeastRig.Chest, start, BeastRig.Neck, middle);
    }

    /// <summary>A skull with a muzzle, nose, jaw and eyes. The sizes are half widths, as shares of the head's length.</summary>
    public void Head(Color fur, Color muzzle, Color nose, float skull, float snout, bool hasFangs = false, Color? glowingEyes = null)
    {
        // OnHead leaves Z up to 0.35 alone and squeezes what lies beyond it, so that 1 lands on
        // the rig's Muzzle. With a Muzzle of 0.8, the snout's end at 0.94 moves to about 0.76.
        OnHead(() =>
        {
            Lengthwise(m, fur,
                (-0.22f, 0.04f, skull * 0.55f, skull * 0.55f), (0, 0.04f, skull, skull * 0.95f),
                (0.32f, 0.02f, skull * 0.92f, skull * 0.85f), (0.56f, -0.05f, snout * 1.25f, snout * 1.1f),
                (0.94f, -0.1f, snout, snout * 0.75f))
                .PaintFaces(muzzle, (centre, normal) => centre.Z > 0.56f || normal.Y < -0.5f);
            m.Box(snout * 1.4f, snout * 1.05f, 0.1f, nose, 0.025f).At(0, -0.08f, 0.96f);
            m.Blob(0.055f, glowingEyes ?? Palette.Black, 0).Glow(glowingEyes is null ? 0 : 1).At(skull * 0.66f, skull * 0.42f, 0.38f)
                .MirrorX();
            // The small white glint is for dark eyes only; glowing eyes go without it.
            if (glowingEyes is null)
                m.Box(0.024f, 0.024f, 0.024f, Palette.White).Turn(y: 45).At(skull * 0.66f + 0.034f, skull * 0.42f + 0.028f, 0.405f).MirrorX();
            if (hasFangs)
                m.Cone(0.03f, 0.13f, Palette.White, 4).Turn(x: 180).At(snout * 0.65f, -0.08f - snout * 0.5f, 0.85f).MirrorX();
        });
        // The jaw is a separate group because OnHead binds to the head bone; the Bone call after
        // it then replaces that with the jaw. Its upward faces are the inside of the mouth, seen
        // when it opens.
        OnHead(() => Lengthwise(m, muzzle.Tone(0.9f),
                (0.2f, -0.2f, skull * 0.6f, 0.1f), (0.86f, -0.13f - snout * 0.7f, snout * 0.75f, 0.04f))
            .PaintFaces(Palette.Blood, (_, normal) => normal.Y > 0.5f)).Bone(BeastRig.Jaw);
    }

    /// <summary>Whatever is built in a space where the head joint is the origin and the head is 1 long.</summary>
    public Piece OnHead(Action build) => m.Group(build)
        .Warp(point => point with { Z = point.Z - MathF.Max(0, point.Z - 0.35f) * (1 - rig.Muzzle) / 0.65f })
        .Scale(rig.HeadLength).At(rig.HeadJoint).Bone(BeastRig.Head);

    public void Ears(Color outer, Color inner, Vector3 root, float width, float length, float splay, float pointed = 1)
    {
        // Half the width of the ear's tip. Pointed 1 leaves only 0.005, while pointed 0 on a width
        // of 0.14 gives 0.089, a blunt round ear.
        var tip = width * (1 - pointed) * 0.6f + 0.005f;
        (float, float)[] outline =
            [(-width * 0.6f, 0), (-width, length * 0.45f), (-tip, length), (tip, length), (width, length * 0.45f), (width * 0.6f, 0)];
        // The ear is turned about its own root before it moves to its place on the head, and
        // mirrored last, so that the copy lands on the other side of the head.
        OnHead(() => m.Group(() =>
        {
            m.Extrude(outline, 0.06f, outer);
            m.Extrude(outline, 0.02f, inner).Scale(0.6f, 0.7f, 1).At(0, length * 0.12f, 0.03f);
        }).Turn(x: -14, y: 15, z: -splay).At(root).MirrorX());
    }

    /// <summary>Four legs, by their radii at the top, the middle joint and the ankle.</summary>
    public void Legs(Color fur, Color shank, Color paw, float top, float joint, float ankle, float haunch = 1.3f, float pawLength = 1.4f)
    {
        for (var leg = 0; leg < BeastRig.LegCount; leg++)
        {
            var points = rig.LegPoints(leg);
            // A leg's three bones are numbered in a row: upper leg, shank, then paw.
            var bone = BeastRig.Leg(leg);
            // The haunch factor thickens the hind legs only.
            var girth = BeastRig.IsFore(leg) ? top : top * haunch;
            var thigh = Vector3.Lerp(points.Top, points.Joint, 0.4f) + Vector3.UnitZ * girth * 0.15f;
            // The crown lies above the leg's top and 30% nearer the body's middle, so the tube
            // ends inside the trunk.
            var crown = points.Top + new Vector3(-points.Top.X * 0.3f, girth * 1.2f, 0);
            // The warp flattens the leg sideways to 80% about its top. The joint bends over 1.5
            // joint radii above and below, which keeps the fold soft.
            m.Tube([(points.Paw, ankle), (points.Joint, joint), (thigh, girth * 0.8f), (points.Top, girth), (crown, girth * 0.55f)], fur)
                .Warp(point => point with { X = float.Lerp(points.Top.X, point.X, 0.8f) })
                .Paint((point, color) => point.Y < points.Joint.Y + joint ? shank : color)
                .Bones(bone, points.Joint + Vector3.UnitY * joint * 1.5f, bone + 1, points.Joint - Vector3.UnitY * joint * 1.5f);
            // The paw grows forwards only: its centre moves ahead by as much as half its length
            // gains, so the heel stays one ankle radius behind the leg. An ankle of 0.02 and a paw
            // length of 2 give a paw 0.08 long, centred 0.02 ahead.
            m.Block(ankle * 2.1f, points.Paw.Y * 1.3f, ankle * 2 * pawLength, paw).Taper(0.8f, 0.7f)
                .At(points.Paw.X, 0, points.Paw.Z + ankle * (pawLength - 1)).Bone(bone + 2);
        }
    }

    /// <summary>
    /// The whole tail follows one bone and swings stiffly, so any curve must be in the path, which
    /// is given in the figure's space and not from the tail's root.
    /// </summary>
    public Piece Tail(Color color, params ReadOnlySpan<(Vector3 Point, float Radius)> path) => m.Tube(path, color).Bone(BeastRig.Tail);
}
