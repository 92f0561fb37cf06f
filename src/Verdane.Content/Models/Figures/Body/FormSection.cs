namespace Verdane.Content.Models;

/// <summary>A level slice of a <see cref="BodyForm"/>. <paramref name="Rise"/> is how far its surface faces up (1) or down (-1).</summary>
internal readonly record struct FormSection(float Y, float HalfWidth, float HalfDepth, float Z = 0, float Rise = 0, float X = 0)
{
    public static FormSection Lerp(FormSection from, FormSection to, float share) => new(
        float.Lerp(from.Y, to.Y, share),
        float.Lerp(from.HalfWidth, to.HalfWidth, share),
        float.Lerp(from.HalfDepth, to.HalfDepth, share),
        float.Lerp(from.Z, to.Z, share),
        float.Lerp(from.Rise, to.Rise, share),
        float.Lerp(from.X, to.X, share));
}
