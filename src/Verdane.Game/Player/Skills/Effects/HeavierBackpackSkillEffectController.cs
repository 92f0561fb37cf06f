namespace Verdane.Game.Player;

/// <summary>Adds room to the backpack.</summary>
public sealed class HeavierBackpackSkillEffectController : SkillEffect
{
    internal List<int> additionalSlotsCounts = [];

    private int lastAppliedTier = -1;

    public override void ApplyEffect(int tier)
    {
        if (BackpackController.Current is not { } backpack)
            return;
        backpack.BackpackCapacity += SlotsOf(tier) - SlotsOf(lastAppliedTier);
        lastAppliedTier = tier;
    }

    public override float GetValue(int tier) => SlotsOf(tier);

    protected override void OnDisable() => ApplyEffect(0);

    private int SlotsOf(int tier) => OfTier(additionalSlotsCounts, tier, 0);
}
