namespace Verdane.Game.VrPlayer;

/// <summary>What is heard and felt at one moment of a part's animation.</summary>
/// <param name="Index">The number that the clip's event carries.</param>
public sealed record AnimationFeedback(int Index, IReadOnlyList<SoundClip> Sounds, HapticInfo? Haptic = null)
{
    /// <summary>Whether moving the part to and fro does not repeat it.</summary>
    public bool IsOneTimeSound { get; init; } = true;

    public bool HasPlayed { get; set; }
}
