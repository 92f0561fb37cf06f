namespace Verdane.Game.UI;

/// <summary>Marks a model in a shop's display with the weapon that it stands for.</summary>
public sealed class WeaponStoreExhibit : Component
{
    internal int weaponId;
}
