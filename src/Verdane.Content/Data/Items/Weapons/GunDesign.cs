namespace Verdane.Content.Data;

/// <summary>What sets one gun apart. The damage is that of one pellet, the interval the time between shots.</summary>
internal sealed record GunDesign(
    WeaponModel Model, int Damage, float Interval, int Magazine, float ReloadSeconds, float Range, SoundClip[] Shots)
{
    public bool IsAutomatic { get; init; }

    public bool IsBoltAction { get; init; }

    public int Pellets { get; init; } = 1;

    public float Spread { get; init; }

    /// <summary>Scales the recoil, the flash and the push of a hit; 1 is a pistol's.</summary>
    public float Kick { get; init; } = 1;

    /// <summary>The pump or the bolt, worked after each shot.</summary>
    public SoundClip? Cycle { get; init; }
}
