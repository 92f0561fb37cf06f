namespace Verdane.Game.Combat;

/// <summary>Wears a random choice of its pieces, the same on every peer.</summary>
public sealed partial class RandomizableArmorController : ArmorController
{
    internal int minAmountOfParts;

    /// <summary>Bit i is set while piece i is worn.</summary>
    [Synced(OnChange = nameof(WearChosenParts))]
    public partial uint ActivePartIndices { get; set; }

    protected override void Dress()
    {
        if (HasAuthority)
            ActivePartIndices = ChooseParts();
        WearChosenParts();
    }

    protected override void OnDespawned() => ArmorInitialized = false;

    private uint ChooseParts()
    {
        var indices = Enumerable.Range(0, ArmorParts.Count).ToList();
        AdvancedRandom.Shuffle(indices);
        return indices.Take(Rng.Range(minAmountOfParts, indices.Count + 1)).Aggregate(0u, (mask, index) => mask | (1u << index));
    }

    private void WearChosenParts()
    {
        for (var i = 0; i < ArmorParts.Count; i++)
            ArmorParts[i].IsActive = (ActivePartIndices & (1u << i)) != 0;
        EnableAndApplyPartsModifiers();
    }
}
