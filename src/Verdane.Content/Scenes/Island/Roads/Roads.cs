/*
 * Holds the table of roads as flat bends, which the Road constructor smooths into courses. Heights
 * are looked up in Island.Plan only when a road's Points are first read, so the courses can serve
 * while the plan is still being made.
 */
namespace Verdane.Content.Scenes;

/// <summary>The island's roads. Each side road starts exactly on a point of the loop.</summary>
public static class Roads
{
    /// <summary>Runs anticlockwise, and nothing solid stands in its two lanes.</summary>
    public static readonly Road Loop = new("Ring road", 7, isPaved: true, isLoop: true,
        (0, -152), (30, -147), (44, -120), (56, -99), (78, -95), (100, -95), (125, -95), (150, -94), (178, -70), (196, -25), (194, 20),
        (165, 52), (120, 64), (98, 100), (88, 138), (55, 152), (5, 160), (-45, 160), (-72, 132), (-92, 92), (-130, 62), (-138, 10),
        (-128, -40), (-94, -68), (-72, -110), (-56, -143), (-28, -152));

    /// <summary>
    /// Smoothing keeps each bend as an exact point of the course, so a side road joins the loop
    /// when its first bend repeats one of the loop's, as (100, -95) does.
    /// </summary>
    public static readonly IReadOnlyList<Road> SideRoads =
    [
        Street("Church Street", (100, -95), (100, -75), (100, -54)),
        Street("Harbour Street", (100, -95), (100, -112), (100, -130)),
        Street("Station road", (55, 152), (62, 164), (65, 178), (65, 200)),
        Street("Prison road", (-45, 160), (-52, 175), (-55, 190), (-55, 204)),
        Track("Camp track", (0, -152), (0, -172), (0, -195), (0, -216), (-5, -229), (-20, -237), (-34, -243)),
        Track("Farm track", (-72, -110), (-90, -122), (-110, -130), (-130, -130)),
        Track("Wreck track", (150, -94), (160, -120), (157, -148), (158, -170)),
        Track("Lighthouse track", (196, -25), (222, -17), (243, -7), (258, -5)),
        Track("Quarry track", (120, 64), (138, 74), (148, 88), (150, 100)),
        Track("Hill track", (120, 64), (98, 46), (72, 40), (53, 48), (46, 60)),
        Track("Wood track", (-92, 92), (-112, 103), (-129, 116), (-135, 129)),
        Track("Stones track", (-92, 92), (-78, 80), (-60, 72), (-50, 76)),
        Track("Lake track", (-138, 10), (-100, 18), (-65, 20), (-42, 12)),
        Track("Graveyard track", (-128, -40), (-155, -37), (-179, -30), (-185, -16)),
    ];

    /// <summary>
    /// The loop comes last, so a caller that grades these in order lets its level win at the
    /// junctions.
    /// </summary>
    public static IEnumerable<Road> All => SideRoads.Append(Loop);

    private static Road Street(string name, params (float, float)[] bends) => new(name, 6, isPaved: true, isLoop: false, bends);

    /// <summary>
    /// Unpaved roads get ruts at a fixed 0.75 m from the centre, whatever the width.
    /// </summary>
    private static Road Track(string name, params (float, float)[] bends) => new(name, 3.4f, isPaved: false, isLoop: false, bends);
}
