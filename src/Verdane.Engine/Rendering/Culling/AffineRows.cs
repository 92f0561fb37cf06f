namespace Verdane.Engine.Rendering;

/// <summary>A transform as the three vectors whose dot products with a point give its new coordinates.</summary>
public readonly record struct AffineRows(Vector4 X, Vector4 Y, Vector4 Z)
{
    public bool IsMirrored => Vector3.Dot(Vector3.Cross(X.AsVector3(), Y.AsVector3()), Z.AsVector3()) < 0;

    public static AffineRows From(in Matrix4x4 matrix)
    {
        var transposed = Matrix4x4.Transpose(matrix);
        return new AffineRows(transposed.X, transposed.Y, transposed.Z);
    }

    public Matrix4x4 ToMatrix() => Matrix4x4.Transpose(Matrix4x4.Create(X, Y, Z, Vector4.UnitW));
}
