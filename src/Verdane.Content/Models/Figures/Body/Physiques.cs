/*
 * Presets for Physique, which multiplies or shifts the points of a finished figure by them.
 * Whatever a preset leaves out keeps the default there: 1.1 for Head, 0 for Bust, Belly and Hump,
 * 1 for the other factors.
 */
namespace Verdane.Content.Models;

/// <summary>Builds other than the two standard ones, from the merely stocky to the monstrous.</summary>
public static class Physiques
{
    public static readonly Physique Burly = new()
    {
        Shoulders = 1.1f, Chest = 1.14f, Waist = 1.15f, Hips = 1.05f, Arms = 1.22f, Legs = 1.08f, Jaw = 1.1f,
    };

    public static readonly Physique Stout = new()
    {
        Chest = 1.05f, Waist = 1.28f, Hips = 1.15f, Belly = 0.06f, Shoulders = 1.06f, Jaw = 1.12f,
    };

    public static readonly Physique Slight = new()
    {
        Shoulders = 0.93f, Chest = 0.9f, Waist = 0.9f, Hips = 0.94f, Arms = 0.86f, Legs = 0.9f, Jaw = 0.92f,
    };

    public static readonly Physique Wasted = new()
    {
        Chest = 0.95f, Waist = 0.88f, Arms = 0.9f, Legs = 0.92f, ArmLength = 1.06f, Hump = 0.02f,
    };

    public static readonly Physique Heavy = new()
    {
        Chest = 1.1f, Waist = 1.3f, Hips = 1.15f, Belly = 0.07f, Shoulders = 1.1f, Arms = 1.1f,
    };

    /// <summary>
    /// Thin arms do not shrink the hands as far: Physique keeps their girth at 0.95 or more.
    /// </summary>
    public static readonly Physique Gaunt = new()
    {
        Chest = 0.9f, Waist = 0.62f, Hips = 0.85f, Arms = 0.74f, Legs = 0.78f, ArmLength = 1.25f, Shoulders = 0.9f, Jaw = 0.85f,
    };

    /// <summary>
    /// Depth follows only 0.8 of the girth, so a waist of 2.3 is 2.04 times as deep, before the
    /// belly is added in front.
    /// </summary>
    public static readonly Physique Bloated = new()
    {
        Chest = 1.4f, Waist = 2.3f, Hips = 1.5f, Belly = 0.13f, Shoulders = 1.3f, Arms = 0.85f, Legs = 1.05f, Jaw = 1.4f, Hump = 0.04f,
    };

    public static readonly Physique Brawny = new()
    {
        Shoulders = 1.4f, Chest = 1.45f, Waist = 1.3f, Hips = 1.2f, Arms = 1.65f, Legs = 1.3f, Jaw = 1.25f, Hump = 0.04f,
    };

    public static readonly Physique Towering = new()
    {
        Shoulders = 1.55f, Chest = 1.6f, Waist = 1.15f, Hips = 1.15f, Arms = 1.7f, ArmLength = 1.22f, Legs = 1.3f, Jaw = 1.2f, Hump = 0.07f,
    };

    /// <summary>
    /// Legs above 1 also move apart, here by 0.5 * 0.08 = 0.04 metres on each side, to make room
    /// for their girth.
    /// </summary>
    public static readonly Physique Hulking = new()
    {
        Shoulders = 1.85f, Chest = 1.85f, Waist = 1.5f, Hips = 1.35f, Arms = 2.2f, ArmLength = 1.28f, Legs = 1.5f, Head = 0.95f, Jaw = 1.3f,
        Hump = 0.13f, Belly = 0.03f,
    };
}
