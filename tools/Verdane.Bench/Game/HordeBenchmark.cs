/*
 * Starts the solo game, stops its own spawners and measures frames with a horde of 100, then
 * compares the median with that of 400. Each measured step moves the player along a circle around
 * centre and then steps the host, so centre has to be set before the first step.
 */
namespace Verdane.Bench;

/// <summary>A whole frame of the real game while a horde chases a player who walks in circles.</summary>
internal sealed class HordeBenchmark : IBenchmark
{
    private const int Frames = 1200;
    private const float CircleRadius = 9;
    private const float WalkingSpeed = 3.6f;

    private Vector3 centre;

    public string Name => "horde";

    public void Run()
    {
        using var host = Measure.NewHost();
        SoloGame.Start(host);
        centre = Places.Farm.Anchor(AnchorKind.AirDrop).Position;
        host.Run(EnemySpawnersController.Instance.DisableAllSpawners);

        GrowHorde(100);
        var times = Measure.Times(Step, Frames);
        // Times returns rising values, so index 600 of 1200 is the median and index 1188 the 99th
        // percentile.
        Measure.Report("frame_ms", times[Frames / 2]);
        Measure.Report("frame_p99_ms", times[Frames * 99 / 100]);
        Measure.Report("alloc_bytes_per_frame", Measure.BytesPerRun(Step, Frames));
        Measure.Report("chasing", ZombieManager.Instance.Enemies.Count(enemy => enemy.Require<Enemy>().IsAggroed));

        GrowHorde(400);
        Measure.Report("growth", Measure.MedianMs(Step) / times[Frames / 2]);

        void Step()
        {
            WalkPlayer();
            host.Step(Measure.Frame);
        }

        void GrowHorde(int size)
        {
            // Summons only what is missing: with 90 alive, a size of 100 adds 10. Zero or less
            // adds none.
            host.Run(() => Summon(size - ZombieManager.Instance.Enemies.Count));
            // The times are dropped. These 1200 frames give the horde 20 seconds of game time,
            // however fast the machine is.
            Measure.Times(Step, Frames);
            Measure.WarmUp(Step, seconds: 5);
        }
    }

    private void WalkPlayer()
    {
        var player = PlayerIdentity.LocalPlayerInstance!;
        // Speed over radius is the turn in radians: 3.6 / 9 is 0.4 a second, so a round takes
        // about 15.7 seconds.
        var bearing = Time.Now * WalkingSpeed / CircleRadius * Scalar.ToDegrees;
        player.MoveToPosition(Island.OnGround(centre + Quaternion.FromYaw(bearing) * Vector3.Forward * CircleRadius) + Vector3.Up * 0.05f);
        player.Health.MaxHp = player.Health.Hp = 1_000_000;
    }

    private void Summon(int count)
    {
        for (; count > 0; count--)
        {
            var point = WalkWorld.TryNearest(centre + Rng.InCircle().OnGround() * 22, 10, out var onMesh) ? onMesh : centre;
            var record = new EnemySpawnRecord(Level: 1, centre, point, Radius: 100) { AggroOnSight = true };
            var enemy = record.Spawn(RelayNetworkConnection.Runner!, EnemyTemplates.Basic.Get<Enemy>());
            enemy.aggroController.AggroWithEvents(PlayerIdentity.LocalPlayerInstance!.AggroTarget);
        }
    }
}
