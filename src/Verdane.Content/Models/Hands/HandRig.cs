/*
 * Builds the skeletons of both hands from the measures in HandForm, mirroring each bone for the
 * left. Meshes refer to bones by number, so Build must add them in the order that Bone counts:
 * hand, forearm, then three per finger from the thumb on. The index finger's second joint, for
 * example, is 2 + 1 * 3 + 1 = 6.
 */
namespace Verdane.Content.Models;

/// <summary>The bones of a first-person hand.</summary>
public static class HandRig
{
    public const int Hand = 0;
    public const int Forearm = 1;
    public const int FirstFinger = 2;

    public static readonly Skeleton Right = Build(isLeft: false);
    public static readonly Skeleton Left = Build(isLeft: true);

    public static Skeleton For(bool isLeft) => isLeft ? Left : Right;

    /// <summary>Fingers count from the thumb, and joints from the root.</summary>
    public static int Bone(int finger, int joint) => FirstFinger + finger * FingerForm.Joints + joint;

    /// <summary>Where a place on one hand is on the other.</summary>
    public static Vector3 Mirrored(Vector3 point) => point with { X = -point.X };

    /// <summary>
    /// Mirroring across X keeps a turn about X and reverses those about Y and Z.
    /// </summary>
    public static Quaternion Mirrored(Quaternion rotation) => new(rotation.X, -rotation.Y, -rotation.Z, rotation.W);

    private static Skeleton Build(bool isLeft)
    {
        var bones = new List<SkeletonBone>();
        void Add(string name, int parent, Vector3 position, Quaternion rotation) => bones.Add(new SkeletonBone(
            name, parent, isLeft ? Mirrored(position) : position, isLeft ? Mirrored(rotation) : rotation));

        Add("Hand", -1, Vector3.Zero, Quaternion.Identity);
        Add("Forearm", Hand, HandForm.Wrist, Quaternion.Identity);
        foreach (var finger in HandForm.Fingers)
        {
            Add($"{finger.Name}1", Hand, finger.Root, finger.Rest);
            // The parent is the bone added just before, so each finger forms a chain.
            Add($"{finger.Name}2", bones.Count - 1, Vector3.UnitZ * finger.Lengths[0], Quaternion.Identity);
            Add($"{finger.Name}3", bones.Count - 1, Vector3.UnitZ * finger.Lengths[1], Quaternion.Identity);
        }

        return new Skeleton(isLeft ? "Left hand" : "Right hand", bones);
    }
}
