namespace Verdane.Game.VrPlayer;

/// <summary>What a hand sounds like that takes hold of something.</summary>
public sealed record SoundForSurface(SurfaceType SurfaceType, IReadOnlyList<SoundClip> GrabSounds);
