namespace Verdane.Engine.Input;

/// <summary>The value of a control or an action: a number, a vector or a rotation, without boxing.</summary>
public readonly record struct InputValue(Vector4 Parts)
{
    public float Number => Parts.X;

    public bool IsOn => Magnitude > InputControl.PressPoint;

    public Vector2 Vector2 => new(Parts.X, Parts.Y);

    public Vector3 Vector3 => new(Parts.X, Parts.Y, Parts.Z);

    /// <summary>The value as a rotation; a control that was never written reads as no rotation.</summary>
    public Quaternion Rotation => IsZero ? Quaternion.Identity : Parts.AsQuaternion();

    public float Magnitude => Parts.Length();

    public bool IsZero => Parts == Vector4.Zero;

    public static implicit operator InputValue(bool value) => value ? 1f : 0f;

    public static implicit operator InputValue(float value) => new(new Vector4(value, 0, 0, 0));

    public static implicit operator InputValue(Vector2 value) => new(new Vector4(value, 0, 0));

    public static implicit operator InputValue(Vector3 value) => new(new Vector4(value, 0));

    public static implicit operator InputValue(Quaternion value) => new(value.AsVector4());

    public override string ToString() => Parts.ToString();
}
