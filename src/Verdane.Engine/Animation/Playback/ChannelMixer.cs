namespace Verdane.Engine.Animation;

/// <summary>Blends one kind of track (rotations, offsets or scales) over all channels, a layer at a time.</summary>
internal sealed class ChannelMixer(int channelCount, int[] used, Vector4 rest, bool isRotation)
{
    private readonly Vector4[] sums = new Vector4[channelCount];
    private readonly float[] weights = new float[channelCount];

    /// <summary>The pose so far, relative to rest.</summary>
    public Vector4[] Values { get; } = new Vector4[channelCount];

    public void Begin() => Array.Fill(Values, rest);

    public void Add(TrackSet tracks, int[] channels, int frame, float between, float weight, float[] mask)
    {
        var before = tracks.Frame(frame);
        var after = tracks.Frame(frame + 1);
        for (var track = 0; track < channels.Length; track++)
        {
            var channel = channels[track];
            var share = weight * mask[channel];
            if (share == 0)
                continue;

            var key = Vector4.Lerp(before[track], after[track], between);
            sums[channel] += key * Signed(share, key, sums[channel]);
            weights[channel] += share;
        }
    }

    /// <summary>Lays what was added since the last call over the pose so far.</summary>
    public void EndLayer()
    {
        foreach (var channel in used)
        {
            if (weights[channel] == 0)
                continue;

            var below = Values[channel];
            var value = sums[channel] + below * Signed(1 - weights[channel], below, sums[channel]);
            Values[channel] = isRotation ? Vector4.Normalize(value) : value;
            sums[channel] = Vector4.Zero;
            weights[channel] = 0;
        }
    }

    /// <summary>A rotation and its negative are the same turn; blending must take the one nearer to the sum.</summary>
    private float Signed(float weight, Vector4 key, Vector4 sum) => isRotation && Vector4.Dot(key, sum) < 0 ? -weight : weight;
}
