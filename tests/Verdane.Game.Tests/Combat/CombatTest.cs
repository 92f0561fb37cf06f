namespace Verdane.Game.Tests.Combat;

/// <summary>A solo room in which a test spawns what it builds.</summary>
public abstract class CombatTest : EngineTest
{
    private NetRunner? runner;

    protected static DamageInfo Hit(int damage, DamageType type = DamageType.Bullet, Collider? on = null) =>
        new() { damage = damage, damageType = type, collider = on, weakSpotMultiplier = 1 };

    /// <summary>Spawns one copy of an object at each position.</summary>
    protected List<T> Spawn<T>(Action<SceneObject> build, params Vector3[] positions) where T : class
    {
        var template = new Template("Subject", root =>
        {
            root.Add(new NetObject());
            build(root);
        });
        NetSettings.Templates = new NetTemplates([template]);
        runner = new SceneObject("Runner").Add(new NetRunner());
        runner.JoinRoom(new RoomRequest { Name = "Solo", IsSolo = true });
        var copies = positions.Select(position => runner.Spawn(template, position).Require<T>()).ToList();
        Step();
        return copies;
    }

    protected T Spawn<T>(Action<SceneObject> build) where T : class => Spawn<T>(build, Vector3.Zero)[0];

    protected Health SpawnCrate(Action<SceneObject>? more = null) => Spawn<Health>(root =>
    {
        root.Add(new SphereCollider { Radius = 0.5f });
        root.Add(new DestroyableObjectHealth());
        more?.Invoke(root);
    });
}
