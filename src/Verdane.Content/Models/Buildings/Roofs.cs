/*
 * Stacks a building's upper parts from the ceiling upwards. Build puts the ceiling at the design's
 * height, lets Walls.UpperStorey add a storey if there is one, and sets a flat or pitched roof on
 * whatever height results. The roof helpers work from zero at the eaves and are moved up as a
 * group, so they need not know about the storey below. Sign and Crown are placed from the ground
 * instead.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Builds everything of a design that stands above its ground floor.</summary>
internal static class Roofs
{
    /// <summary>
    /// Added to the run of a pitched roof at the eaves and to both ends of its ridge; a flat roof
    /// has its own margin.
    /// </summary>
    private const float Overhang = 0.5f;
    private const float UpperStoreyHeight = 2.6f;

    public static void Build(MeshBuilder m, BuildingDesign design)
    {
        // Where the roof will rest; it moves up only when there is another storey.
        var eaves = design.Height;
        Ceiling(m, design).At(0, eaves, 0);
        if (design.HasUpperStorey)
        {
            Walls.UpperStorey(m, design, UpperStoreyHeight).At(0, eaves, 0);
            eaves += UpperStoreyHeight;
        }

        m.Group(() =>
        {
            // A rise of zero or less means a flat roof. For a gabled front, depth and width swap
            // places and the result is turned, so the ridge runs from front to back.
            if (design.Rise <= 0)
                Flat(m, design);
            else if (design.IsGableFronted)
                Pitched(m, design, design.Depth, design.Width).Turn(y: 90);
            else
                Pitched(m, design, design.Width, design.Depth);
            // Added beside the roof, not inside its turn, so it stands at the same spot for either
            // direction of the ridge and ends 0.7 above it.
            if (design.HasChimney)
                Chimney(m, design.Rise + 0.7f).At(design.Width * 0.28f, 0, -0.7f);
        }).At(0, eaves, 0);

        // The height comes from the ground floor, not from eaves, so the sign stays above the door
        // on a taller building.
        if (design.Sign is { } words)
            Signboard(m, words, design).At(0, design.Height + 0.35f, design.Depth / 2 + 0.55f);
        // Runs after the rest and outside the raised group, so what it adds has to bring its own
        // height.
        design.Crown?.Invoke(m);
    }

    /// <summary>Boards between beams with a lamp on a flex, or the panels and tubes of a public building. From above it goes with the roof.</summary>
    private static Piece Ceiling(MeshBuilder m, BuildingDesign design) => m.Group(() =>
    {
        var (width, depth) = (design.Width - 0.2f, design.Depth - 0.2f);
        var color = design.Cladding == Cladding.Sheeting ? design.WallColor.Tone(0.8f) : Plaster.Mix(design.WallColor, 0.3f).Tone(0.9f);
        m.Block(width, 0.04f, depth, color).At(0, -0.04f, 0);
        if (design.IsPublic)
        {
            Panels(m, width, depth, color.Tone(0.85f));
            // Leaves only this lambda; the board and panels added so far remain.
            return;
        }

        // There is one beam more than this number, as both ends get one: a width of 7.8 gives 4
        // and so five beams. Taking the beam's own 0.14 off the width keeps the outer two inside.
        // The ceiling must be at least 1.8 wide for the division below.
        var beams = (int)(width / 1.8f);
        for (var i = 0; i <= beams; i++)
            m.Block(0.14f, 0.16f, depth, WoodDark.Tone(1.15f)).At(((float)i / beams - 0.5f) * (width - 0.14f), -0.2f, 0);
        m.Cylinder(0.012f, 0.6f, Black, 4).At(0.45f, -0.64f, -0.5f);
        m.Cone(0.19f, 0.14f, Pine, 8, 0.05f).At(0.45f, -0.76f, -0.5f);
        m.Ball(0.06f, Lamplight, 6).Glow(0.5f).At(0.45f, -0.76f, -0.5f);
    });

    private static void Panels(MeshBuilder m, float width, float depth, Color seam)
    {
        var (columns, rows) = ((int)(width / 1.2f), (int)(depth / 1.2f));
        // Only the inner seams are drawn, facing down. A width of 6 makes five columns and four
        // seams. The crossing ones below lie 0.001 lower, so the two sets don't share a plane.
        for (var i = 1; i < columns; i++)
            m.Tile(0.05f, depth, seam).Turn(x: 180).At(((float)i / columns - 0.5f) * width, -0.045f, 0);
        for (var i = 1; i < rows; i++)
            m.Tile(width, 0.05f, seam).Turn(x: 180).At(0, -0.046f, ((float)i / rows - 0.5f) * depth);
        m.Box(0.3f, 0.09f, 1.5f, Steel).At(width * 0.22f, -0.08f, -0.3f).MirrorX();
        m.Box(0.06f, 0.05f, 1.4f, Snow).Glow(1).At(width * 0.22f + 0.07f, -0.14f, -0.3f).Repeat(2, x: -0.14f).MirrorX();
    }

    /// <summary>
    /// The ridge runs along X for length, and span is measured across it from wall to wall.
    /// </summary>
    private static Piece Pitched(MeshBuilder m, BuildingDesign design, float length, float span) => m.Group(() =>
    {
        var pitch = MathF.Atan2(design.Rise, span / 2);
        // The overhang is level, so it joins the run before the cosine turns it into a length
        // along the pitch. A rise of 3 over a span of 8 has a cosine of 0.8 and gives 4.5 / 0.8 =
        // 5.625.
        var slope = (span / 2 + Overhang) / MathF.Cos(pitch);
        m.Profile([(-span / 2, 0), (0, design.Rise), (span / 2, 0)], length + 0.3f, design.WallColor);
        // Boards get lower with the gable, at z = 1 of a span of 8 to three quarters of the rise.
        // They run the whole length and stick out 0.02 at both ends, so one set clads both gables.
        for (var z = 0.3f; z < span / 2 - 0.3f; z += 0.6f)
            m.Block(length + 0.34f, design.Rise * (1 - 2 * z / span), 0.07f, design.WallColor.Tone(0.8f)).At(0, 0, z).MirrorZ();
        m.Block(length + 0.4f, 0.16f, span + 0.2f, design.TrimColor);
        // A round window for both gables: the wide cylinder makes the frame, and the thinner one
        // shows because it is longer. Turned on its side, a cylinder runs towards -X, hence the
        // start at the +X end.
        m.Cylinder(0.47f, length + 0.38f, design.TrimColor).Turn(z: 90).At(length / 2 + 0.19f, design.Rise * 0.42f, 0);
        m.Cylinder(0.35f, length + 0.42f, Navy).Turn(z: 90).At(length / 2 + 0.21f, design.Rise * 0.42f, 0);
        for (var side = 0; side < 2; side++)
        {
            var tiles = m.Group(() => Tiles(m, design, length + Overhang * 2, slope));
            tiles.Turn(x: float.RadiansToDegrees(pitch), y: side * 180).At(0, design.Rise + 0.08f, 0);
        }

        m.Box(length + Overhang * 2 + 0.1f, 0.2f, 0.3f, design.RoofColor.Tone(0.75f), 0.06f).At(0, design.Rise + 0.2f, 0);
    });

    /// <summary>One pitch, lying flat and running from the ridge at the origin towards +Z.</summary>
    private static void Tiles(MeshBuilder m, BuildingDesign design, float length, float slope)
    {
        m.Box(length, 0.12f, slope, design.RoofColor.Tone(0.55f)).At(0, 0, slope / 2);
        m.Box(0.14f, 0.26f, slope, design.TrimColor).At(length / 2, 0.03f, slope / 2).MirrorX();
        var isSheeted = design.Cladding == Cladding.Sheeting;
        // Whole columns and rows are stretched to fill the pitch exactly; sheets are much longer
        // than tiles.
        var (columns, rows) = ((int)(length / 0.7f), (int)(slope / (isSheeted ? 2 : 0.55f)));
        for (var i = 0; i < columns * rows; i++)
        {
            // About one in seven is stained with rust or moss.
            var color = design.RoofColor.Tone(m.Range(0.9f, 1.1f)).Mix(isSheeted ? Rust : Moss, m.Chance(0.14f) ? 0.35f : 0);
            // The tilt raises the lower edge, so that the courses appear to overlap. A single
            // index covers the grid: with 10 columns, i = 23 is column 3 of row 2.
            m.Tile(length / columns - 0.03f, slope / rows, color).Turn(x: isSheeted ? -1 : -7).Shade(0.12f)
                .At(((i % columns + 0.5f) / columns - 0.5f) * length, 0.1f, (i / columns + 0.5f) * slope / rows);
        }
    }

    private static void Flat(MeshBuilder m, BuildingDesign design)
    {
        var (width, depth) = (design.Width + 0.4f, design.Depth + 0.4f);
        m.Block(width, 0.15f, depth, design.RoofColor.Tone(0.7f));
        var strips = (int)(width / 1.3f);
        for (var i = 0; i < strips; i++)
        {
            m.Tile(width / strips - 0.05f, depth, design.RoofColor.Tone(m.Range(0.92f, 1.08f)))
                .At(((i + 0.5f) / strips - 0.5f) * width, 0.16f, 0);
        }

        m.Block(width + 0.3f, 0.5f, 0.3f, design.TrimColor, 0.04f).At(0, 0, depth / 2).MirrorZ();
        // A hundredth lower than the front and back edging, so their tops don't coincide at the
        // corners.
        m.Block(0.3f, 0.49f, depth, design.TrimColor, 0.04f).At(width / 2, 0, 0).MirrorX();
        m.Group(() =>
        {
            m.Block(1.8f, 0.9f, 1.1f, Steel, 0.06f).Shade();
            m.Pipe(0.36f, 0.3f, 0.06f, Iron).At(0.42f, 0.9f, 0).MirrorX();
            m.Disc(0.32f, Black).At(0.42f, 0.91f, 0).MirrorX();
        }).At(width * 0.24f, 0.15f, m.Spread(depth * 0.2f));
        m.Lathe([(0.15f, 0), (0.15f, 0.7f), (0.3f, 0.7f), (0, 0.95f)], Rust, 6).At(-width * 0.36f, 0, -depth * 0.25f).Repeat(2, x: 0.9f);
        m.Block(1.6f, 0.35f, 1.2f, Glass.Tone(0.7f)).Taper(0.7f, 0.3f).At(-width * 0.18f, 0.15f, depth * 0.12f);
    }

    private static Piece Chimney(MeshBuilder m, float height) => m.Group(() =>
    {
        m.Block(0.75f, height, 0.75f, Brick).Shade(0.4f);
        m.Block(0.9f, 0.14f, 0.9f, Concrete, 0.03f).At(0, height, 0);
        m.Pipe(0.2f, 0.15f, 0.4f, RoofTile, 6).At(0, height, 0);
    });

    private static Piece Signboard(MeshBuilder m, string words, BuildingDesign design) => m.Group(() =>
    {
        m.Box(words.Length * 0.56f + 0.7f, 1.05f, 0.14f, design.TrimColor.Tone(0.45f), 0.04f);
        // The board is 0.07 thick on this side, which leaves the letters 0.005 in front of it.
        m.Text(words, 0.64f, Cream).Glow(0.5f).At(0, 0, 0.075f);
    }).Turn(x: -15);
}
