namespace Verdane.Game.Player;

/// <summary>Marks the grip of a weapon that a second hand can take.</summary>
public sealed class WeaponOffHandInteractable : Component
{
    [Wired] internal ItemBehavior itemBehavior;
    internal bool shouldUpdatePosition = true;

    public ItemBehavior ItemBehavior => itemBehavior;

    public bool ShouldUpdatePosition => shouldUpdatePosition;
}
