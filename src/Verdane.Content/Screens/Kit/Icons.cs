/*
 * Holds the interface's icons as static sprites, built once when the class initialises. Draw takes
 * the name of the field it initialises, makes a VectorSprite and stores it in Markup.Sprites under
 * that name, so renaming a field also changes the tag that texts must use, and a second icon of
 * the same name would replace the first. Disc and Slab return closed path data that can be joined
 * to other paths. In casts to VectorSprite, so it throws for any other kind of sprite.
 */
using System.Runtime.CompilerServices;

namespace Verdane.Content.Screens;

/// <summary>
/// The drawn icons: SVG path data on a 24 by 24 grid, as solid shapes, lines, and thinner lines cut out of both. Each can also
/// stand inside a text, as <c>&lt;sprite=Coin&gt;</c>.
/// </summary>
public static class Icons
{
    /// <summary>
    /// The outline of a directional pad, with arms 7 wide, reaching from 2.5 to 21.5. Three icons
    /// below share it as their line and differ in the arm they fill.
    /// </summary>
    private const string CrossEdge = "M8.5 2.5H15.5V8.5H21.5V15.5H15.5V21.5H8.5V15.5H2.5V8.5H8.5Z";

    // Needs and states
    public static readonly Sprite Health =
        Draw("M12 21C5 15.5 2 12.3 2 8.5A5.2 5.2 0 0 1 12 6.3A5.2 5.2 0 0 1 22 8.5C22 12.3 19 15.5 12 21Z");
    /// <summary>
    /// The bone's line ends at (5, 19), exactly midway between the two discs. Their centres are
    /// 3.96 apart, just over the two radii of 1.9, so they do not overlap. Move the three together.
    /// </summary>
    public static readonly Sprite Food =
        Draw("M9 8C12 1 19 1 21.5 5S20 14 16 15L11 16.5 7.5 13Z" + Disc(3.6, 17.6, 1.9) + Disc(6.4, 20.4, 1.9), line: "M10 14L5 19");
    /// <summary>
    /// The belly is a half circle of radius 7 around (12, 15), and the cut highlight curves around
    /// nearly the same centre at half that radius.
    /// </summary>
    public static readonly Sprite Water =
        Draw("M12 2C15 6.5 19 10.5 19 15A7 7 0 0 1 5 15C5 10.5 9 6.5 12 2Z", cut: "M8.5 15A3.5 3.5 0 0 0 11.5 18.4");
    /// <summary>
    /// The cross runs from (9, 12) to (15, 18), so its middle is (12, 15), the centre of the round
    /// lower part.
    /// </summary>
    public static readonly Sprite Poison =
        Draw("M12 1.5C15 6 19.5 10 19.5 15A7.5 7.5 0 0 1 4.5 15C4.5 10 9 6 12 1.5Z", cut: "M9 12L15 18M15 12L9 18");
    public static readonly Sprite Stamina = Draw("M14 1.5L4.5 13.5H11L9.5 22.5 19.5 10H13Z");
    public static readonly Sprite Shield = Draw("M12 2L20.5 5V11C20.5 16.5 17 20.3 12 22.3C7 20.3 3.5 16.5 3.5 11V5Z");
    /// <summary>
    /// The outline runs clockwise and Disc runs anticlockwise, so the eyes are holes under either
    /// SVG fill rule. They sit 3.7 to each side of the middle. The last cut is 0.3 long: a very
    /// short line serves as a dot.
    /// </summary>
    public static readonly Sprite Skull = Draw(
        "M12 2A9 8.5 0 0 1 21 10.5C21 14 19.5 16 17 17V21.5H7V17C4.5 16 3 14 3 10.5A9 8.5 0 0 1 12 2Z"
        + Disc(8.3, 11.3, 2.3)
        + Disc(15.7, 11.3, 2.3),
        cut: "M10.2 19V22M13.8 19V22M12 15V15.3");
    /// <summary>
    /// The inner flame is drawn in the opposite direction to the outer one, which makes it a hole
    /// under either SVG fill rule. Reversing one of them could fill it in.
    /// </summary>
    public static readonly Sprite Fire = Draw(
        "M12 1.5C13 7 19.5 9 19.5 15A7.5 7.5 0 0 1 4.5 15C4.5 12 6 10 7.5 8.5C8 10 8.5 10.5 9.3 11C9 7 10 4 12 1.5Z "
        + "M12 13.5C10.5 15.3 9.2 16.3 9.2 18A2.8 2.8 0 0 0 14.8 18C14.8 16.3 13.5 15.3 12 13.5Z");
    /// <summary>
    /// A crescent from two arcs between the same two points, 16.26 apart. The inner radius of 8.2
    /// is barely more than half of that, 8.13; a smaller radius would be scaled up by SVG's rules
    /// and change nothing.
    /// </summary>
    public static readonly Sprite Sleep = Draw("M10 2.5A9.7 9.7 0 1 0 21.5 14A8.2 8.2 0 0 1 10 2.5Z");
    /// <summary>
    /// The straight rays begin 8.5 from the centre, and the diagonal ones at (6, 6), which is 8.49
    /// away, so the gap around the disc looks even.
    /// </summary>
    public static readonly Sprite Sun =
        Draw(Disc(12, 12, 5), line: "M12 2V3.5M12 20.5V22M2 12H3.5M20.5 12H22M5 5L6 6M18 18L19 19M5 19L6 18M18 6L19 5");
    public static readonly Sprite Run =
        Draw(Disc(15.5, 4, 2.3), line: "M6 10L9.5 7.5 13.5 8.5 16 12 19.5 12.5M13 9L10.5 14 14 17 13 21.5M10.5 14L8 17.5H4");

    // Wealth and things
    public static readonly Sprite Coin = Draw(Disc(12, 12, 10), cut: Disc(12, 12, 6.6) + "M12 9.3V14.7");
    public static readonly Sprite Gem = Draw("M6.5 3.5H17.5L22.5 9.5 12 21.5 1.5 9.5Z", cut: "M2 9.5H22M9 4L8 9.5 12 20 16 9.5 15 4");
    public static readonly Sprite Backpack = Draw(
        "M4 11A6 6 0 0 1 10 5H14A6 6 0 0 1 20 11V20Q20 22 18 22H6Q4 22 4 20Z", line: "M9.5 5V2.7H14.5V5", cut: "M8 22V14H16V22M10 9.5H14");
    /// <summary>
    /// The seam stops at 9.5 and resumes at 14.5, which leaves room for the lock's box between 9.8
    /// and 14.2.
    /// </summary>
    public static readonly Sprite Chest = Draw("M2 9Q2 4 7 4H17Q22 4 22 9V20H2Z", cut: "M2 11H9.5M14.5 11H22M9.8 9.5H14.2V14.5H9.8Z");
    public static readonly Sprite Crate = Draw("M12 1.5L21.5 6.5V17.5L12 22.5 2.5 17.5V6.5Z", cut: "M3 7L12 12 21 7M12 12V22");
    public static readonly Sprite Gift =
        Draw("M2.5 7.5H21.5V12H20V21.5H4V12H2.5Z", line: "M12 7C8 0 3 5 9 7M12 7C16 0 21 5 15 7", cut: "M12 8V22M3 12.5H21");
    public static readonly Sprite Cart = Draw("M6 6H22L19.5 15H8Z" + Disc(9, 20, 1.9) + Disc(18, 20, 1.9), line: "M2 3.5H5L8 15");
    public static readonly Sprite Shop =
        Draw("M4 3H20L22.5 9Q20 12.5 17.2 9.5Q14.6 12.5 12 9.5Q9.4 12.5 6.8 9.5Q4 12.5 1.5 9Z M4 13H20V21H14V16H10V21H4Z");
    /// <summary>
    /// The small disc lies wholly inside the large one, but both wind the same way. The hole is
    /// therefore open under the even-odd rule and would be solid under the non-zero rule.
    /// </summary>
    public static readonly Sprite Key = Draw(Disc(7.5, 16.5, 5.5) + Disc(6.8, 17.2, 2), line: "M11 13L20.5 3.5M18 6L21 9M15 9L17 11");
    /// <summary>
    /// Slab takes left, top, width, height and corner radius, so this case covers 2 to 22 across
    /// and 6.5 to 21 down. The handle's ends stop at 6, just above it.
    /// </summary>
    public static readonly Sprite Medkit = Draw(Slab(2, 6.5, 20, 14.5, 2.5), line: "M8.5 6V3.5H15.5V6", cut: "M12 10.5V17M8.7 13.7H15.3");
    public static readonly Sprite Potion =
        Draw("M9.5 3H14.5V9L20.5 18.5Q21.5 22 18 22H6Q2.5 22 3.5 18.5L9.5 9Z", line: "M8.5 3H15.5", cut: "M8.5 15H15.5");
    public static readonly Sprite Apple =
        Draw("M12 7.5C17 4 22 8 20.5 14S15 23 12 21C9 23 5 20 3.5 14S7 4 12 7.5Z", line: "M12 7Q12 3.5 15 2.3");
    public static readonly Sprite Fish = Draw("M6 12C10 4 18 4.5 23 12C18 19.5 10 20 6 12Z M6.5 12L1 7V17Z" + Disc(17.7, 11, 1.2));
    /// <summary>
    /// There is no solid part, so the path is passed by name as the line, and Disc gives a ring
    /// here instead of a filled circle. The bend is a half circle: it spans 16 - 5 = 11, twice its
    /// radius.
    /// </summary>
    public static readonly Sprite Hook = Draw(line: Disc(16, 4, 1.7) + "M16 6V15.5A5.5 5.5 0 0 1 5 15.5V11.5L8 14.5");
    public static readonly Sprite Leaf =
        Draw("M21 3C21 14 17 20 10 19.5C4 18 3 12 7 7.5C10 4.5 15 4.5 21 3Z", line: "M3 21L8 16", cut: "M8 16L15 9");
    /// <summary>
    /// A radius of 3.5 is half the height of 7, so the straight sides shrink to nothing and the
    /// logs get fully round ends.
    /// </summary>
    public static readonly Sprite Wood =
        Draw(Slab(2, 4, 20, 7, 3.5) + Slab(2, 13, 20, 7, 3.5), cut: "M18.3 7.5H18.5M5.5 16.5H5.7M6 7.5H13M11 16.5H18");
    public static readonly Sprite Shirt = Draw("M8.5 3Q12 7 15.5 3L22.5 7 20 12 17.5 11V21H6.5V11L4 12 1.5 7Z");
    public static readonly Sprite Helmet = Draw("M3 15A9 10 0 0 1 21 15Z", line: "M2 18H22", cut: "M9.5 5V10M14.5 5V10");
    /// <summary>
    /// The toes mirror each other around x = 12: 4.3 with 19.7, and 9 with 15. UnitPanels compares
    /// its icon with this field to recognise the animal panel, so that panel has to be given this
    /// very sprite.
    /// </summary>
    public static readonly Sprite Paw = Draw(
        Disc(4.3, 10.5, 2.3)
        + Disc(9, 5.5, 2.5)
        + Disc(15, 5.5, 2.5)
        + Disc(19.7, 10.5, 2.3)
        + "M12 11C16 11 20 18 18 20S14 20 12 20S8 22 6 20S8 11 12 11Z");
    public static readonly Sprite Tap = Draw(
        "M22.5 7.5V13H13Q10.5 13 10.5 15.5H4.5Q4.5 7.5 12.5 7.5Z "
        + "M7.5 17C8.7 18.6 10 19.7 10 21.2A2.5 2.3 0 0 1 5 21.2C5 19.7 6.3 18.6 7.5 17Z",
        line: "M10.5 3H18.5M14.5 3V7");
    public static readonly Sprite Fuel = Draw("M4 6L8 2H14V5H20V22H4Z", cut: "M8 10L16 18M16 10L8 18");
    /// <summary>
    /// The cuts at 8 and 14 divide the body, which runs from 2 to 20, into three cells of 6.
    /// </summary>
    public static readonly Sprite Battery = Draw(Slab(2, 7, 18, 10, 2), line: "M22 10.5V13.5", cut: "M8 7V17M14 7V17");

    // Weapons and tools
    public static readonly Sprite Sword = Draw("M22 2L21 7 11 16 8 13 17 3Z", line: "M5.5 12.5L11.5 18.5M8 16L3.5 20.5");
    public static readonly Sprite Knife = Draw("M22 2C22 9 17 14 13 16.5L10 13.5Z M8.7 13.7L11.5 16.5 5 22.5 2 20Z");
    public static readonly Sprite Axe =
        Draw("M11 6L15 2C16 5.5 18.5 8 22.5 8.5C22 12 19.5 14.5 16 15C15.5 11.5 14 9 11 6Z", line: "M3 21L16.5 7");
    public static readonly Sprite Pickaxe = Draw("M5 3C13 1.5 22.5 11 21 19C18 12 12 6 5 3Z", line: "M3 21L17.5 6.5");
    public static readonly Sprite Hammer = Draw("M9 6.5L14 1.5 22.5 10 17.5 15Z", line: "M3 21L14 10");
    public static readonly Sprite Pistol = Draw("M2 6H22V11H14.5L13.5 14.5H9.8L8.5 20H3L5 11H2Z", cut: "M10.8 11.8H12");
    public static readonly Sprite Rifle = Draw(
        "M.5 10H6L7 8.5H18V9.5H23.5V11.3H18V12.7H14.5L16 17.5 13.3 18.3 11.8 13H10L9 16.5H6.7L7.3 13H5.5L.5 15.5Z", line: "M9.5 6.5H13.5");
    public static readonly Sprite Shotgun = Draw("M.5 12L7 9H23.5V11.2H20V13.7H13V12.5H9L7 14 1.5 17Z");
    public static readonly Sprite Bow = Draw(line: "M5 3C16 3 21 8 21 19ZM4 20L19.5 4.5M16.5 3.5H20.5V7.5M3 17.5H6.5V21");
    public static readonly Sprite Grenade =
        Draw(Disc(11, 15, 7) + "M8.5 4H13.5V7.3H8.5Z", line: "M13 4Q20 5 20.5 12", cut: "M4 15H18M11 9V22");
    /// <summary>
    /// One cartridge drawn three times, 6.7 apart, with left edges at 3, 9.7 and 16.4. A change of
    /// shape has to be made in all three; the single cut crosses them all.
    /// </summary>
    public static readonly Sprite Ammo = Draw(
        "M3 21V9Q3 5 5.3 3Q7.6 5 7.6 9V21Z M9.7 21V9Q9.7 5 12 3Q14.3 5 14.3 9V21Z M16.4 21V9Q16.4 5 18.7 3Q21 5 21 9V21Z", cut: "M2 10H22");
    public static readonly Sprite Fist =
        Draw("M4 8Q4 5 7 5H18Q21 5 21 8V14Q21 18 17 19V22H8V19Q4 17 4 13Z", cut: "M8.5 5V9M12.7 5V10M16.8 5V10M4 12H10Q12 13 11 15");
    /// <summary>
    /// The ring spans 4.5 to 19.5, and the ticks run from 2 to 6.5 and from 17.5 to 22, so they
    /// cross it on every side.
    /// </summary>
    public static readonly Sprite Crosshair = Draw(Disc(12, 12, 1.6), line: Disc(12, 12, 7.5) + "M12 2V6.5M12 17.5V22M2 12H6.5M17.5 12H22");
    public static readonly Sprite Hand = Draw(
        "M6.5 13V5.5Q8 3 9.5 4Q11 .5 13.3 3Q15.5 1.5 16.8 4.5Q20 4 20 7V15Q20 22 13 22Q8.5 22 6 18L2.5 13Q4 10.5 6.5 13Z",
        cut: "M9.9 3V11M13.4 2V11M16.8 4V11.5");

    // Places and progress
    public static readonly Sprite Map = Draw("M2 5.5L8.5 3 15.5 5.5 22 3V18.5L15.5 21 8.5 18.5 2 21Z", cut: "M8.5 3V19M15.5 5V21");
    /// <summary>
    /// The head's arc and the hole share the centre (12, 9.3), with radii of 7.5 and 2.9, so the
    /// rim has an even width at the top.
    /// </summary>
    public static readonly Sprite Pin =
        Draw("M12 22.5C8 17.5 4.5 13.5 4.5 9.3A7.5 7.5 0 0 1 19.5 9.3C19.5 13.5 16 17.5 12 22.5Z" + Disc(12, 9.3, 2.9));
    /// <summary>
    /// The needle is symmetrical about (12, 12): every corner has its opposite, such as (16.8, 7.2)
    /// and (7.2, 16.8).
    /// </summary>
    public static readonly Sprite Compass = Draw("M16.8 7.2L14 14 7.2 16.8 10 10Z", line: Disc(12, 12, 9.5));
    public static readonly Sprite Heading = Draw("M12 2L20.5 21.5 12 17 3.5 21.5Z");
    public static readonly Sprite Campfire =
        Draw("M12 1C13 5 17 6.5 17 10.5A5 5 0 0 1 7 10.5C7 8.5 8 7.5 9 6.5L10 8C10 5 10.5 3 12 1Z", line: "M4 17L20 22M20 17L4 22");
    public static readonly Sprite Tent = Draw("M12 3L23 21H15.5L12 13.5 8.5 21H1Z");
    public static readonly Sprite Home = Draw("M12 2.5L23 12H19.5V21H14.5V15H9.5V21H4.5V12H1Z");
    public static readonly Sprite Flag = Draw("M5 3.5H20.5L17 8.5 20.5 13.5H5Z", line: "M5 3V21.5");
    /// <summary>
    /// The window is drawn anticlockwise within a clockwise body, as are the lamps that Disc makes,
    /// so all three are openings under either fill rule.
    /// </summary>
    public static readonly Sprite Car = Draw(
        "M2 12L4 10.5 6 4.5H18L20 10.5 22 12V20H18V17.5H6V20H2Z M7.5 6.5L6.3 10.3H17.7L16.5 6.5Z"
        + Disc(6, 13.9, 1.4)
        + Disc(18, 13.9, 1.4));
    public static readonly Sprite Quest = Draw(Slab(4, 2, 16, 20, 2.5), cut: "M8 7.5H16M8 12H16M8 16.5H12.5");
    public static readonly Sprite Book = Draw("M1.5 4.5Q7 2.5 11.2 5.5V21Q7 18 1.5 19.5Z M22.5 4.5Q17 2.5 12.8 5.5V21Q17 18 22.5 19.5Z");
    /// <summary>
    /// The connecting lines begin and end inside the discs, so their ends are hidden and no gaps
    /// show at the joints.
    /// </summary>
    public static readonly Sprite Skills =
        Draw(Disc(12, 5, 3.3) + Disc(5, 18.5, 3.3) + Disc(19, 18.5, 3.3), line: "M12 7V12M5 17V12H19V17");
    public static readonly Sprite Craft =
        Draw("M21.5 6.5A6 6 0 0 1 13.5 13.3L6 21A2.2 2.2 0 0 1 3 18L10.7 10.5A6 6 0 0 1 17.5 2.5L14 6.2 14.7 9.3 17.8 10Z");
    public static readonly Sprite Anvil = Draw("M1 6H7V5H22V9Q16 10 16 14L19 17V20H7V17L10 14Q10 12 7 11.5Q2.5 10.5 1 6Z");
    public static readonly Sprite Star = Draw("M12 1.8L15.2 8.4 22.4 9.4 17.2 14.5 18.4 21.7 12 18.3 5.6 21.7 6.8 14.5 1.6 9.4 8.8 8.4Z");
    public static readonly Sprite Sparkle = Draw("M12 1Q13.5 10.5 23 12Q13.5 13.5 12 23Q10.5 13.5 1 12Q10.5 10.5 12 1Z");
    public static readonly Sprite Trophy =
        Draw("M6.5 2.5H17.5V9A5.5 5.5 0 0 1 6.5 9Z M7 19H17V22H7Z", line: "M12 14V19M6 5H3Q3 11 7 11M18 5H21Q21 11 17 11");
    public static readonly Sprite Crown = Draw("M2 6L7.5 11 12 3.5 16.5 11 22 6 20 20H4Z", cut: "M4 16.5H20");
    public static readonly Sprite Upgrade = Draw(line: "M5 12L12 5 19 12M5 19L12 12 19 19");
    public static readonly Sprite Clock = Draw(line: Disc(12, 12, 9.5) + "M12 6.5V12L15.5 14.2");
    public static readonly Sprite Calendar =
        Draw(Slab(3, 4.5, 18, 17, 2.5), line: "M8 2.5V5M16 2.5V5", cut: "M3 9.5H21M8.5 15.2L11 17.7 15.5 13.2");
    /// <summary>
    /// The bars start at different heights but share a baseline, as top plus height is 21 for each:
    /// 12 + 9, 3 + 18 and 8 + 13. The gaps between them are 1.8.
    /// </summary>
    public static readonly Sprite Chart = Draw(Slab(3, 12, 4.8, 9, 1) + Slab(9.6, 3, 4.8, 18, 1) + Slab(16.2, 8, 4.8, 13, 1));

    // People
    public static readonly Sprite Person = Draw(Disc(12, 7, 4.7) + "M3.5 21.5Q3.5 13.5 12 13.5T20.5 21.5Z");
    public static readonly Sprite People =
        Draw(Disc(8.5, 7.5, 4) + Disc(17.5, 8.5, 3) + "M1 20.5Q1 13.3 8.5 13.3T16 20.5Z M15.5 13.5Q23 12.5 23 20.5H18Q18 16 15.5 13.5Z");
    /// <summary>
    /// The T command mirrors the control point before it, here (1.5, 13.7) to (16.5, 13.7), so the
    /// right shoulder follows the left one without being written out.
    /// </summary>
    public static readonly Sprite AddPerson = Draw(Disc(9, 7.5, 4.3) + "M1.5 21Q1.5 13.7 9 13.7T16.5 21Z", line: "M19.5 7V13M16.5 10H22.5");
    public static readonly Sprite Chat =
        Draw("M5 3H19Q22 3 22 6V14Q22 17 19 17H11L6 21.5V17H5Q2 17 2 14V6Q2 3 5 3Z", cut: "M7 8H17M7 12H13.5");
    public static readonly Sprite Send = Draw("M2.5 3L22.5 12 2.5 21 5 12Z", cut: "M4 12H12");
    public static readonly Sprite Mail = Draw(Slab(2, 4.5, 20, 15, 2.5), cut: "M3 6.5L12 13 21 6.5");
    /// <summary>
    /// The radius is half the width, which gives the body round ends. The holder is a half circle
    /// from 5 to 19 whose lowest point is at 18, where the stand begins.
    /// </summary>
    public static readonly Sprite Microphone = Draw(Slab(8.5, 1.5, 7, 13, 3.5), line: "M5 11A7 7 0 0 0 19 11M12 18V22");
    public static readonly Sprite Speaker = Draw("M2 8.5H6.5L12.5 3.5V20.5L6.5 15.5H2Z", line: "M16 9Q18 12 16 15M19 5.5Q24 12 19 18.5");
    public static readonly Sprite Globe = Draw(line: Disc(12, 12, 9.5) + "M2.5 12H21.5M12 2.5Q4.5 12 12 21.5Q19.5 12 12 2.5");
    public static readonly Sprite Signal = Draw(line: "M4 20V17M9.3 20V13M14.7 20V8.5M20 20V4");

    // Commands
    public static readonly Sprite Settings = Draw(
        Disc(12, 12, 7.6) + Disc(12, 12, 3.3),
        line: "M11 3H13V5H11ZM11 19H13V21H11ZM3.7 8.4L4.7 6.6 6.4 7.6 5.4 9.4Z"
        + "M20.3 8.4L19.3 6.6 17.6 7.6 18.6 9.4ZM3.7 15.6L4.7 17.4 6.4 16.4 5.4 14.6ZM20.3 15.6L19.3 17.4 17.6 16.4 18.6 14.6Z");
    /// <summary>
    /// The shackle's legs are 8 apart, twice the arc's radius of 4, and end at y = 10, the top edge
    /// of the body.
    /// </summary>
    public static readonly Sprite Lock = Draw(Slab(4, 10, 16, 12, 2.5), line: "M8 10V7A4 4 0 0 1 16 7V10", cut: "M12 14.5V17.5");
    public static readonly Sprite Close = Draw(line: "M5.5 5.5L18.5 18.5M18.5 5.5L5.5 18.5");
    public static readonly Sprite Check = Draw(line: "M4.5 12.5L9.5 17.5 19.5 6.5");
    public static readonly Sprite Plus = Draw(line: "M12 4.5V19.5M4.5 12H19.5");
    public static readonly Sprite Minus = Draw(line: "M4.5 12H19.5");
    public static readonly Sprite Menu = Draw(line: "M4 6H20M4 12H20M4 18H20");
    public static readonly Sprite Left = Draw(line: "M15 5L8 12 15 19");
    public static readonly Sprite Right = Draw(line: "M9 5L16 12 9 19");
    /// <summary>
    /// In SVG, y grows downwards, so the tip of an upward arrow has the smaller value, 8 against
    /// 15. Down is the same shape with y replaced by 24 - y, as Right is Left with x so replaced.
    /// </summary>
    public static readonly Sprite Up = Draw(line: "M5 15L12 8 19 15");
    public static readonly Sprite Down = Draw(line: "M5 9L12 16 19 9");
    public static readonly Sprite ArrowLeft = Draw(line: "M20 12H4M11 5L4 12 11 19");
    public static readonly Sprite ArrowRight = Draw(line: "M4 12H20M13 5L20 12 13 19");
    public static readonly Sprite ArrowUp = Draw(line: "M12 20V4M5 11L12 4 19 11");
    public static readonly Sprite ArrowDown = Draw(line: "M12 4V20M5 13L12 20 19 13");
    public static readonly Sprite Swap = Draw(line: "M4 8H20M16 4L20 8 16 12M20 16H4M8 12L4 16 8 20");
    public static readonly Sprite Refresh = Draw(line: "M20 14A8.2 8.2 0 1 1 19 7.8M20 3V8.5H14.5");
    public static readonly Sprite Play = Draw("M6.5 3.5L20.5 12 6.5 20.5Z");
    public static readonly Sprite Search = Draw(line: Disc(10.5, 10.5, 6.8) + "M15.5 15.5L21 21");
    public static readonly Sprite Edit = Draw("M3 21L4 15.5 17 2.5 21.5 7 8.5 20Z", cut: "M14 5.5L18.5 10");
    public static readonly Sprite Trash = Draw("M5 8.5H19L18 22H6Z", line: "M4 5.5H20M9.5 5V3H14.5V5", cut: "M10 12V18.5M14 12V18.5");
    public static readonly Sprite Save = Draw("M3 3H17L21 7V21H3Z" + Disc(12, 15, 3), cut: "M7.5 3V8H15V3");
    public static readonly Sprite Exit = Draw(line: "M10 3.5H4V20.5H10M9.5 12H21M16.5 7.5L21 12 16.5 16.5");
    public static readonly Sprite Power = Draw(line: "M12 2.5V11.5M7 6A8.3 8.3 0 1 0 17 6");
    /// <summary>
    /// Three nested shapes: the white is solid, the iris between radii 4.7 and 2.5 is open, and the
    /// pupil is solid again.
    /// </summary>
    public static readonly Sprite Eye = Draw("M1 12Q5 4.5 12 4.5T23 12Q19 19.5 12 19.5T1 12Z" + Disc(12, 12, 4.7) + Disc(12, 12, 2.5));
    /// <summary>
    /// The second cut is 0.2 long and makes the dot of the letter.
    /// </summary>
    public static readonly Sprite Info = Draw(Disc(12, 12, 10), cut: "M12 11V17M12 7.2V7.4");
    public static readonly Sprite Help = Draw(Disc(12, 12, 10), cut: "M9 9.3A3 3 0 1 1 13.3 12Q12 12.6 12 14M12 17.3V17.5");
    public static readonly Sprite Warning =
        Draw("M10.5 3.3Q12 1.3 13.5 3.3L22.5 19Q23.3 21 21 21H3Q.7 21 1.5 19Z", cut: "M12 8.5V13.8M12 17.3V17.5");
    public static readonly Sprite Exclamation = Draw("M9.5 2H14.5L13.7 15.5H10.3Z" + Disc(12, 19.8, 2.4));
    public static readonly Sprite Bell = Draw("M12 2.5Q18.5 3 18.5 10V14L21 18H3L5.5 14V10Q5.5 3 12 2.5Z", line: "M10.5 21H13.5");
    public static readonly Sprite Dot = Draw(Disc(12, 12, 6));
    public static readonly Sprite Diamond = Draw("M12 2L22 12 12 22 2 12Z");

    // Keys and buttons
    public static readonly Sprite Keyboard =
        Draw(Slab(1.5, 5.5, 21, 13, 2.5), cut: "M5.5 9.5H5.7M9.7 9.5H9.9M14 9.5H14.2M18.3 9.5H18.5M7.5 14.5H16.5");
    /// <summary>
    /// Slab as a line gives an outline, where the same path passed as the fill would give a solid
    /// key.
    /// </summary>
    public static readonly Sprite KeyCap = Draw(line: Slab(3, 3, 18, 18, 4) + "M7 17H17");
    /// <summary>
    /// The mirror image of MouseRight, with x replaced by 24 - x: the body runs from 7 to 22 here
    /// and from 2 to 17 there. Edit them as a pair.
    /// </summary>
    public static readonly Sprite MouseLeft =
        Draw("M14.5 1.5V12H7V9Q7 1.5 14.5 1.5Z", line: Slab(7, 2, 15, 20.5, 7.5) + "M7.5 12H21.5M4 4.2L1.5 2.2M3.6 8.5H0.8");
    public static readonly Sprite MouseRight =
        Draw("M9.5 1.5V12H17V9Q17 1.5 9.5 1.5Z", line: Slab(2, 2, 15, 20.5, 7.5) + "M2.5 12H16.5M20 4.2L22.5 2.2M20.4 8.5H23.2");
    public static readonly Sprite MouseWheel = Draw(line: Slab(5.5, 2.5, 13, 19, 6.5) + "M12 7V11");
    public static readonly Sprite Gamepad = Draw(
        "M7 5.5H17Q21.5 5.5 23 16Q23 21 18.5 18.5L16 16H8L5.5 18.5Q1 21 1 16Q2.5 5.5 7 5.5Z",
        cut: "M7.3 8.7V12.7M5.3 10.7H9.3M15.5 12H15.6M18 9.5H18.1");
    /// <summary>
    /// The field is named for the button's place on the pad, while the cut draws the letter A: two
    /// legs that meet at (12, 6.5) and a bar at 13.5.
    /// </summary>
    public static readonly Sprite PadSouth = Draw(Disc(12, 12, 10.5), cut: "M8 16.5L12 6.5 16 16.5M9.5 13.5H14.5");
    public static readonly Sprite PadEast = Draw(Disc(12, 12, 10.5), cut: "M9 7H12.5A2.4 2.4 0 0 1 12.5 11.8H9H13A2.6 2.6 0 0 1 13 17H9Z");
    public static readonly Sprite PadWest = Draw(Disc(12, 12, 10.5), cut: "M8.3 7.3L15.7 16.7M15.7 7.3L8.3 16.7");
    public static readonly Sprite PadNorth = Draw(Disc(12, 12, 10.5), cut: "M8.2 7.3L12 12.5 15.8 7.3M12 12.5V17");
    public static readonly Sprite PadLeftShoulder = Draw(Slab(1, 5, 22, 14, 5), cut: "M9.5 8.5V15.5H14.5");
    public static readonly Sprite PadRightShoulder =
        Draw(Slab(1, 5, 22, 14, 5), cut: "M9.5 15.5V8.5H12.5A2 2 0 0 1 12.5 12.5H9.5M12.3 12.5L14.7 15.5");
    public static readonly Sprite PadLeftTrigger = Draw("M5 21V9Q5 2.5 12 2.5T19 9V21Z", cut: "M10 9V17H14.5");
    public static readonly Sprite PadRightTrigger =
        Draw("M5 21V9Q5 2.5 12 2.5T19 9V21Z", cut: "M9.7 17V9H12.5A2.2 2.2 0 0 1 12.5 13.4H9.7M12.3 13.4L14.7 17");
    /// <summary>
    /// Half a unit larger on the outside than CrossEdge, because a fill ends at its path, while a
    /// line spreads to both sides of it.
    /// </summary>
    public static readonly Sprite PadCross = Draw("M8.5 2H15.5V8.5H22V15.5H15.5V22H8.5V15.5H2V8.5H8.5Z" + Disc(12, 12, 1.8));
    /// <summary>
    /// The filled arm narrows to a point at the centre, (12, 12). PadRight and PadLeft use the same
    /// arm turned to their own side.
    /// </summary>
    public static readonly Sprite PadUp = Draw("M8.5 2H15.5V8.5L12 12 8.5 8.5Z", line: CrossEdge);
    public static readonly Sprite PadRight = Draw("M22 8.5V15.5H15.5L12 12 15.5 8.5Z", line: CrossEdge);
    public static readonly Sprite PadLeft = Draw("M2 8.5V15.5H8.5L12 12 8.5 8.5Z", line: CrossEdge);
    public static readonly Sprite PadStick = Draw(Disc(12, 12, 5.5), line: Disc(12, 12, 9.7));
    public static readonly Sprite PadLeftStick = Draw(Disc(12, 12, 8), line: Disc(12, 12, 10.8), cut: "M10 8V16H14.3");
    public static readonly Sprite PadRightStick =
        Draw(Disc(12, 12, 8), line: Disc(12, 12, 10.8), cut: "M9.8 16V8H12.5A2.2 2.2 0 0 1 12.5 12.4H9.8M12.4 12.4L14.8 16");
    public static readonly Sprite PadL3 =
        Draw(Disc(12, 12, 11.5), cut: "M6.3 7.5V16.5H10.5M13.2 7.5H17.8L15 11A2.8 2.8 0 1 1 13 15.6");
    public static readonly Sprite PadR3 = Draw(
        Disc(12, 12, 11.5), cut: "M5.5 16.5V7.5H8.3A2.3 2.3 0 0 1 8.3 12H5.5M8.2 12L10.8 16.5M13.7 7.5H18.3L15.5 11A2.8 2.8 0 1 1 13.5 15.6");
    /// <summary>
    /// Uses the whole width of the grid, 0 to 24, with a radius of half the height, so the ends are
    /// half circles.
    /// </summary>
    public static readonly Sprite PadSelect = Draw(
        Slab(0, 5, 24, 14, 7),
        cut: "M8 9H6.2A1.5 1.5 0 0 0 6.2 12H6.8A1.5 1.5 0 0 1 6.8 15H5M13.6 9H10.8V15H13.6M10.8 12H13M16.4 9V15H19.2");

    /// <summary>Makes an icon, named after the field that it initialises.</summary>
    public static Sprite Draw(string fill = "", string line = "", string cut = "", [CallerMemberName] string name = "") =>
        Markup.Sprites[name] = new VectorSprite(name, fill, line, cut);

    /// <summary>An icon that keeps this colour in images that code fills with all kinds of pictures.</summary>
    public static Sprite In(this Sprite icon, Color color) => ((VectorSprite)icon).In(color);

    /// <summary>Path data for a circle.</summary>
    public static string Disc(double x, double y, double radius) =>
        FormattableString.Invariant($"M{x - radius} {y}a{radius} {radius} 0 1 0 {2 * radius} 0a{radius} {radius} 0 1 0 {-2 * radius} 0Z");

    /// <summary>Path data for a rectangle with round corners.</summary>
    public static string Slab(double x, double y, double width, double height, double radius)
    {
        // The straight stretches between the corners. The radius may be at most half the shorter
        // side: at exactly half, a stretch is 0 and the end is round; beyond it, the length turns
        // negative and the outline crosses itself.
        var (across, down) = (width - 2 * radius, height - 2 * radius);
        // Starts after the top left corner and goes clockwise with relative commands. Slab(4, 10,
        // 16, 12, 2.5) begins M6.5 10h11, turns the corner and goes down with v7.
        return FormattableString.Invariant($"M{x + radius} {y}h{across}{Turn(1, 1)}v{down}{Turn(-1, 1)}")
            + FormattableString.Invariant($"h{-across}{Turn(-1, -1)}v{-down}{Turn(1, -1)}Z");

        // A quarter circle to the next side; the signs say which way it moves, so (1, 1) is the
        // top right corner. It needs its own invariant formatting, because the caller receives it
        // as finished text, and a decimal comma would break the path.
        string Turn(int right, int lower) => FormattableString.Invariant($"a{radius} {radius} 0 0 1 {right * radius} {lower * radius}");
    }
}
