namespace Verdane.Game.Combat;

/// <summary>A piece of armour: what it covers, how it looks and what it does to a hit.</summary>
public sealed class ArmorPart
{
    public List<SimplifiedBodyPart> CoveredParts { get; init; } = [];

    public ArmorDamageModifierData ModifierData { get; init; } = new();

    public List<SceneObject> ArmorVisuals { get; init; } = [];

    public List<BodyPartHitbox> ArmorHitboxes { get; init; } = [];

    public bool IsActive { get; set; }

    public void SetArmorObjectsActive(bool active)
    {
        foreach (var visual in ArmorVisuals)
            visual.SetActive(active);
        foreach (var hitbox in ArmorHitboxes)
            hitbox.SetColliderActive(active);
    }
}
