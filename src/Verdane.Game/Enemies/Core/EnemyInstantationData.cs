/*
 * Carries an enemy's spawn settings to the peers, and keeps an unsynced copy on each of them.
 * InitNetworkState has to fill the properties before the spawn, because OnSpawned takes the copy
 * from them. When authority passes to this peer, OnAuthorityChanged writes the copy back through
 * InitNetworkState.
 */
namespace Verdane.Game.Enemies;

/// <summary>An enemy's spawn record, written once before it spawns so that every peer sets it up alike.</summary>
public sealed partial class EnemyInstantationData : NetComponent
{
    private EnemySpawnRecord original;
    /// <summary>
    /// Held beside the record, which has no place for it.
    /// </summary>
    private DayNightType originalHalf;

    [Synced] public partial int Level { get; set; }

    [Synced(Accuracy = 0.001f)] public partial Vector3 SpawnerCenter { get; set; }

    [Synced(Accuracy = 0.001f)] public partial Vector3 SpawnPoint { get; set; }

    [Synced(Accuracy = 0.001f)] public partial float Radius { get; set; }

    [Synced] public partial int QuestId { get; set; } = EnemySpawnRecord.NoQuest;

    [Synced] public partial bool AggroOnSight { get; set; }

    [Synced] public partial bool GroupAggroCall { get; set; }

    [Synced] public partial bool EnrageAggroCall { get; set; }

    [Synced] public partial NetComponent? Spawner { get; set; }

    [Synced] public partial DayNightType DayNightType { get; set; }

    /// <summary>
    /// A new setting has to be copied here and in OnSpawned. If OnSpawned left it out, the next
    /// change of authority would overwrite it with the record's default.
    /// </summary>
    public void InitNetworkState(in EnemySpawnRecord record, DayNightType dayNightType)
    {
        Level = record.Level;
        SpawnerCenter = record.SpawnerCenter;
        SpawnPoint = record.SpawnPoint;
        Radius = record.Radius;
        QuestId = record.QuestId;
        AggroOnSight = record.AggroOnSight;
        GroupAggroCall = record.GroupAggroCall;
        EnrageAggroCall = record.EnrageAggroCall;
        Spawner = record.Spawner;
        DayNightType = dayNightType;
    }

    protected override void OnSpawned()
    {
        originalHalf = DayNightType;
        original = new EnemySpawnRecord(Level, SpawnerCenter, SpawnPoint, Radius)
        {
            QuestId = QuestId,
            AggroOnSight = AggroOnSight,
            GroupAggroCall = GroupAggroCall,
            EnrageAggroCall = EnrageAggroCall,
            Spawner = Spawner,
        };
    }

    /// <summary>Whoever had the enemy may have written something else, and who joins next would believe it.</summary>
    protected override void OnAuthorityChanged()
    {
        // Only the new holder writes; the others receive the values through the synced properties.
        if (HasAuthority)
            InitNetworkState(original, originalHalf);
    }
}
