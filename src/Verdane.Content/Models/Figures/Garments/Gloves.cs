/*
 * Gloves are the bare hand modelled again slightly larger; full ones add a cuff and hide the hands
 * beneath, while fingerless ones cover the palm and hide nothing.
 */
namespace Verdane.Content.Models;

public static class Gloves
{
    public static readonly Garment Fingerless = new("FingerlessGloves", GarmentSlot.Gloves, Palette.Gunmetal, (m, color) =>
        BareBody.Palm(m, color, 0.006f).At(0, -0.003f, 0).BothSides());

    public static readonly Garment Work = Full("WorkGloves", Palette.Straw, cuff: 0.94f);

    public static readonly Garment Gauntlets = Full("Gauntlets", Palette.Leather, cuff: 1.04f);

    /// <summary>
    /// The cuff is the height where the sleeve ends, measured up from 0.865.
    /// </summary>
    private static Garment Full(string name, Color color, float cuff) => new(name, GarmentSlot.Gloves, color, (m, dyed) =>
    {
        BareBody.Hands(m, dyed, 0.002f);
        Anatomy.Arm.Shell(m, dyed.Tone(0.8f), 0.865f, cuff, 0.024f, flare: -0.004f).BothSides();
    }) { Hides = BodyRegion.Hands };
}
