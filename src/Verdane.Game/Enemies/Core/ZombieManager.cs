namespace Verdane.Game.Enemies;

/// <summary>Knows the enemies that exist on this peer and how many stand near each player, and books the local player's kills.</summary>
public sealed class ZombieManager : SceneSingleton<ZombieManager>
{
    private const float LeftBehind = 60;

    internal int maxZombiePerPlayer = 12;
    internal int maxSpawnsLimitMultiplier = 3;

    private readonly List<EnemyStats> enemies = new(100);
    private readonly Dictionary<PlayerController, int> enemiesNearPlayer = [];

    public event Action<ZombieHitInfo>? zombieDeathWithInfo;

    public event Action<Enemy>? onZombieSpawn;

    public List<EnemyStats> Enemies => enemies;

    public int ZombieKills { get; private set; }

    /// <summary>Counts a kill towards the quests and statistics of the local player, if the killing blow was theirs.</summary>
    public static void UpdatePlayerStatsOnZombieDeath(ZombieHitInfo info)
    {
        var hit = info.DamageInfo;
        if (!hit.IsFromLocalPlayer)
            return;

        var weapon = hit.damageType == DamageType.Reflect ? null : ItemPrefabsCollection.Instance.GetItemData(hit.byItemId);
        var itemType = weapon?.Type ?? ItemType.Improvement;
        var dailyQuests = DailyQuestsController.Current;
        var stats = PlayerSaveController.CurrentPlayerSave.Stats;
        dailyQuests?.QuestProgressUpdate(DailyQuestType.KillEnemies, 1);
        GenericQuestsController.Current?.QuestProgressUpdate(GenericQuestType.KillEnemies, 1, info.ZombieType);
        if (hit.headshot)
            dailyQuests?.QuestProgressUpdate(DailyQuestType.KillEnemiesWithHeadshot, 1);

        dailyQuests?.QuestProgressUpdate(DailyQuestType.KillEnemiesWithWeaponType, 1, weapon?.AdditionalType);
        stats.OnKilledEnemy(hit.byItemId, hit.damageType, info.ZombieType, itemType, WeaponTypes.NotWeapon);
        if (info.ZombieType == UnitType.Boss || info.NetworkObject.Object.CompareTag(GameTags.ZombieBoss))
            dailyQuests?.QuestProgressUpdate(DailyQuestType.KillBoss, 1);

        if (!info.IsAnimal)
        {
            stats.ZombieKilled++;
            PlayerCustomPropertiesController.GetLocalProperties().KilledEnemies++;
        }

        if (hit.headshot)
            stats.Headshots++;
    }

    public void AddZombie(Enemy enemy)
    {
        enemies.Add(enemy.EnemyStats);
        enemy.EnemyStats.OnEnemyDeath += OnZombieDeath;
        onZombieSpawn?.Invoke(enemy);
        foreach (var player in enemy.Spawner?.PlayersInside ?? [])
            AddEnemyCount(enemy, player, 1);
    }

    public void RemoveZombie(Enemy enemy)
    {
        enemy.EnemyStats.OnEnemyDeath -= OnZombieDeath;
        enemies.Remove(enemy.EnemyStats);
        while (enemy.NearPlayers.Count > 0)
            AddEnemyCount(enemy, enemy.NearPlayers[^1], -1);
    }

    /// <summary>Starts (a positive count) or stops counting an enemy as near a player.</summary>
    public void AddEnemyCount(Enemy enemy, PlayerController player, int countToAdd)
    {
        var isAdding = countToAdd >= 1;
        if (enemy.NearPlayers.Contains(player) == isAdding)
            return;

        if (isAdding)
            enemy.NearPlayers.Add(player);
        else
            enemy.NearPlayers.Remove(player);

        enemiesNearPlayer[player] = Math.Max(0, enemiesNearPlayer.GetValueOrDefault(player) + countToAdd);
    }

    /// <summary>How many enemies an area may have without swarming the most beset of its players.</summary>
    public int GetCurrentMaxSpawnCount(RandomEnemySpawner area)
    {
        var players = area.PlayersInside;
        if (players.Count == 0)
            return 0;

        var most = 0;
        for (var index = 0; index < players.Count; index++)
            most = Math.Max(most, CountNear(players[index]));

        return Math.Max(0, Scalar.Ceiling((float)(maxZombiePerPlayer - most) / maxSpawnsLimitMultiplier));
    }

    /// <summary>Tells everybody who counts kills. Whoever is not among the <see cref="Enemies"/> has to report its death by itself.</summary>
    internal void OnZombieDeath(ZombieHitInfo info)
    {
        ZombieKills++;
        UpdatePlayerStatsOnZombieDeath(info);
        zombieDeathWithInfo?.Invoke(info);
    }

    private int CountNear(PlayerController player)
    {
        if (enemiesNearPlayer.GetValueOrDefault(player) >= maxZombiePerPlayer)
            ForgetLeftBehind(player);
        return enemiesNearPlayer.GetValueOrDefault(player);
    }

    /// <summary>Takes enemies far behind a player off their count, as whoever left a living crowd would otherwise meet nobody elsewhere.</summary>
    private void ForgetLeftBehind(PlayerController player)
    {
        // What an enemy names as its area may only now come to life here, and join the list.
        for (var index = 0; index < enemies.Count; index++)
        {
            var enemy = enemies[index].Require<Enemy>();
            if (enemy.Spawner?.PlayersInside.Contains(player) != true
                && Vector3.Distance(enemy.Transform.Position, player.MovementTransformRoot.Position) > LeftBehind)
            {
                AddEnemyCount(enemy, player, -1);
            }
        }
    }
}
