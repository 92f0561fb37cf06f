/*
 * Describes each beast as a rig, a callback that builds its mesh and a scale. Beast wraps the
 * callback so that it receives the mesh builder and a BeastModeller for the same rig; the callback
 * then calls Trunk, Neck, Head, Ears, Legs and Tail with the animal's own sizes. Ursine and Hart
 * hold what the two bears and the two deer share, and their figures add details on top. Static
 * fields are set in the order they are written, so the rigs must stay above the figures that use
 * them.
 */
namespace Verdane.Content.Models;

/// <summary>The four-legged creatures of the island.</summary>
public static class Beasts
{
    /// <summary>
    /// Both bears use this rig, and Ursine reads it again to place the claws. Slices, tails and
    /// details below are written in the rig's measures, before the figure's scale, so moving a
    /// joint means refitting them.
    /// </summary>
    internal static readonly BeastRig BearRig = new(0.74f, 0.76f, 0.95f, 0.25f, new(0, 0.98f, 0.92f), 0.54f) { Muzzle = 0.8f };
    /// <summary>
    /// Shared by Deer and Stag, whose common body in Hart is fitted to it.
    /// </summary>
    internal static readonly BeastRig DeerRig = new(0.82f, 0.8f, 0.7f, 0.11f, new(0, 1.36f, 0.66f), 0.38f) { Muzzle = 0.88f };
    internal static readonly BeastRig BoarRig = new(0.44f, 0.46f, 0.62f, 0.14f, new(0, 0.58f, 0.52f), 0.48f);
    internal static readonly BeastRig FoxRig = new(0.35f, 0.34f, 0.42f, 0.07f, new(0, 0.52f, 0.36f), 0.25f);
    internal static readonly BeastRig RabbitRig = new(0.17f, 0.16f, 0.2f, 0.07f, new(0, 0.3f, 0.17f), 0.17f) { Muzzle = 0.66f };
    internal static readonly BeastRig RatRig = new(0.2f, 0.18f, 0.34f, 0.1f, new(0, 0.25f, 0.3f), 0.28f);

    public static readonly Figure Bear = Beast("Bear", BearRig, (m, body) => Ursine(m, body, Color.Hex(0x7C5330)));

    /// <summary>A bear that has been eating the dead.</summary>
    public static readonly Figure SickBear = Beast("Sick bear", BearRig, (m, body) =>
    {
        Ursine(m, body, Color.Hex(0x6F7A6A));
        // Each growth is centred close to the surface of the back, so that about half of it shows.
        // The first sits at height 1.24, where the trunk's top is about 1.27.
        foreach (var (x, y, z, radius) in ((float, float, float, float)[])
            [(0.1f, 1.24f, 0.3f, 0.17f), (-0.2f, 1.16f, 0, 0.13f), (0.24f, 1.1f, -0.25f, 0.12f), (-0.08f, 1.14f, -0.45f, 0.15f)])
            body.OnTrunk(m.Blob(radius, Palette.Toxic.Tone(0.8f), 0.1f).Mottle(0.2f).Glow(0.25f).At(x, y, z));
        // Four bone spikes stand along the spine with their feet at Z -0.3, -0.06, 0.18 and 0.42.
        // The feet are at height 1.12, under the back, which is at 1.19 by the first spike, so no
        // open end shows.
        body.OnTrunk(m.Limb(new(0, 1.12f, -0.3f), new(0, 1.5f, -0.5f), 0.05f, 0, Palette.Bone, 5).Repeat(4, z: 0.24f));
    }, 1.3f);

    public static readonly Figure Deer = Beast("Deer", DeerRig, (m, body) =>
    {
        Hart(body, Color.Hex(0xBF8548), 0.14f);
        // The spots zigzag between two rows: even ones at X 0.075 and height 1.045, odd ones
        // further down the flank at 0.12 and 1.005. Mirroring makes five on each side.
        for (var spot = 0; spot < 5; spot++)
        {
            body.OnTrunk(m.Blob(0.022f, Palette.Cream, 0).Scale(1, 0.6f, 1.4f)
                .At(0.075f + spot % 2 * 0.045f, 1.045f - spot % 2 * 0.04f, -0.36f + spot * 0.12f).MirrorX());
        }
    });

    public static readonly Figure Stag = Beast("Stag", DeerRig, (m, body) =>
    {
        Hart(body, Color.Hex(0x8E5B36), 0.16f);
        // A second, wider neck goes over the one from Hart as a mane: 0.21 against 0.16 at the
        // base and 0.085 against 0.075 at the head. It must stay the wider of the two to be seen.
        body.Neck(Palette.WoodDark, 0.21f, 0.085f).Jitter(0.015f);
        body.OnHead(() => m.Group(() =>
        {
            // The antler's main stem, in head lengths from the head joint. Its top at 2.2 is about
            // 0.84 m up with this rig's head of 0.38, before the figure's scale.
            Vector3[] beam = [new(0.12f, 0.22f, 0.08f), new(0.45f, 0.7f, -0.1f), new(0.95f, 1.15f, -0.35f), new(1.15f, 1.7f, -0.3f),
                new(0.95f, 2.2f, 0)];
            // The radius falls by 0.024 a point, from 0.115 to 0.019 at the fifth. A sixth point
            // would make it negative, so a longer stem needs a smaller step.
            m.Tube([.. beam.Select((point, index) => (point, 0.115f - index * 0.024f))], Palette.Bone, 4);
            // Tines grow from the three inner points only, not from the root or the tip. They lean
            // outwards less the higher they are: 0.13, 0.01, then -0.11.
            for (var tine = 1; tine < 4; tine++)
                m.Limb(beam[tine], beam[tine] + new Vector3(0.25f - tine * 0.12f, 0.32f, 0.62f), 0.08f, 0.012f, Palette.Bone, 4);
            m.Limb(beam[2], beam[2] + new Vector3(0.55f, 0.35f, -0.3f), 0.07f, 0.012f, Palette.Bone, 4);
        }).Shade(0.35f).MirrorX());
    }, 1.2f);

    public static readonly Figure Boar = Beast("Boar", BoarRig, (m, body) =>
    {
        var fur = Color.Hex(0x5C4C44);
        body.Trunk(fur, fur.Tone(1.25f),
            (-0.54f, 0.5f, 0.08f, 0.09f), (-0.42f, 0.49f, 0.2f, 0.2f), (-0.1f, 0.51f, 0.25f, 0.26f), (0.25f, 0.56f, 0.27f, 0.32f),
            (0.5f, 0.56f, 0.19f, 0.24f)).Jitter(0.012f);
        // Nine bristles from Z -0.35 to 0.45. Their feet follow the back's hump, highest at 0.81
        // over Z 0.25 and down to about 0.65 at the rear, some 6 or 7 cm under the skin so that
        // they stay rooted.
        for (var z = -0.35f; z < 0.5f; z += 0.1f)
        {
            body.OnTrunk(m.Cone(0.06f, 0.2f, fur.Tone(0.5f), 4).Scale(0.7f, 1, 1.4f).Turn(x: -30)
                .At(0, 0.78f - MathF.Abs(z - 0.25f) * 0.27f + 0.03f, z));
        }

        body.Head(fur.Tone(1.1f), fur.Tone(1.3f), Palette.Pink.Tone(0.8f), 0.42f, 0.16f);
        body.Ears(fur.Tone(0.7f), Palette.Pink.Tone(0.6f), new(0.26f, 0.3f, 0.05f), 0.11f, 0.34f, 30);
        // Each tusk starts low beside the jaw but is bound to the skull through OnHead, so it
        // stays still when the mouth opens. The last radius of 0 gives it a point.
        body.OnHead(() => m.Tube([(new(0.12f, -0.18f, 0.68f), 0.05f), (new(0.3f, -0.1f, 0.84f), 0.045f), (new(0.34f, 0.22f, 0.86f), 0)],
            Palette.White, 4).MirrorX());
        body.Legs(fur, fur.Tone(0.7f), Palette.Black, 0.13f, 0.055f, 0.04f, 1.15f, 1.1f);
        body.Tail(fur.Tone(0.7f), (new(0, 0.56f, -0.5f), 0.02f), (new(0, 0.54f, -0.62f), 0.014f), (new(0, 0.38f, -0.66f), 0.026f));
    });

    public static readonly Figure Fox = Beast("Fox", FoxRig, (_, body) =>
    {
        var fur = Color.Hex(0xE0732A);
        body.Trunk(fur, Palette.White,
            (-0.33f, 0.39f, 0.04f, 0.04f), (-0.24f, 0.38f, 0.1f, 0.095f), (-0.02f, 0.37f, 0.095f, 0.09f), (0.18f, 0.36f, 0.11f, 0.12f),
            (0.3f, 0.38f, 0.06f, 0.07f));
        body.Neck(fur, 0.1f, 0.07f).PaintFaces(Palette.White, (_, normal) => normal.Y < -0.2f);
        body.Head(fur, Palette.White, Palette.Black, 0.4f, 0.09f, hasFangs: true);
        body.Ears(fur.Tone(0.8f), Palette.WoodDark, new(0.22f, 0.28f, 0.02f), 0.17f, 0.52f, 14);
        body.Legs(fur, Palette.WoodDark, Palette.Black, 0.06f, 0.026f, 0.02f);
        // The last stretch of the tail runs from Z -0.62 to -0.8, so the test at -0.63 whitens
        // just the tip.
        body.Tail(fur,
                (new(0, 0.41f, -0.29f), 0.03f), (new(0, 0.38f, -0.44f), 0.08f), (new(0, 0.33f, -0.62f), 0.085f), (new(0, 0.33f, -0.8f), 0))
            .PaintFaces(Palette.White, (centre, _) => centre.Z < -0.63f);
    }, 1.15f);

    public static readonly Figure Rabbit = Beast("Rabbit", RabbitRig, (m, body) =>
    {
        var fur = Color.Hex(0xB8A085);
        body.Trunk(fur, Palette.White,
            (-0.22f, 0.16f, 0.05f, 0.05f), (-0.15f, 0.18f, 0.11f, 0.115f), (-0.03f, 0.19f, 0.115f, 0.12f), (0.1f, 0.19f, 0.085f, 0.09f),
            (0.17f, 0.2f, 0.04f, 0.05f));
        body.Neck(fur, 0.075f, 0.055f);
        body.Head(fur, Palette.Cream, Palette.Pink, 0.48f, 0.17f);
        // The ears are 1.35 head lengths long, about 0.23 m before the figure's scale.
        body.Ears(fur, Palette.Pink, new(0.2f, 0.36f, 0), 0.2f, 1.35f, 12, pointed: 0.5f);
        body.Legs(fur, fur, Palette.Cream, 0.042f, 0.024f, 0.019f, 1.9f, 2);
        // A round tail is no tube, so it bypasses body.Tail and has to be bound to the tail bone
        // here.
        m.Blob(0.048f, Palette.White).At(0, 0.2f, -0.24f).Bone(BeastRig.Tail);
    }, 1.2f);

    /// <summary>A sick rat, as big as a dog.</summary>
    public static readonly Figure Rat = Beast("Rat", RatRig, (m, body) =>
    {
        var fur = Color.Hex(0x6A6470);
        var skin = Color.Hex(0xD29590);
        // The bare patches are chosen by a hash of each face's centre, after the jitter has moved
        // it. Changing the slices or the jitter therefore moves the patches too.
        body.Trunk(fur, fur.Tone(1.3f),
            (-0.33f, 0.2f, 0.05f, 0.05f), (-0.23f, 0.23f, 0.145f, 0.14f), (-0.06f, 0.26f, 0.165f, 0.17f), (0.14f, 0.23f, 0.125f, 0.125f),
            (0.3f, 0.24f, 0.08f, 0.085f)).Jitter(0.01f)
            .PaintFaces(skin.Tone(0.8f), (centre, _) => Hash.Signed(centre, 5) > 0.78f);
        // Six bristles, tallest over the hump at Z -0.06 and set lower by 0.35 of the distance
        // from it, with their feet below the skin.
        for (var z = -0.22f; z < 0.2f; z += 0.08f)
            body.OnTrunk(m.Cone(0.028f, 0.12f, fur.Tone(0.55f), 4).Turn(x: -35).At(0, 0.395f - MathF.Abs(z + 0.06f) * 0.35f, z));
        body.Head(fur, fur.Tone(1.25f), skin, 0.36f, 0.09f, glowingEyes: Palette.Ember);
        body.Ears(fur, skin, new(0.22f, 0.24f, 0), 0.18f, 0.36f, 32, pointed: 0);
        body.OnHead(() => m.Box(0.09f, 0.18f, 0.03f, Palette.Straw).At(0, -0.22f, 0.9f));
        body.Legs(fur, skin, skin, 0.058f, 0.026f, 0.02f, 1.5f, 2);
        body.Tail(skin,
            (new(0, 0.21f, -0.3f), 0.032f), (new(0, 0.14f, -0.5f), 0.025f), (new(0.06f, 0.09f, -0.72f), 0.017f),
            (new(-0.03f, 0.12f, -0.98f), 0.004f));
    }, 1.2f);

    /// <summary>
    /// The neck argument is the radius at the chest only; the end at the head is the same for both
    /// deer.
    /// </summary>
    private static void Hart(BeastModeller body, Color fur, float neck)
    {
        // The cream rump is just the closing face at Z -0.55: faces between the last two slices
        // have their centres near -0.49, short of the limit of -0.52.
        body.Trunk(fur, Palette.Cream,
            (-0.55f, 0.9f, 0.08f, 0.09f), (-0.42f, 0.89f, 0.175f, 0.18f), (-0.1f, 0.88f, 0.175f, 0.175f), (0.26f, 0.86f, 0.19f, 0.225f),
            (0.5f, 0.88f, 0.11f, 0.14f)).PaintFaces(Palette.Cream, (centre, _) => centre.Z < -0.52f);
        body.Neck(fur, neck, 0.075f).PaintFaces(Palette.Cream, (_, normal) => normal.Z > 0.75f);
        body.Head(fur, fur.Mix(Palette.Cream, 0.5f), Palette.Black, 0.32f, 0.13f);
        body.Ears(fur, Palette.WoodDark, new(0.2f, 0.2f, -0.04f), 0.14f, 0.56f, 52);
        body.Legs(fur, fur.Tone(0.8f), Palette.Black, 0.105f, 0.038f, 0.026f, 1.35f, 1.15f);
        body.Tail(Palette.White, (new(0, 0.98f, -0.5f), 0.03f), (new(0, 1.02f, -0.6f), 0.05f), (new(0, 1.08f, -0.68f), 0));
    }

    /// <summary>
    /// Works only for figures on BearRig, since the claws take their places from it and not from
    /// the modeller.
    /// </summary>
    private static void Ursine(MeshBuilder m, BeastModeller body, Color fur)
    {
        body.Trunk(fur, fur.Tone(0.7f),
            (-0.84f, 0.8f, 0.14f, 0.15f), (-0.68f, 0.8f, 0.35f, 0.33f), (-0.3f, 0.79f, 0.42f, 0.4f), (0.08f, 0.79f, 0.42f, 0.39f),
            (0.42f, 0.88f, 0.4f, 0.44f), (0.68f, 0.86f, 0.28f, 0.3f)).Jitter(0.02f);
        body.Neck(fur.Tone(1.08f), 0.33f, 0.23f);
        body.Head(fur.Tone(1.15f), Palette.WoodLight, Palette.Black, 0.48f, 0.17f, hasFangs: true);
        body.Ears(fur, Palette.WoodDark, new(0.3f, 0.36f, 0), 0.14f, 0.26f, 25, pointed: 0);
        body.Legs(fur, fur.Tone(0.7f), fur.Tone(0.55f), 0.23f, 0.145f, 0.12f, 1.15f);
        body.Tail(fur, (new(0, 0.9f, -0.76f), 0.08f), (new(0, 0.82f, -0.92f), 0.03f));
        for (var leg = 0; leg < BeastRig.LegCount; leg++)
        {
            var paw = BearRig.LegPoints(leg).Paw;
            // Three claws, at X -0.07, 0 and 0.07 from the paw's middle. They begin at Z 0.17,
            // inside a paw that reaches about 0.22, and end at 0.29. They share the paw's bone,
            // the third of the leg, so they move with it.
            m.Limb(new(-0.07f, 0.05f, 0.17f), new(-0.07f, 0, 0.29f), 0.024f, 0.003f, Palette.Bone, 4).Repeat(3, x: 0.07f).At(paw.Flat)
                .Bone(BeastRig.Leg(leg) + 2);
        }
    }

    /// <summary>
    /// The group gathers all that the callback builds, so that one mottle covers the whole animal.
    /// Scale belongs to the figure, so mesh and rig keep the same measures.
    /// </summary>
    private static Figure Beast(string name, BeastRig rig, Action<MeshBuilder, BeastModeller> build, float scale = 1) =>
        new(name, rig.Rig, m => m.Group(() => build(m, new BeastModeller(m, rig))).Mottle(0.06f)) { Scale = scale };
}
