using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Single rounds at their true size, for hands that load them. They point along +Z, and their rims are at the origin.</summary>
public static class Cartridges
{
    private const float RifleNeck = 0.0042f;

    public static readonly Model Revolver = new("Revolver round", m => Round(m, 0.0055f, 0.034f, 0.042f));
    public static readonly Model Pistol = new("Pistol round", m => Round(m, 0.005f, 0.019f, 0.029f));
    public static readonly Model PistolCase = new("Pistol case", m => SpentCase(m, 0.005f, 0.019f));
    public static readonly Model Rifle = new("Rifle round", m => Round(m, 0.006f, 0.052f, 0.072f, RifleNeck));
    public static readonly Model RifleCase = new("Rifle case", m => SpentCase(m, 0.006f, 0.052f, RifleNeck));
    public static readonly Model Shell = new("Shotgun shell in hand", m => m.Group(() =>
    {
        ShellBase(m);
        m.Lathe([(0.0096f, 0.018f), (0.0096f, 0.064f), (0.007f, 0.067f)], Red, 10);
    }).Turn(x: 90));

    public static readonly Model ShellCase = new("Spent shell", m => m.Group(() =>
    {
        ShellBase(m);
        m.Lathe([(0.0096f, 0.018f), (0.0101f, 0.068f), (0.0088f, 0.069f), (0.0084f, 0.02f)], Red, 10);
    }).Turn(x: 90));

    /// <summary>Six rounds on a star, as they go into a cylinder all at once.</summary>
    public static readonly Model SpeedLoader = new("Speed loader", m => m.Group(() =>
    {
        m.Cylinder(0.0085f, 0.003f, Iron, 8);
        m.Cylinder(0.0045f, 0.012f, Gunmetal, 8).At(0, -0.012f, 0);
        m.Cylinder(0.0075f, 0.005f, Gunmetal, 8, 0.001f).At(0, -0.016f, 0);
    }).Turn(x: 90));

    /// <summary>A strip that holds rounds in a row, one above the other.</summary>
    public static Model Strip(string name, int rounds, float step, float rim) => new(name, m =>
    {
        m.Box(rim * 1.5f, step * rounds + 0.006f, 0.004f, Iron, 0.001f).At(0, -step * (rounds - 1) / 2, -0.001f);
        m.Box(rim * 2.2f, 0.008f, 0.012f, Iron, 0.002f).At(0, -step * (rounds - 0.35f), 0.003f);
    });

    /// <summary>What a kind of gun is loaded with, and what a shot leaves of it.</summary>
    public static (Model Live, Model Spent) Of(WeaponTypes gun) => gun switch
    {
        WeaponTypes.Pistol => (Pistol, PistolCase),
        WeaponTypes.Shotgun => (Shell, ShellCase),
        _ => (Rifle, RifleCase),
    };

    private static void ShellBase(MeshBuilder m) =>
        m.Lathe([(0.0112f, 0), (0.0112f, 0.0022f), (0.0098f, 0.0024f), (0.0098f, 0.018f)], Gold, 10);

    private static void Round(MeshBuilder m, float radius, float caseLength, float length, float? neck = null) => m.Group(() =>
    {
        var mouth = Case(m, radius, caseLength, neck);
        m.Lathe([(mouth * 0.94f, caseLength), (mouth * 0.85f, caseLength + (length - caseLength) * 0.5f), (mouth * 0.2f, length)], Copper, 8);
    }).Turn(x: 90);

    private static void SpentCase(MeshBuilder m, float radius, float length, float? neck = null) => m.Group(() =>
    {
        var mouth = Case(m, radius, length, neck);
        m.Cylinder(mouth * 0.9f, 0.0004f, Black, 8).At(0, length - 0.0006f, 0);
    }).Turn(x: 90);

    /// <summary>Returns how wide it is where the bullet goes.</summary>
    private static float Case(MeshBuilder m, float radius, float length, float? neck = null)
    {
        var mouth = neck ?? radius * 0.96f;
        m.Lathe([(radius * 1.1f, 0), (radius * 1.1f, 0.0014f), (radius, 0.0018f), (radius, length * 0.8f), (mouth, length * 0.88f),
            (mouth, length)], Gold, 8);
        return mouth;
    }
}
