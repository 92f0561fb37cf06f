/*
 * Keeps a volume for each mixer group and writes it to the mixer as decibels, measured down from a
 * base that the current snapshot supplies. SetVolume stores and applies a volume, whereas
 * MuteSounds only applies one. On a snapshot switch the order is fixed: blend, clear the written
 * values, read the new bases, then write the stored volumes again.
 */
namespace Verdane.Game.Foundation;

/// <summary>Turns the user's volumes into the mixer's decibels, mutes kinds of sound, and switches snapshots.</summary>
public sealed class MixerController : SceneSingleton<MixerController>, IAutoFindSingleton
{
    public const float MinVolumeValue = 0.0001f;
    public const float MaxVolumeValue = 1;
    public const float MinVolumeDecibels = -80;

    /// <summary>From the largest volume to the smallest.</summary>
    private const float Decades = 4;

    [Wired] internal Mixer audioMixer;
    internal MixerSnapshot[] audioSnapshots = [];
    internal List<MixerGroup> mixerGroups = [];

    public enum SoundType
    {
        Music = 0,
        Sound = 1,
        Master = 2,
        NPCTalk = 3,
        VoiceChat = 4,
        Cutscene = 5,
    }

    public enum AudioSnapshot
    {
        Default = 0,
        Cutscene = 1,
    }

    protected override bool DontDestroySingletonOnLoad => true;

    /// <summary>
    /// The clamp keeps the logarithm away from zero. With a range of -80 to 0, a volume of 1 gives
    /// 0, 0.1 gives -20 and 0.0001 gives -80; with a maximum of -10, 0.01 gives -45.
    /// </summary>
    public static float ConvertToDecibels(float volumeValue, float minDecibels, float maxDecibels) =>
        maxDecibels + MathF.Log10(Scalar.Clamp(volumeValue, MinVolumeValue, MaxVolumeValue)) * (maxDecibels - minDecibels) / Decades;

    public void SetVolume(SoundType soundType, float volumePercentage)
    {
        // No mute flag exists, so setting a volume also makes a muted kind audible again.
        foreach (var group in GroupsOf(soundType))
            SetMixerGroupVolume(group.Name, group.VolumePercentage = volumePercentage, group.BaseValue);
    }

    /// <summary>The user's volume is kept, and comes back with unmuting.</summary>
    public void MuteSounds(SoundType soundType, bool mute)
    {
        foreach (var group in GroupsOf(soundType))
            SetMixerGroupVolume(group.Name, mute ? MinVolumeValue : group.VolumePercentage, group.BaseValue);
    }

    /// <summary>
    /// Unlike MuteSounds, this overwrites the stored volume, so enabling brings full volume and not
    /// the user's earlier one.
    /// </summary>
    public void EnableSounds(SoundType soundType, bool value) => SetVolume(soundType, value ? MaxVolumeValue : MinVolumeValue);

    /// <summary>Any mute ends with the switch.</summary>
    public void SetSnapshot(AudioSnapshot snapshot)
    {
        // Snapshots are matched by name, so each AudioSnapshot member must be spelled exactly like
        // its snapshot in the mixer.
        audioMixer.Blend(audioSnapshots, [.. audioSnapshots.Select(known => known.Name == snapshot.ToString() ? 1f : 0)]);
        SetMixerGroupBaceValues();
        SetAllMixerGroup();
    }

    public void SetMixerGroupVolume(string groupName, float volumePercentage, float baseValue) =>
        audioMixer[groupName].Set(ConvertToDecibels(volumePercentage, MinVolumeDecibels, baseValue));

    public void ResetAllMixerGroup() => mixerGroups.ForEach(group => audioMixer[group.Name].Clear());

    public void SetMixerGroupBaceValues()
    {
        // Reading without clearing first would take the user's own reduced volume as the base, and
        // each switch would lower it further. The parameters stay cleared afterwards, until a
        // volume is written again.
        ResetAllMixerGroup();
        mixerGroups.ForEach(group => group.BaseValue = audioMixer[group.Name].Value);
    }

    public void SetAllMixerGroup() =>
        mixerGroups.ForEach(group => SetMixerGroupVolume(group.Name, group.VolumePercentage, group.BaseValue));

    protected override void OnCreate()
    {
        base.OnCreate();
        SetMixerGroupBaceValues();
        // Voice chat starts out silent, with its stored volume still at 1 for the later unmuting.
        MuteSounds(SoundType.VoiceChat, true);
        SoundSource.DefaultBus = GroupsOf(SoundType.Sound).FirstOrDefault()?.Group;
    }

    private IEnumerable<MixerGroup> GroupsOf(SoundType soundType) => mixerGroups.Where(group => group.SoundType == soundType);

    /// <summary>A bus of the mixer, whose volume parameter is named after it.</summary>
    public sealed record MixerGroup(MixerBus Group, SoundType SoundType)
    {
        /// <summary>
        /// A bus called "Music" is driven by the parameter "MusicVol", which has to exist in the
        /// mixer.
        /// </summary>
        public string Name { get; } = Group.Name + "Vol";

        public float VolumePercentage { get; set; } = 1;

        /// <summary>The current snapshot's decibels, which the full volume stands for.</summary>
        public float BaseValue { get; set; }
    }
}
