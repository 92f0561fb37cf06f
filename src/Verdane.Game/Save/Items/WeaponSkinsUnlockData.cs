namespace Verdane.Game.Save;

/// <summary>The skins unlocked for one weapon.</summary>
public sealed class WeaponSkinsUnlockData
{
    [Stored("weaponId")] public int WeaponId { get; init; }
    [Stored("unlockedSkins")] public BoolByIdCollection UnlockedSkins { get; private set; } = new();
}
