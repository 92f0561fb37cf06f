namespace Verdane.Game.Pellam;

/// <summary>How the fingers of a hand model become those of the other hand's model.</summary>
public sealed class PLMHandMirrorSettings : DataAsset
{
    public bool UseThumbSetting { get; init; }

    public bool UseIndexSetting { get; init; }

    public bool UseMiddleSetting { get; init; }

    public bool UseRingSetting { get; init; }

    public bool UsePinkySetting { get; init; }

    public PLMJointMirrorSetting? AllSetting { get; init; }

    public PLMJointMirrorSetting? ThumbSetting { get; init; }

    public PLMJointMirrorSetting? IndexSetting { get; init; }

    public PLMJointMirrorSetting? MiddleSetting { get; init; }

    public PLMJointMirrorSetting? RingSetting { get; init; }

    public PLMJointMirrorSetting? PinkySetting { get; init; }

    /// <summary>One for each bone; a bone without an entry follows its finger's setting.</summary>
    public List<PLMJointMirrorSetting> ThumbSettings { get; init; } = [];

    /// <inheritdoc cref="ThumbSettings"/>
    public List<PLMJointMirrorSetting> IndexSettings { get; init; } = [];

    /// <inheritdoc cref="ThumbSettings"/>
    public List<PLMJointMirrorSetting> MiddleSettings { get; init; } = [];

    /// <inheritdoc cref="ThumbSettings"/>
    public List<PLMJointMirrorSetting> RingSettings { get; init; } = [];

    /// <inheritdoc cref="ThumbSettings"/>
    public List<PLMJointMirrorSetting> PinkySettings { get; init; } = [];

    /// <summary>The setting of a bone; fingers count from the thumb.</summary>
    public PLMJointMirrorSetting? For(int finger, int bone)
    {
        var (isOwn, own, bones) = finger switch
        {
            0 => (UseThumbSetting, ThumbSetting, ThumbSettings),
            1 => (UseIndexSetting, IndexSetting, IndexSettings),
            2 => (UseMiddleSetting, MiddleSetting, MiddleSettings),
            3 => (UseRingSetting, RingSetting, RingSettings),
            _ => (UsePinkySetting, PinkySetting, PinkySettings),
        };
        return bone < bones.Count ? bones[bone] : isOwn ? own : AllSetting;
    }
}
