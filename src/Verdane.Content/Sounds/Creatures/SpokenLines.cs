namespace Verdane.Content.Sounds;

/// <summary>A murmured speech, and the seconds between which each of its lines is heard.</summary>
public sealed record SpokenLines(SoundClip Clip, IReadOnlyList<(float Start, float End)> Timings);
