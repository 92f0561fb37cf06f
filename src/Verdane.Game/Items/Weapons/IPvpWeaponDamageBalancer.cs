namespace Verdane.Game.Items;

/// <summary>Replaces a weapon's damage when its target is a player.</summary>
public interface IPvpWeaponDamageBalancer
{
    int GetEvaluatedDamage(WeaponBehavior weapon, Collider? collider, int damage);
}
