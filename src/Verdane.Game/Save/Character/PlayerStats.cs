/*
 * Keeps a character's running totals, with kills and side activities held as lists of type and
 * count entries. OnKilledEnemy enters one kill in several lists, each keyed by a different trait
 * of that kill, and CountKill finds or adds the entry. Enum keys are cast to int so that the kill
 * lists can share one entry class.
 */
namespace Verdane.Game.Save;

/// <summary>A character's play time, kills, deaths and side activities.</summary>
public sealed class PlayerStats
{
    [Stored("GameTime", Decorated = true)] public float GameTime { get; set; }
    [Stored("zombieKilled")] public int ZombieKilled { get; set; }
    [Stored("headshots")] public int Headshots { get; set; }
    /// <summary>
    /// Stored apart from Deaths, so that reading a save does not pass through the setter that
    /// reports a first death.
    /// </summary>
    [Stored("deaths")] private int StoredDeaths { get; set; }
    [Stored("killCountByWeapon")] private List<KillCountByType> KillsByWeapon { get; set; } = [];
    [Stored("killCountByItemType")] private List<KillCountByType> KillsByItemType { get; set; } = [];
    [Stored("killCountByWeaponType")] private List<KillCountByType> KillsByWeaponType { get; set; } = [];
    [Stored("killCountByDamageType")] private List<KillCountByType> KillsByDamageType { get; set; } = [];
    [Stored("killCountByEnemyType")] private List<KillCountByType> KillsByEnemyType { get; set; } = [];
    [Stored("sideActivites")] private List<SideActivityCountByType> SideActivities { get; set; } = [];

    public int Deaths
    {
        get => StoredDeaths;
        set
        {
            StoredDeaths = value;
            // Only the value 1 is reported, so going from 1 to 2 sends nothing.
            if (value == 1)
                AnalyticsController.FirstDeath();
        }
    }

    public int this[SideActivityType type]
    {
        // An activity without an entry reads as 0, and reading does not add one.
        get => SideActivities.Find(entry => entry.Type == type)?.Count ?? 0;
        set => SideActivities.FindOrAdd(entry => entry.Type == type, () => new() { Type = type }).Count = value;
    }

    /// <summary>A weapon type of -1 is not counted.</summary>
    public void OnKilledEnemy(int id, DamageType damageType, UnitType zombieType, ItemType itemType, WeaponTypes weaponType)
    {
        CountKill(KillsByWeapon, id);
        CountKill(KillsByItemType, (int)itemType);
        if ((int)weaponType != -1)
            CountKill(KillsByWeaponType, (int)weaponType);
        CountKill(KillsByDamageType, (int)damageType);
        CountKill(KillsByEnemyType, (int)zombieType);
    }

    /// <summary>The kills made with the weapon whose item id is <paramref name="type"/>.</summary>
    public int KillCountByItemType(int type) => KillsByWeapon.Find(entry => entry.Type == type)?.Kills ?? 0;

    /// <summary>
    /// A new entry starts at 0 kills and is incremented at once, so the first kill of a type leaves
    /// it at 1.
    /// </summary>
    private static void CountKill(List<KillCountByType> counts, int type) =>
        counts.FindOrAdd(entry => entry.Type == type, () => new() { Type = type }).Kills++;

    private sealed class KillCountByType
    {
        [Stored("type")] public int Type { get; init; }
        [Stored("kills")] public int Kills { get; set; }
    }

    private sealed class SideActivityCountByType
    {
        [Stored("type")] public SideActivityType Type { get; init; }
        [Stored("count")] public int Count { get; set; }
    }
}
