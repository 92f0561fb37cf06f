namespace Verdane.Game.Appearance;

/// <summary>The mesh of one outfit under a body.</summary>
public sealed class OutfitObject : Component
{
    public int Id { get; set; } = -1;

    public bool IsActive => Object.IsActive;

    public void EquipOutfit(bool equip) => Object.SetActive(equip);
}
