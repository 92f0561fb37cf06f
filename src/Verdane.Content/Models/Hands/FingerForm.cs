namespace Verdane.Content.Models;

/// <summary>
/// A finger of the right hand at rest. Each of its joints turns about its own Y, which bends the finger towards its own -X.
/// </summary>
internal sealed record FingerForm(string Name, Vector3 Root, Quaternion Rest, float[] Lengths, float Width)
{
    public const int Joints = 3;

    public float Length => Lengths.Sum();

    /// <summary>The middle of the fingertip, as the last bone sees it.</summary>
    public Vector3 InTip => Vector3.UnitZ * (Lengths[^1] - Width);

    /// <summary>Where a joint lies along the finger; the last one is the tip.</summary>
    public float At(int joint) => Lengths.Take(joint).Sum();

    public Vector3 Point(float along, Vector2 offset = default) => Root + Rest * new Vector3(offset.X, offset.Y, along);
}
