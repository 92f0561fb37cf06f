/*
 * Colours the terrain and sets how much grows on it, from the finished heights and the noise of
 * Landform and Banks. Paint turns influences such as sand, slope and shelter into shares from 0 to
 * 1, layers the colours by them and thins the grass. Heights must be complete first, because slope
 * and relief read neighbouring points. Colors and Growth are overwritten outright, so Ground.Wear
 * and Ground.Stain, which modify them, have to come later.
 */
namespace Verdane.Content.Scenes;

/// <summary>Gives untouched ground its colour and its grass.</summary>
internal static class GroundCover
{
    private static readonly Color ForestFloor = Palette.GrassDark.Mix(Palette.Mud, 0.22f);
    private static readonly Color Moor = Palette.Moss.Mix(Palette.Driftwood, 0.4f).Tone(0.92f);
    private static readonly Color DryCrest = Palette.GrassDry.Mix(Palette.Straw, 0.3f);
    private static readonly Color Hollow = Palette.GrassDark.Tone(0.72f);
    private static readonly Color Earth = Palette.Dirt.Mix(Palette.Rock, 0.4f).Tone(0.8f);
    private static readonly Color WetSand = Palette.Sand.Mix(Palette.Dirt, 0.4f);

    /// <summary>
    /// Visits run on several threads at once. Each writes just its own index and reads heights that
    /// nothing changes here, so no lock is needed.
    /// </summary>
    public static void Paint(Ground ground) => Ground.ForEachPoint((index, spot) =>
    {
        var height = ground.Heights[index];
        var woodland = Landform.Woodland(spot);
        var bare = Scalar.Smooth(0.15f, 0.2f, Landform.Wobble(spot, 11, 12));
        var sand = Landform.Sandiness(spot, height);
        var bank = Scalar.Smooth(3, 0.5f, Landform.FromLake(spot));
        var rock = Scalar.Smooth(0.84f, 0.78f, ground.NormalAt(spot).Y);

        var relief = ReliefAt(ground, spot);
        var crest = Scalar.Smooth(0.06f, 0.4f, relief);
        var hollow = Scalar.Smooth(-0.06f, -0.4f, relief);
        // Banks knows only the noise, so the real slope is checked too: a bank that a place has
        // levelled shows no earth.
        var face = Banks.FaceAt(spot) * Scalar.Smooth(0.97f, 0.9f, ground.NormalAt(spot).Y);

        // Later layers cover earlier ones, so rock wins over sand and sand over grass. Sand brings
        // alpha 0, because alpha stores how firm the ground is.
        var color = Palette.Grass
            .Mix(Palette.GrassDry, Dryness(spot) * 0.75f)
            .Mix(Moor, Island.DangerAt(spot.OnGround()) * 0.8f)
            .Mix(ForestFloor, woodland * 0.7f)
            .Mix(Palette.Dirt.Mix(Palette.Mud, woodland * 0.6f), bare * 0.6f)
            .Mix(DryCrest, crest * 0.65f)
            .Mix(Hollow, hollow * 0.7f)
            .Mix(Earth, face * 0.85f)
            .Mix(SandAt(spot, height).WithAlpha(0), sand)
            .Mix(WetSand.Mix(Palette.Moss, 0.25f), bank)
            .Mix(RockAt(spot, height), rock);
        ground.Colors[index] = color.Tone(1 + Landform.Wobble(spot, 5, 13) * float.Lerp(0.36f, 0.22f, sand));
        // As a product, a full share of sand, lake bank or rock leaves nothing, while full
        // bareness and woodland together leave 0.7 * 0.65 less than all: 0.3 * 0.65, about 0.2.
        ground.Growth[index] = (1 - sand) * (1 - bank) * (1 - rock) * (1 - bare * 0.7f) * (1 - face * 0.8f) * (1 - woodland * 0.35f);
    });

    /// <summary>How far a point stands out above its surroundings; below 0 it is sheltered by them.</summary>
    private static float ReliefAt(Ground ground, Vector2 spot)
    {
        // On an even slope opposite points cancel out, so the relief is 0 however steep it is.
        const int Directions = 6;
        var around = 0f;
        for (var i = 0; i < Directions; i++)
            around += ground.HeightAt(spot + Vector2.UnitX.Rotated(i * 360f / Directions) * 3.6f);
        return ground.HeightAt(spot) - around / Directions;
    }

    public static float Dryness(Vector2 spot) => Scalar.Smooth(-0.05f, 0.25f, Landform.Wobble(spot, 34, 11));

    /// <summary>From 0 to 1 along the line that the last high tide has left.</summary>
    public static float TideMark(Vector2 spot, float height) =>
        Scalar.Smooth(0.13f, 0.03f, MathF.Abs(height - 0.85f - Landform.Wobble(spot, 9, 25) * 0.8f));

    /// <summary>Wet near the water and along the tide's line, and in lighter and darker drifts above it.</summary>
    private static Color SandAt(Vector2 spot, float height)
    {
        var drift = Scalar.Smooth(-0.12f, 0.14f, Landform.Wobble(spot, 13, 26));
        return Palette.Sand.Mix(WetSand, 0.5f * drift).Tone(1.07f - 0.08f * drift)
            .Mix(WetSand, TideMark(spot, height) * 0.4f)
            .Mix(WetSand.Tone(0.8f), Scalar.Smooth(0.62f, 0.25f, height + Landform.Wobble(spot, 6, 27) * 0.5f));
    }

    /// <summary>
    /// The sine gives level bands that repeat about every 2.5 metres of height, with a tone between
    /// 0.82 and 1.02.
    /// </summary>
    private static Color RockAt(Vector2 spot, float height) =>
        (Vector2.Distance(spot, Places.Quarry.Spot) < 50 ? Palette.Sandstone : Palette.Rock).Tone(0.92f + 0.1f * MathF.Sin(height * 2.5f));
}
