/*
 * Turns weighted clips into local transforms. Begin resets the mixers to rest, Add and EndLayer
 * lay one layer at a time over the pose so far, and Apply joins the result to each target's rest
 * pose. The mixers hold the pose from Begin to Apply, so no other write through them may come in
 * between. Clip properties bypass the mixers and are set beforehand, straight on the target
 * objects.
 */
namespace Verdane.Engine.Animation;

/// <summary>Blends clips, layer over layer, and writes the result to transforms.</summary>
internal sealed class PoseWriter
{
    private readonly ChannelTable table;
    private readonly PoseTargets targets;
    private readonly (Transform? Transform, RestPose AtRest)[] bound;
    private readonly ChannelMixer rotations;
    private readonly ChannelMixer offsets;
    private readonly ChannelMixer scales;

    public PoseWriter(ChannelTable table, PoseTargets targets)
    {
        this.table = table;
        this.targets = targets;
        // Apply uses channel numbers as indexes here, so the order of table.Bones must be kept. A
        // bone the object lacks stays in place with a null transform, which Apply passes over.
        bound = [.. table.Bones.Select(bone => targets[bone])];
        (rotations, offsets, scales) = table.Mixers;
    }

    /// <summary>Has the processor fetch the bones while the pose is still being worked out.</summary>
    public void Prepare()
    {
        foreach (var channel in table.CoarseTurned)
            Prefetch.Soon(bound[channel].Transform);
    }

    /// <summary>Without detail, the fingers, toes and jaw are neither blended nor written.</summary>
    public void Write(LayerPlayback[] layers, bool withDetail)
    {
        // Before the mixers are filled: a property may run game code, and that may pose someone else.
        if (table.HasProperties)
            SetProperties(layers);

        Begin();
        for (var i = 0; i < layers.Length; i++)
        {
            // Masks pair with layers by index, so the layers must come in the table's order.
            if (layers[i].Weight > 0)
                AddLayer(layers[i], (withDetail ? table.Masks : table.CoarseMasks)[i]);
        }

        // Rotations that are not on the coarse list stay as they were last written.
        Apply(withDetail ? table.Turned : table.CoarseTurned);
    }

    public void Write(MotionClip clip, float progress)
    {
        SetProperties(clip, progress);
        Begin();
        // The progress must already be wrapped, as ClipSampler does, because Add does not wrap it.
        Add(clip, progress, 1, table.Masks[0]);
        EndLayer();
        Apply(table.Turned);
    }

    public void WriteRest()
    {
        Begin();
        // With no layer added, the mixers still hold their rest values.
        Apply(table.Turned);
    }

    private void Begin()
    {
        rotations.Begin();
        offsets.Begin();
        scales.Begin();
    }

    private void AddLayer(LayerPlayback layer, float[] mask)
    {
        foreach (var playhead in layer.Playheads)
        {
            // The weights multiply: a share of 0.5 in a playhead at 0.4 on a layer at 0.5 adds
            // 0.1.
            foreach (var (clip, share) in playhead.Mix)
                Add(clip, clip.Wrap(playhead.Progress), share * playhead.Weight * layer.Weight, mask);
        }

        // Closes the layer before the next one adds to the same sums; weight short of 1 is made up
        // from the pose below.
        EndLayer();
    }

    private void Add(MotionClip clip, float progress, float weight, float[] mask)
    {
        var position = progress * (clip.FrameCount - 1);
        // The mixers also read frame + 1, so the last frame is reached from the one before it:
        // with 31 frames, progress 1 gives position 30, frame 29 and a blend of 1.
        var frame = Math.Min((int)position, clip.FrameCount - 2);
        var channels = table.ChannelsOf(clip);
        rotations.Add(clip.Rotations, channels.Rotations, frame, position - frame, weight, mask);
        offsets.Add(clip.Offsets, channels.Offsets, frame, position - frame, weight, mask);
        scales.Add(clip.Scales, channels.Scales, frame, position - frame, weight, mask);
    }

    private void EndLayer()
    {
        rotations.EndLayer();
        offsets.EndLayer();
        scales.EndLayer();
    }

    /// <summary>Properties are not blended: each layer's heaviest clip sets them.</summary>
    private void SetProperties(LayerPlayback[] layers)
    {
        foreach (var layer in layers)
        {
            (MotionClip? Clip, double Progress, float Weight) heaviest = default;
            foreach (var playhead in layer.Playheads)
            {
                foreach (var (clip, share) in playhead.Mix)
                {
                    var weight = share * playhead.Weight * layer.Weight;
                    // Starting from 0 with a strict comparison, a layer without weight sets
                    // nothing and a tie goes to the older playhead.
                    heaviest = weight > heaviest.Weight ? (clip, playhead.Progress, weight) : heaviest;
                }
            }

            if (heaviest.Clip is not null)
                SetProperties(heaviest.Clip, heaviest.Clip.Wrap(heaviest.Progress));
        }
    }

    private void SetProperties(MotionClip clip, float progress)
    {
        foreach (var track in clip.Properties)
        {
            // Checked anew for each track, since applying a property may run game code that
            // destroys a target.
            if (targets[track.Target].Transform is { IsDestroyed: false } target)
                track.Apply(target.Object, progress);
        }
    }

    private void Apply(int[] turned)
    {
        foreach (var channel in turned)
        {
            ref var target = ref bound[channel];
            // The order of the factors matters: the rest rotation comes first and the blended turn
            // is laid over it.
            target.Transform?.LocalRotation = rotations.Values[channel].AsQuaternion() * target.AtRest.Rotation;
        }

        // Offsets and scales have no coarse list, so these two loops run in full even without
        // detail.
        foreach (var channel in table.Shifted)
        {
            ref var target = ref bound[channel];
            target.Transform?.LocalPosition = offsets.Values[channel].AsVector3() + target.AtRest.Position;
        }

        foreach (var channel in table.Scaled)
        {
            ref var target = ref bound[channel];
            target.Transform?.LocalScale = scales.Values[channel].AsVector3() * target.AtRest.Scale;
        }
    }
}
