namespace Verdane.Game.Pellam;

/// <summary>Some of the tags of an asset.</summary>
public sealed class PLMSocketableTag
{
    public PLMSocketableTags? Tags { get; init; } = PLMSettings.Instance.DefaultSocketableTags;

    /// <summary>A bit for each slot of the asset.</summary>
    public int Mask { get; set; }

    public bool this[int slot] => (Mask & (1 << slot)) != 0;
}
