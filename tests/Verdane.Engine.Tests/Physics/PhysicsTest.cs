namespace Verdane.Engine.Tests.Physics;

/// <summary>The few things that physics tests are built from.</summary>
public abstract class PhysicsTest : EngineTest
{
    protected static BoxCollider Block(Vector3 center, Vector3 size) =>
        new SceneObject("Block").At(center).Add(new BoxCollider { Size = size });

    /// <summary>Its top is at height 0.</summary>
    protected static BoxCollider Floor() => Block(new(0, -0.5f, 0), new(200, 1, 200));

    protected static Body Crate(Vector3 center, float size = 1, float mass = 1) =>
        Block(center, new Vector3(size)).Object.Add(new Body { Mass = mass });

    protected static Body Ball(Vector3 center, float radius = 0.5f) =>
        new SceneObject("Ball").At(center).Add(new SphereCollider { Radius = radius }).Object.Add<Body>();

    /// <summary>64 m square, centred on the origin.</summary>
    protected static TerrainCollider Terrain(Func<float, float, float> height)
    {
        var heights = Enumerable.Range(0, 65 * 65).Select(index => height(index % 65 - 32, index / 65 - 32)).ToArray();
        return new SceneObject("Terrain").At(-32, 0, -32).Add(new TerrainCollider(heights, 65, 1));
    }

    /// <summary>Replaces a collider with a mesh of its surface.</summary>
    protected static MeshCollider AsMesh(Collider collider)
    {
        var corners = new List<Vector3>();
        collider.AppendTriangles(corners);
        collider.Object.DestroyNow();
        var mesh = new CollisionMesh([.. corners], [.. Enumerable.Range(0, corners.Count)]);
        return new SceneObject("Mesh").Add(new MeshCollider { Mesh = mesh });
    }

    protected static Collider Ground(string kind) => kind switch
    {
        "box" => Floor(),
        "mesh" => AsMesh(Terrain((_, _) => 0)),
        _ => Terrain((_, _) => 0),
    };

    /// <summary>Runs frames of exactly one physics step.</summary>
    protected void Simulate(int steps = 1)
    {
        Time.PhysicsStep = 1 / 64f;
        Step(steps, fps: 64);
    }
}
