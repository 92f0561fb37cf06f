namespace Verdane.Game.Enemies;

/// <summary>Shows one of an enemy's weapons, drawn anew for each life.</summary>
public sealed class EnemyWeaponController : Component
{
    internal List<SceneObject> weaponsPrefabs = [];

    protected override void OnEnable()
    {
        var chosen = Rng.Pick(weaponsPrefabs);
        foreach (var weapon in weaponsPrefabs)
            weapon.SetActive(weapon == chosen);
    }
}
