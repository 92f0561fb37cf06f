namespace Verdane.Game.Combat;

/// <summary>How much each part of a bare body suffers from a hit.</summary>
public sealed class DamageModifiersConfig : DataAsset
{
    internal float defaultModifier = 1;
    internal List<PartDamageModifier> defaultPartMultipliers = [];

    public PartDamageModifier GetBaseModifier(SimplifiedBodyPart part) =>
        defaultPartMultipliers.Find(modifier => modifier.AffectedPart == part)
        ?? new PartDamageModifier { AffectedPart = part, ModifierValue = defaultModifier };
}
