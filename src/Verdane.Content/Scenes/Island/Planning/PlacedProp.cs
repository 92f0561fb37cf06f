/*
 * Pairs a model with its pose, scale and tint, and derives its world matrix from them.
 */
namespace Verdane.Content.Scenes;

/// <summary>One model standing somewhere on the island.</summary>
internal readonly record struct PlacedProp(Model Model, Pose Pose)
{
    public Vector3 Scale { get; init; } = Vector3.One;

    public Color Tint { get; init; } = Color.White;

    /// <summary>
    /// Scale comes first, along the model's own axes, then rotation, then translation.
    /// </summary>
    public Matrix4x4 ToWorld =>
        Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Pose.Rotation) * Matrix4x4.CreateTranslation(Pose.Position);
}
