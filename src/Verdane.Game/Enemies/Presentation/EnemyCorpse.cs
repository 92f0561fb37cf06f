namespace Verdane.Game.Enemies;

/// <summary>Gets a dead enemy out of the way: shots and walkers pass through it, and at last it sinks into the ground.</summary>
public sealed class EnemyCorpse : Component
{
    private const float SinkSeconds = 1.5f;

    [Wired] internal EnemyStats enemyStats;
    [Wired] internal EnemyDeathController deathController;
    [Wired] internal WalkObstacle obstacle;
    [Wired] internal GroundFollower footing;
    [Wired] internal Transform model;
    internal List<Collider> colliders = [];
    internal float sinkDepth = 0.7f;

    protected override void OnCreate() => enemyStats.OnDeath += _ => StartRoutine(Decay());

    protected override void OnEnable()
    {
        SetSolid(true);
        model.LocalPosition = Vector3.Zero;
    }

    private void SetSolid(bool isSolid)
    {
        foreach (var collider in colliders)
            collider.Enabled = isSolid;
    }

    private IEnumerator<Wait> Decay()
    {
        SetSolid(false);
        footing.IsLyingDown = true;
        var sinkTime = Time.Now + deathController.enemyFallDelayTime + deathController.enemyDisappearDelayTime - SinkSeconds;

        // The death controller makes an obstacle of it, which takes effect only some time after the death.
        while (Time.Now < sinkTime)
        {
            obstacle.Enabled = false;
            yield return Wait.Frame;
        }

        var place = model.LocalPosition;
        while (true)
        {
            model.LocalPosition = place + Vector3.Down * sinkDepth * Scalar.Smooth(sinkTime, sinkTime + SinkSeconds, Time.Now);
            yield return Wait.Frame;
        }
    }
}
