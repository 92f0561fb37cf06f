/*
 * Paints the island's silhouette from vector path strings into a single texture. Picture joins the
 * fixed outlines with the pines and the glitter, whose paths Pine and Glitter compute, and keeps
 * the result for later calls. The paths share the units of Size, with Y counted downwards and the
 * sea beginning at 280.
 */
namespace Verdane.Content.Screens;

/// <summary>The island as a castaway first sees it, against the evening and mirrored in the sea.</summary>
internal static class Skyline
{
    /// <summary>The height of the waterline, as a share of the picture's.</summary>
    public const float Waterline = 1 - 280 / 440f;

    /// <summary>
    /// The height has to agree with the 440 in Waterline, which comes to about 0.36; Artwork uses
    /// that share as the pivot that sets the island on its sea level.
    /// </summary>
    public static readonly Vector2 Size = new(1200, 440);

    private const string Hills = "M0 280L110 232L190 216L262 226L330 262L452 214L560 118L618 70L668 116L716 138L790 104L862 168L950 222"
        + "L1030 208L1110 246L1200 280Z";

    private const string LitSlopes = "M452 214L560 118L618 70L596 150L612 196L540 280L380 280Z M716 138L790 104L768 176L730 230L690 186Z"
        + "M190 216L262 226L330 262L250 280L214 250Z";

    private const string Foothills = "M70 280L200 252L300 268L420 262L520 214L610 226L700 196L800 222L900 240L1000 280Z";

    private const string Shore = "M96 281L150 266L230 258L330 266L440 264L500 252L720 246L820 250L900 232L960 206L1030 204L1052 226"
        + "L1062 258L1110 281Z M1118 281L1128 262L1140 270L1146 281Z";

    private const string Town = "M512 256V234L530 220L548 234V256Z M554 254V226H560V216H565V226H596V254Z"
        + "M606 252V196H609L618 160L627 196H630V216H668L678 230V252Z M617 162V150H619V162Z M613 155V153H623V155Z"
        + "M686 250V230L702 218L718 230V250Z";

    private const string Lighthouse = "M976 208L984 126H977V121H986V104H983L995 93L1007 104H1004V121H1013V126H1006L1014 208Z"
        + "M1010 208V192L1022 184L1036 192V208Z";

    /// <summary>The lamp stays dark until the end of the story.</summary>
    private const string Lantern = "M988 106H994V119H988Z M996 106H1002V119H996Z";

    private const string Lights = "M527 236H532V243H527Z M580 233H585V240H580Z M616 202H620V211H616Z M699 232H704V239H699Z";

    private const string Mirror = "M96 281H1110L1050 304L1012 318L1004 392H986L978 318L900 312L720 304L630 316L618 344L606 316L500 302Z";

    private static readonly (float X, float Foot, float Height)[] Pines =
    [
        (168, 266, 34), (188, 264, 50), (212, 262, 62), (236, 262, 42), (256, 264, 30), (470, 262, 30), (492, 258, 44),
        (742, 250, 46), (766, 250, 66), (790, 252, 52), (814, 252, 72), (840, 248, 48), (864, 244, 58), (888, 238, 36),
    ];

    /// <summary>
    /// Painted on first use and then shared, at 1.6 texels a unit: 1920 by 704. The layers are
    /// listed from back to front, so the lit windows must come after the town.
    /// </summary>
    public static Texture Picture => field ??= VectorPainting.Paint(
        Size,
        texelsPerUnit: 1.6f,
        (Hills, Color.Hex(0x58394C)),
        (LitSlopes, Color.Hex(0x744750)),
        (Foothills, Color.Hex(0x33273C)),
        (Mirror, Color.Hex(0x0B111C, 0.45f)),
        (Shore, Ink),
        (Town, Ink),
        (Lighthouse, Ink),
        (string.Concat(Pines.Select(Pine)), Ink),
        (Lantern, Color.Hex(0x5C4650)),
        (Lights, Color.Hex(0xFFD98A)),
        (Glitter(x: 376, width: 110), Color.Hex(0xFFB870, 0.5f)));

    private static Color Ink => Color.Hex(0x121621);

    private static string Pine((float X, float Foot, float Height) pine) => string.Concat(Enumerable.Range(0, 3).Select(tier =>
    {
        // Three triangles, narrower as they rise. For a height of 50 the lowest has a half width
        // of 13.5, and the top one 8, with its foot 26 up. Each is 25 high and the step is 13, so
        // they overlap.
        var (half, foot) = (pine.Height * (0.27f - tier * 0.055f), pine.Foot - pine.Height * tier * 0.26f);
        // Under a culture with decimal commas the path's numbers would fall apart, hence the
        // invariant format.
        return FormattableString.Invariant($"M{pine.X - half} {foot}l{half} {-pine.Height * 0.5f}l{half} {pine.Height * 0.5f}Z");
    }));

    /// <summary>A light's broken path over the water, in slivers that shorten and spread out towards the viewer.</summary>
    private static string Glitter(float x, float width) => string.Concat(Enumerable.Range(0, 12).Select(row =>
    {
        // Dividing by 15 and not 12 leaves the last row 4/15 of the taper, so no sliver shrinks to
        // nothing; the sine varies the share between 0.25 and 0.65.
        var half = width * (1 - row / 15f) * (0.45f + 0.2f * MathF.Sin(row * 2.4f));
        // The gaps widen downwards: rows 0, 1 and 2 lie at 288, 294.5 and 302, and row 11 at
        // 414.5, still inside the picture.
        var (centre, y) = (x + width * 0.16f * MathF.Sin(row * 4.1f), 288 + row * (6 + row * 0.5f));
        return FormattableString.Invariant($"M{centre - half} {y}l{half} -1.8l{half} 1.8l{-half} 1.8Z");
    }));
}
