using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Pictures for a <see cref="SurfaceMark"/>.</summary>
public static class DecalMaterials
{
    private const int Size = 96;

    /// <summary>Drawn before all else that is blended, so that a street full of them is one draw call.</summary>
    public static readonly Material BulletHole = Stain("Bullet hole", order: -1, colorAt: point =>
        Black.Mix(Gravel, Scalar.Smooth(0.3f, 0.45f, point.Length())).WithAlpha(Scalar.Smooth(0.85f, 0.55f, Ragged(point, 0.2f))));

    public static readonly Material BloodSplat =
        Stain("Blood", point => Blood.Tone(0.65f + 0.4f * point.Length()).WithAlpha(0.9f * Splat(point)));

    public static readonly Material AcidSplat =
        Stain("Acid", point => Toxic.Tone(1 - 0.4f * point.Length()).WithAlpha(0.8f * Splat(point)));

    public static readonly Material Scorch =
        Stain("Scorch", point => Black.Mix(Bark, 0.35f).WithAlpha(0.85f * Scalar.Smooth(0.9f, 0.3f, Ragged(point, 0.08f))));

    public static readonly Material Slash = Stain("Slash", point =>
        WoodDark.Tone(0.5f)
            .WithAlpha(Scalar.Smooth(0, 0.04f, 0.12f * (0.9f - point.X * point.X) - MathF.Abs(point.Y - 0.15f * point.X * point.X))));

    /// <summary>Ground that is about to be struck: a rim, and a faint glow that grows towards it.</summary>
    public static readonly Material Danger = Stain("Danger", isLit: false, colorAt: point =>
    {
        var fromMiddle = point.Length();
        var strength = MathF.Max(0.35f * fromMiddle * fromMiddle, 0.9f * Scalar.Smooth(0.9f, 0.94f, fromMiddle));
        return Color.Hex(0xFF3B2F).WithAlpha(strength * Scalar.Smooth(1, 0.97f, fromMiddle));
    });

    /// <summary>Paints from points that run from -1 to 1 across the picture.</summary>
    private static Material Stain(string name, Func<Vector2, Color> colorAt, int order = 0, bool isLit = true) => new()
    {
        Name = name,
        Blend = BlendMode.Alpha,
        Order = order,
        IsLit = isLit,
        Texture = Texture.Paint(Size, Size, uv => colorAt(uv * 2 - Vector2.One)),
    };

    /// <summary>The distance from the middle, stretched differently in each direction.</summary>
    private static float Ragged(Vector2 point, float roughness)
    {
        var angle = MathF.Atan2(point.Y, point.X);
        return point.Length() * (1 + roughness * (MathF.Sin(angle * 3) + MathF.Sin(angle * 7 + 1) + MathF.Sin(angle * 13) * 0.6f) / 2);
    }

    private static float Splat(Vector2 point)
    {
        var cover = Scalar.Smooth(0.5f, 0.46f, Ragged(point, 0.3f));
        for (var drop = 0; drop < 12; drop++)
        {
            var centre = new Vector2(0.55f + 0.3f * Hash.Unit(drop, 1), 0).Rotated(drop * 137);
            var radius = 0.04f + 0.07f * Hash.Unit(drop, 2);
            cover = MathF.Max(cover, Scalar.Smooth(radius, radius - 0.03f, Vector2.Distance(point, centre)));
        }

        return cover;
    }
}
