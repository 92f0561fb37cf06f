namespace Verdane.Content.Models;

/// <summary>A named frame that moves with the piece it was made in: a muzzle, a hinge, a lamp, a box that blocks the way.</summary>
public readonly record struct Mark(string Name, Matrix4x4 Frame)
{
    /// <summary>The name of the marks that <see cref="Piece.Solid"/> makes. Their frame maps a centred unit cube onto the box.</summary>
    public const string Solid = "Solid";

    public Vector3 Position => Frame.Translation;

    public Vector3 Forward => Vector3.TransformNormal(Vector3.UnitZ, Frame).Normalized;

    public Vector3 Size => new(AxisLength(Vector3.UnitX), AxisLength(Vector3.UnitY), AxisLength(Vector3.UnitZ));

    /// <summary>Built from the up and forward axes alone, so a mirrored mark still has a proper rotation.</summary>
    public Quaternion Rotation
    {
        get
        {
            var up = Vector3.TransformNormal(Vector3.UnitY, Frame).Normalized;
            return Quaternion.CreateFromRotationMatrix(Matrix4x4.CreateWorld(Vector3.Zero, -Forward, up));
        }
    }

    public Mark Moved(Matrix4x4 matrix) => this with { Frame = Frame * matrix };

    private float AxisLength(Vector3 axis) => Vector3.TransformNormal(axis, Frame).Length();
}
