namespace Verdane.Bench;

/// <summary>Physics under the game's own load: a wooded island, and a horde that is moved by its transforms.</summary>
internal sealed class CollidersBenchmark : IBenchmark
{
    private const int Side = 600;
    private const int Trees = 15000;
    private const int Enemies = 400;
    private const int SceneryLayer = 0;
    private const int PlayerLayer = 1;
    private const int EnemyLayer = 2;
    private const int HitBoxLayer = 3;
    private const int SensorLayer = 4;

    private static readonly Vector3 Middle = new(Side / 2, 0, Side / 2);

    public string Name => "simulation";

    public void Run()
    {
        using var host = Measure.NewHost();
        Time.PhysicsStep = Measure.Frame;
        for (var layer = 0; layer < Layers.Count; layer++)
        {
            PhysicsWorld.SetLayersCollide(SensorLayer, layer, layer == PlayerLayer);
            PhysicsWorld.SetLayersCollide(HitBoxLayer, layer, false);
        }

        var ground = BuildIsland();
        var player = new SceneObject("Player").OnLayer(PlayerLayer).At(Middle with { Y = ground.HeightAt(Middle) + 1.1f });
        var capsule = player.Add(new CharacterCapsule { Radius = 0.3f });
        Report("still_island_ms", 1, () => host.Step(Measure.Frame));

        var horde = Enumerable.Range(0, Enemies).Select(_ => BuildEnemy(Somewhere(ground, 60))).ToArray();
        void MoveHorde()
        {
            foreach (var enemy in horde)
                enemy.Transform.Pose *= new Pose(Vector3.Forward * 0.04f, yaw: 1);
            host.Step(Measure.Frame);
        }

        Report("horde_colliders_ms", 1, MoveHorde);
        Measure.Report("colliders_alloc_bytes_per_frame", Measure.BytesPerRun(MoveHorde));
        Report("ray_50m_us", 1000, () => Probe.CastRay(Somewhere(ground, 250) + Vector3.Up, Heading(), out _, 50, triggers: false));
        Report("sphere_cast_10m_us", 1000, () => Probe.CastSphere(Somewhere(ground, 250) + Vector3.Up, 0.3f, Heading(), out _, 10));
        Report("capsule_move_us", 1000, () => capsule.Move(Heading() * 0.08f + Vector3.Down * 0.02f));
        Report("enemy_pooling_us", 1000, () =>
        {
            horde[0].SetActive(false);
            horde[0].SetActive(true);
            Probe.AnyInSphere(Vector3.Zero, 1);
        });
    }

    private static void Report(string figure, double perMillisecond, Action work)
    {
        Measure.WarmUp(work);
        Measure.Report(figure, Measure.MedianMs(work) * perMillisecond);
    }

    private static Vector3 Heading() => Quaternion.FromYaw(Rng.Range(0f, 360)) * Vector3.Forward;

    private static Vector3 Somewhere(TerrainCollider ground, float reach)
    {
        var point = Middle + new Vector3(Rng.Range(-reach, reach), 0, Rng.Range(-reach, reach));
        return point with { Y = ground.HeightAt(point) };
    }

    private static TerrainCollider BuildIsland()
    {
        var heights = new float[Side * Side];
        for (var index = 0; index < heights.Length; index++)
            heights[index] = 6 * MathF.Sin(index % Side / 30f) * MathF.Cos(index / Side / 40f);

        var ground = new SceneObject("Ground").OnLayer(SceneryLayer).Add(new TerrainCollider(heights, Side, 1));
        for (var tree = 0; tree < Trees; tree++)
            new SceneObject("Tree").At(Somewhere(ground, Side / 2)).Add(new CapsuleCollider { Radius = 0.3f, Height = 8 });
        return ground;
    }

    private static SceneObject BuildEnemy(Vector3 position)
    {
        var enemy = new SceneObject("Enemy").OnLayer(EnemyLayer).At(position);
        enemy.Add(new CapsuleCollider { Radius = 0.3f, Center = Vector3.Up });
        enemy.Child("Senses").OnLayer(SensorLayer).Add(new SphereCollider { Radius = 12, IsTrigger = true }).Object.Add<Senses>();
        var bone = enemy;
        for (var hitBox = 0; hitBox < 3; hitBox++)
        {
            bone = bone.Child("Bone").OnLayer(HitBoxLayer).At(0, 0.5f, 0);
            bone.Add(new BoxCollider { Size = new Vector3(0.4f) });
        }

        return enemy;
    }

    private sealed class Senses : Component
    {
        protected override void OnTriggerEnter(Collider other)
        {
        }
    }
}
