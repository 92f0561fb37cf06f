/*
 * Turns a hand pose into one flat run of bytes and back. Write measures the whole record, then
 * fills a single array from front to back; Read walks the bytes in the same order and builds the
 * fingers as it goes. The helpers on both sides take the remaining span by ref and cut off what
 * they have used, so the order of the calls is the format. A change to one side needs the same
 * change to the other, and makes records already saved unreadable.
 */
using System.Buffers.Binary;

namespace Verdane.Game.Pellam;

/// <summary>
/// A pose as bytes, little-endian and without a header: the root, the number of fingers, and for each finger its number of bones and
/// those bones. A position takes three floats, a rotation four.
/// </summary>
internal static class PLMHandPoseRecord
{
    /// <summary>
    /// Three position floats and four rotation floats: 7 * 4 = 28 bytes.
    /// </summary>
    private const int PoseSize = 7 * sizeof(float);

    public static byte[] Write(PLMHandPoseData pose)
    {
        // The size has to be exact, since nothing trims or grows the array later. Five fingers of
        // three bones take 28 + 4 + 5 * (4 + 3 * 28) = 472 bytes.
        var bytes = new byte[PoseSize + sizeof(int) + pose.Fingers.Sum(static finger => sizeof(int) + finger.Bones.Count * PoseSize)];
        var rest = bytes.AsSpan();
        WritePose(ref rest, pose.Position, pose.Rotation);
        WriteCount(ref rest, pose.Fingers.Count);
        foreach (var finger in pose.Fingers)
        {
            WriteCount(ref rest, finger.Bones.Count);
            foreach (var bone in finger.Bones)
                WritePose(ref rest, bone.Position, bone.Rotation);
        }

        return bytes;
    }

    /// <summary>Gives the fingers in the record to the thumb and on, and drops any after the fifth.</summary>
    /// <exception cref="InvalidDataException">The record ends too early.</exception>
    public static PLMHandPoseData Read(ReadOnlySpan<byte> rest)
    {
        var pose = new PLMHandPoseData();
        (pose.Position, pose.Rotation) = ReadPose(ref rest);
        var count = ReadCount(ref rest);
        for (var index = 0; index < count; index++)
        {
            // Read even past the fifth finger, so that the span moves on by a whole finger each
            // time. Place alone decides which finger it is.
            var finger = ReadFinger(ref rest);
            switch (index)
            {
                case 0:
                    pose.Thumb = finger;
                    break;
                case 1:
                    pose.Index = finger;
                    break;
                case 2:
                    pose.Middle = finger;
                    break;
                case 3:
                    pose.Ring = finger;
                    break;
                case 4:
                    pose.Pinky = finger;
                    break;
            }
        }

        return pose;
    }

    private static PLMPosableFingerData ReadFinger(ref ReadOnlySpan<byte> rest)
    {
        var finger = new PLMPosableFingerData();
        for (var left = ReadCount(ref rest); left > 0; left--)
        {
            var (position, rotation) = ReadPose(ref rest);
            finger.Bones.Add(new PLMPosableBoneData { Position = position, Rotation = rotation });
        }

        return finger;
    }

    private static void WritePose(ref Span<byte> rest, Vector3 position, Quaternion rotation)
    {
        // ReadPose picks the values up by these positions, with W last.
        ReadOnlySpan<float> values = [position.X, position.Y, position.Z, rotation.X, rotation.Y, rotation.Z, rotation.W];
        foreach (var value in values)
        {
            BinaryPrimitives.WriteSingleLittleEndian(rest, value);
            rest = rest[sizeof(float)..];
        }
    }

    private static void WriteCount(ref Span<byte> rest, int count)
    {
        BinaryPrimitives.WriteInt32LittleEndian(rest, count);
        rest = rest[sizeof(int)..];
    }

    private static (Vector3 Position, Quaternion Rotation) ReadPose(ref ReadOnlySpan<byte> rest)
    {
        // Takes all 28 bytes at once, so a short record throws before any float is read.
        var bytes = Take(ref rest, PoseSize);
        Span<float> values = stackalloc float[7];
        for (var index = 0; index < values.Length; index++)
            values[index] = BinaryPrimitives.ReadSingleLittleEndian(bytes[(index * sizeof(float))..]);
        return (new Vector3(values[0], values[1], values[2]), new Quaternion(values[3], values[4], values[5], values[6]));
    }

    private static int ReadCount(ref ReadOnlySpan<byte> rest) => BinaryPrimitives.ReadInt32LittleEndian(Take(ref rest, sizeof(int)));

    /// <summary>
    /// Checks the length before it moves the caller's span on, and returns a view of the bytes, not
    /// a copy.
    /// </summary>
    private static ReadOnlySpan<byte> Take(ref ReadOnlySpan<byte> rest, int size)
    {
        if (rest.Length < size)
            throw new InvalidDataException("The record of a hand pose ends too early.");
        var taken = rest[..size];
        rest = rest[size..];
        return taken;
    }
}
