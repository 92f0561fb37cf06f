/*
 * Gives each bone that the clips rotate, shift or scale one channel, which is its index in Bones.
 * The constructor works out the lookups once, and masks, channel lists and mixers all use those
 * same numbers. ChannelsOf leads from a clip's own key order to the channels. The mixers are
 * shared, so one pose must be finished before another begins.
 */
namespace Verdane.Engine.Animation;

/// <summary>Numbers every bone that a graph's clips move, so that blending needs no names.</summary>
internal sealed class ChannelTable
{
    /// <summary>Bones that only matter to the eye.</summary>
    private static readonly HashSet<BoneName> Detail =
    [
        BodyBone.Jaw, BodyBone.Brows, BodyBone.Eyelids, BodyBone.MouthCorners, BodyBone.LeftToes, BodyBone.RightToes,
        .. Enum.GetValues<BodyBone>().Where(bone => bone >= BodyBone.LeftThumb1),
    ];

    /// <summary>
    /// Entry i is the channel of the track set's bone i: with Bones A, B, C, a set that holds C, A
    /// gets 2, 0.
    /// </summary>
    private readonly Dictionary<MotionClip, (int[] Rotations, int[] Offsets, int[] Scales)> channelsOfClips;

    public ChannelTable(IReadOnlyList<MotionClip> clips, MotionLayer[] layers)
    {
        // Comes first, because Number and Used search it.
        Bones = [.. clips.SelectMany(clip => clip.Rotations.Bones.Concat(clip.Offsets.Bones).Concat(clip.Scales.Bones)).Distinct()];
        // A clip listed twice would throw here; MotionGraph passes distinct ones.
        channelsOfClips = clips.ToDictionary(clip => clip, clip => (Number(clip.Rotations), Number(clip.Offsets), Number(clip.Scales)));
        Turned = Used(clips.Select(clip => clip.Rotations));
        Shifted = Used(clips.Select(clip => clip.Offsets));
        Scaled = Used(clips.Select(clip => clip.Scales));
        // A layer without a mask weighs 1 on every channel.
        Masks = [.. layers.Select(layer => Bones.Select(bone => layer.Mask?.WeightOf(bone) ?? 1).ToArray())];
        // Detail bones keep their place with weight 0, so channel numbers still fit.
        CoarseMasks = [.. Masks.Select(mask => mask.Select((weight, channel) => Detail.Contains(Bones[channel]) ? 0 : weight).ToArray())];
        CoarseTurned = [.. Turned.Where(channel => !Detail.Contains(Bones[channel]))];
        HasProperties = clips.Any(clip => clip.Properties.Count > 0);
        Mixers = (
            new ChannelMixer(Bones.Length, Turned, Quaternion.Identity.AsVector4(), isRotation: true),
            new ChannelMixer(Bones.Length, Shifted, Vector4.Zero, isRotation: false),
            new ChannelMixer(Bones.Length, Scaled, new Vector4(Vector3.One, 0), isRotation: false));
    }

    public BoneName[] Bones { get; }

    public int[] Turned { get; }

    public int[] Shifted { get; }

    public int[] Scaled { get; }

    /// <summary>By layer, then by channel.</summary>
    public float[][] Masks { get; }

    public float[][] CoarseMasks { get; }

    public int[] CoarseTurned { get; }

    public bool HasProperties { get; }

    /// <summary>Scratch space for one pose at a time. All who play the graph share it, which keeps it in the processor's cache.</summary>
    public (ChannelMixer Rotations, ChannelMixer Offsets, ChannelMixer Scales) Mixers { get; }

    public (int[] Rotations, int[] Offsets, int[] Scales) ChannelsOf(MotionClip clip) => channelsOfClips[clip];

    /// <summary>
    /// IndexOf finds every bone, since Bones was gathered from these same track sets.
    /// </summary>
    private int[] Number(TrackSet tracks) => [.. tracks.Bones.Select(bone => Array.IndexOf(Bones, bone))];

    private int[] Used(IEnumerable<TrackSet> sets) => [.. sets.SelectMany(Number).Distinct().Order()];
}
