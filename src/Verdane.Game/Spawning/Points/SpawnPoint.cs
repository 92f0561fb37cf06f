/*
 * Creates its template near its own transform after a delay, or moves an existing object there,
 * and raises onSpawn either way. When the created object holds a CharacterCapsule,
 * SetupPlayerPosition places it anew: at the saved position if usable, else at the PVP spawn in a
 * PVP room, else at the drawn point. Objects passed to Spawn are only moved and skip that choice.
 */
namespace Verdane.Game.Spawning;

/// <summary>A place where something appears. A player who has played before appears where they left off instead.</summary>
public sealed class SpawnPoint : Spawner
{
    private const float RayLength = 1000;

    /// <summary>How far from where one can walk a saved position may be.</summary>
    private const float SavedDistance = 5;

    public readonly WiredEvent onSpawn = new();

    internal InstantiateType spawnType;
    internal Template? objectToSpawn;
    internal LayerMask layerMask;
    internal bool spawnOnStart;
    internal bool spawnDestroyAfter;
    internal float radius;
    internal Vector3 offset = new(0, 0.1f, 0);
    internal bool alignToGround;
    internal float delay;

    public enum InstantiateType
    {
        Local = 0,
        Network = 1,
    }

    public override void Spawn() => StartRoutine(SpawnAfterDelay());

    public override void Spawn(SceneObject obj)
    {
        obj.Transform.Position = GetNewSpawnPosition();
        onSpawn.Raise();
    }

    public override Vector3 GetNewSpawnPosition() => CalculateSpawnPosition();

    public Vector3 CalculateSpawnPosition()
    {
        var point = Transform.Position + Rng.InCircle().OnGround() * radius;
        // The ray starts one radius higher, so ground that rises by up to that much is still hit
        // from above. Without a hit the drawn point stands, and the offset is added in both cases.
        return (alignToGround && FindGround(point + Vector3.Up * radius) is { } ground ? ground : point) + offset;
    }

    public void SnapPlayerToGround()
    {
        // Starting one unit up lets the ray find ground level with the player's position. If there
        // is none, the player stays put.
        if (PlayerIdentity.LocalPlayerInstance is { } player
            && FindGround(player.MovementTransformRoot.Position + Vector3.Up) is { } ground)
        {
            player.MoveToPosition(ground + offset);
        }
    }

    protected override void OnStart()
    {
        if (spawnOnStart)
            Spawn();
    }

    private Vector3? FindGround(Vector3 from) =>
        Probe.CastRay(from, Vector3.Down, out var hit, RayLength, layerMask, triggers: false) ? hit.Point : null;

    private IEnumerator<Wait> SpawnAfterDelay()
    {
        yield return Wait.Seconds(delay);
        // Without a template the spawn still raises onSpawn after the delay.
        if (objectToSpawn is not null)
            Create(objectToSpawn, GetNewSpawnPosition());

        onSpawn.Raise();
        if (spawnDestroyAfter)
            Object.Destroy();
    }

    private void Create(Template template, Vector3 position)
    {
        // A template without a NetObject is created locally even when spawnType is Network.
        var created = spawnType == InstantiateType.Network && template.Prototype.Get<NetObject>() is not null
            ? SpawnOnNetwork(template, position, Transform.Rotation)
            : template.Instantiate(position, Transform.Rotation);
        if (created?.GetInChildren<CharacterCapsule>() is { } player)
            SetupPlayerPosition(position, player);
    }

    private void SetupPlayerPosition(Vector3 spawnPosition, CharacterCapsule player)
    {
        var save = PlayerSaveController.CurrentPlayerSave;
        // A zero position counts as none saved. The walkable point found is discarded: it only
        // proves that the saved position is within 5 units of walkable ground. The offset added
        // here is taken off when a position is stored below, so it does not build up from one
        // spawn to the next.
        if (save.PlayerPosition != Vector3.Zero && WalkWorld.TryNearest(save.PlayerPosition, SavedDistance, out _))
            spawnPosition = save.PlayerPosition + offset;
        else if (RoomSettingsController.Instance.IsRoomPVP)
            spawnPosition = GameManager.Instance.PvpController.PlayerSpawn.GetPlayerSpawnPosition();
        else
            save.PlayerPosition = spawnPosition - offset;

        player.Transform.Position = spawnPosition;
    }
}
