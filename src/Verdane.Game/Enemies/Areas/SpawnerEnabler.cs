/*
 * Measures the walk from the area's centre to the players inside and activates the area when one
 * is short enough. The update manager drives the check, which rests while the area is empty or
 * already active. The area drops its activation when the last player leaves, so the next visitor
 * is measured again.
 */
namespace Verdane.Game.Enemies;

/// <summary>Wakes an area once a player inside it is also near on foot, and not just behind a wall or across the water.</summary>
public sealed class SpawnerEnabler : Component, IUpdater
{
    private const float CheckInterval = 1;
    private const float CheckJitter = 0.1f;

    [Wired] internal RandomEnemySpawner randomEnemySpawner;
    internal float samplePositionSearchDistance = 10;

    private readonly Route route = new();
    private FrequencyTimeChecker checkTimer = null!;

    public UpdateTag UpdateTag => UpdateTag.EnemySpawnerEnabler;

    public void ExecuteUpdate()
    {
        var players = randomEnemySpawner.PlayersInside;
        if (players.Count == 0 || randomEnemySpawner.IsActivated || !checkTimer.CanProcess)
            return;

        for (var index = 0; index < players.Count; index++)
        {
            // With a radius of 40, a player 25 away in a straight line but 60 on foot does not
            // wake the area.
            if (WalkingDistanceTo(players[index].MovementTransformRoot.Position) < randomEnemySpawner.playerEnterColliderRadius)
                randomEnemySpawner.ActivateSpawner();
        }
    }

    protected override void OnCreate() => checkTimer = new FrequencyTimeChecker(CheckInterval, CheckJitter);

    protected override void OnEnable() => UpdateManager.Instance.AddCallbackTarget(this);

    protected override void OnDisable() => UpdateManager.Current?.RemoveCallbackTarget(this);

    /// <summary>
    /// Without a route the distance is the largest float, which is below no radius.
    /// </summary>
    private float WalkingDistanceTo(Vector3 point) =>
        WalkWorld.TryNearest(randomEnemySpawner.centerSpawnPoint, samplePositionSearchDistance, out var from)
        && WalkWorld.TryNearest(point, samplePositionSearchDistance, out var to)
        && WalkWorld.FindRoute(from, to, route) != RouteStatus.Invalid
            ? route.Length
            : float.MaxValue;
}
