namespace Verdane.Engine.Animation;

/// <summary>Evenly spaced keys of one kind (rotations, offsets or scales) for several bones, stored frame by frame.</summary>
internal sealed class TrackSet
{
    private readonly Vector4[] keys;

    private TrackSet(BoneName[] bones, Vector4[] keys)
    {
        Bones = bones;
        this.keys = keys;
    }

    public BoneName[] Bones { get; }

    public bool IsFinite => keys.All(key => float.IsFinite(key.LengthSquared()));

    public static TrackSet OfVectors(IEnumerable<Dictionary<BoneName, Vector3>> frames, Vector3 rest) =>
        Of([.. frames], rest, value => new Vector4(value, 0));

    public static TrackSet OfRotations(IEnumerable<Dictionary<BoneName, Quaternion>> frames)
    {
        var tracks = Of([.. frames], Quaternion.Identity, value => Quaternion.Normalize(value).AsVector4());

        // Neighbouring keys are blended linearly, which needs them on the same side of the sphere.
        for (var i = tracks.Bones.Length; i < tracks.keys.Length; i++)
        {
            if (Vector4.Dot(tracks.keys[i], tracks.keys[i - tracks.Bones.Length]) < 0)
                tracks.keys[i] = -tracks.keys[i];
        }

        return tracks;
    }

    public ReadOnlySpan<Vector4> Frame(int index) => keys.AsSpan(index * Bones.Length, Bones.Length);

    private static TrackSet Of<T>(Dictionary<BoneName, T>[] frames, T rest, Func<T, Vector4> toKey)
    {
        BoneName[] bones = [.. frames.SelectMany(frame => frame.Keys).Distinct()];
        return new TrackSet(bones, [.. frames.SelectMany(frame => bones.Select(bone => toKey(frame.GetValueOrDefault(bone, rest))))]);
    }
}
