/*
 * Defines cartons of ammunition, loose rounds and arrows as models built from simple shapes.
 * Carton draws a box and repeats one round across it in two rows. Rounds are modelled upright,
 * which suits the cartons, and the loose pieces are turned by 90 degrees to lie along +Z.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Ammunition, boxed and loose. Loose rounds fly along +Z.</summary>
public static class AmmoModels
{
    public static readonly Model PistolAmmo = new("Pistol ammo", m => Carton(m, Blue, "9", 4, () => Round(m, 0.07f, 0.014f)));
    public static readonly Model RifleAmmo = new("Rifle ammo", m => Carton(m, Olive, "556", 5, () => Round(m, 0.11f, 0.011f)));
    public static readonly Model SniperAmmo = new("Sniper ammo", m => Carton(m, Gunmetal, "50", 3, () => Round(m, 0.16f, 0.017f)));
    public static readonly Model ShotgunAmmo = new("Shotgun ammo", m => Carton(m, Khaki, "12", 4, () => Shell(m)));
    /// <summary>
    /// The outline turns back down inside the mouth, which gives the case a rim and makes it look
    /// hollow.
    /// </summary>
    public static readonly Model Casing = new("Casing", m =>
        m.Lathe([(0.008f, 0), (0.008f, 0.037f), (0.006f, 0.042f), (0.005f, 0.038f)], Gold, 6).Turn(x: 90));
    public static readonly Model ShotgunShell = new("Shotgun shell", m => Shell(m).Turn(x: 90));

    /// <summary>The nock is at the origin.</summary>
    public static readonly Model Arrow = new("Arrow", m => m.Group(() =>
    {
        m.Cylinder(0.008f, 0.66f, WoodLight, 5);
        m.Cone(0.028f, 0.09f, Chrome, 4).At(0, 0.65f, 0);
        m.Extrude([(0, 0.03f), (0.04f, 0.01f), (0.036f, 0.1f), (0, 0.15f)], 0.004f, Red).Around(3);
        // Marks the point of the head, 0.65 + 0.09 up. Its own turn cancels that of the whole
        // arrow.
        m.Mark(ItemMarks.Tip).Turn(x: -90).At(0, 0.74f, 0);
    }).Turn(x: 90));

    /// <summary>
    /// An arrow of true thickness. Close to the eye, the feathers of the one that is seen from above would hide what is aimed at.
    /// </summary>
    public static readonly Model SlimArrow = new("Slim arrow", m => m.Add(Arrow).Scale(0.42f, 0.42f, 1));

    public static readonly Model Arrows = new("Arrows", m =>
    {
        // Moves each arrow back by half its length first, so that the three cross at their
        // middles.
        for (var arrow = -1; arrow <= 1; arrow++)
            m.Add(Arrow).At(0, 0, -0.37f).Turn(x: arrow * 10);
        m.Rod(-0.03f, 0.03f, 0.022f, Leather, 0);
    });

    private static void Carton(MeshBuilder m, Color color, string calibre, int across, Action round)
    {
        // Four across gives a step of 0.035 and a first round at -0.0525, which centres the row.
        // MirrorZ adds the second row.
        var step = 0.14f / across;
        m.Block(0.16f, 0.075f, 0.09f, color, 0.005f);
        m.Text(calibre, 0.045f, Cream).At(0, 0.038f, 0.046f);
        m.Group(round).At(-step * (across - 1) / 2, 0.055f, -0.02f).Repeat(across, x: step).MirrorZ();
    }

    /// <summary>
    /// Case and bullet meet at 0.7 of the length with the same radius, so no gap shows.
    /// </summary>
    private static Piece Round(MeshBuilder m, float length, float radius) => m.Group(() =>
    {
        m.Lathe([(radius, 0), (radius, length * 0.62f), (radius * 0.75f, length * 0.7f)], Gold, 6);
        m.Lathe([(radius * 0.75f, length * 0.7f), (radius * 0.6f, length * 0.87f), (0, length)], Copper, 6);
    });

    private static Piece Shell(MeshBuilder m) => m.Group(() =>
    {
        m.Cylinder(0.015f, 0.06f, Red);
        m.Cylinder(0.016f, 0.018f, Gold).At(0, 0.06f, 0);
    });
}
