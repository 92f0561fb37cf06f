namespace Verdane.Engine.Physics;

/// <summary>A cube of space, for the colliders of one role and about one size whose middles are in it.</summary>
internal readonly record struct SpotKey(ColliderRole Role, int Scale, int X, int Y, int Z)
{
    public static SpotKey Of(ColliderRole role, Bounds bounds)
    {
        var size = bounds.Size;
        var scale = Scalar.Ceiling(MathF.Log2(2 * MathF.Max(size.X, MathF.Max(size.Y, size.Z))));
        return new SpotKey(role, scale, 0, 0, 0).At(bounds.Center);
    }

    public SpotKey At(Vector3 point)
    {
        var cubes = point * MathF.ScaleB(1, -Scale);
        return this with { X = (int)MathF.Floor(cubes.X), Y = (int)MathF.Floor(cubes.Y), Z = (int)MathF.Floor(cubes.Z) };
    }
}
