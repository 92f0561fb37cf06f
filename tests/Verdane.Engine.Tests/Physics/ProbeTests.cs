/*
 * Checks the queries of Probe against shapes whose answers are known from simple sums, and against
 * slower ways of getting the same answer. Some tests place a few blocks and state the exact
 * distances, while others draw random scenes and rays and compare with the colliders themselves or
 * with the height of the terrain. The buffers handed to the queries also matter: their length
 * limits the number of hits, and leftovers of an earlier search must not remain in them.
 */
namespace Verdane.Engine.Tests.Physics;

public sealed class ProbeTests : PhysicsTest
{
    [Theory]
    [InlineData("box")]
    [InlineData("sphere")]
    [InlineData("capsule")]
    [InlineData("mesh")]
    [InlineData("hull")]
    [InlineData("terrain")]
    public void EveryQueryFindsTheTopOfEveryShape(string kind)
    {
        // However it is built, the top of the shape lies at height 1 above the origin. The box has
        // a negative scale of -2, and the mesh is a unit cube, with its top at 0.5, scaled by 2.
        Collider collider = kind switch
        {
            "box" => new SceneObject("Box").Turned(30).Scaled(new Vector3(1, -2, 1)).Add<BoxCollider>(),
            "sphere" => new SceneObject("Sphere").Scaled(2).Add<SphereCollider>(),
            "capsule" => new SceneObject("Capsule").Add(new CapsuleCollider { Radius = 1, Height = 5, Axis = Vector3.Right }),
            "terrain" => Terrain((_, _) => 1),
            _ => AsMesh(Block(Vector3.Zero, Vector3.One)).Object.Turned(20).Scaled(2).Require<MeshCollider>(),
        };
        // Mesh and hull are the same triangles and differ only in this switch.
        if (collider is MeshCollider mesh)
            mesh.IsConvex = kind == "hull";
        // The direction is 7 long on purpose. Distances still come back in metres and not in
        // multiples of it.
        var (above, down) = (Vector3.Up * 50, Vector3.Down * 7);

        Assert.True(Probe.CastRay(above, down, out var ray));
        Assert.True(Probe.CastSphere(above, 0.5f, down, out var sphere));
        var boxes = new CastHit[1];
        Assert.Equal(1, Probe.CastBoxAll(above, new Vector3(0.25f), Quaternion.Identity, down, boxes));
        // From height 50 down to 1 is 49. The sphere's radius of 0.5 and the box's half size of
        // 0.25 shorten that to 48.5 and 48.75.
        Assert.All([(ray, 49), (sphere, 48.5f), (boxes[0], 48.75f)], ((CastHit Hit, float Distance) cast) =>
        {
            Assert.Same(collider, cast.Hit.Collider);
            Assert.Equal(cast.Distance, cast.Hit.Distance, 0.005f);
            Assert.Equal(1, cast.Hit.Point.Y, 0.005f);
            AssertNear(Vector3.Up, cast.Hit.Normal, 0.02f);
        });
        Assert.False(Probe.CastRay(above, down, out _, distance: 48.9f));
        // The lowest point of the sphere is at 0.9 in the first case, just inside the shape, and
        // at 1.1 in the second, just above it.
        Assert.True(Probe.AnyInSphere(new(0, 1.4f, 0), 0.5f));
        Assert.False(Probe.AnyInSphere(new(0, 1.6f, 0), 0.5f));
        AssertNear(Vector3.Up, collider.ClosestPoint(Vector3.Up * 6), 0.01f);

        var sunk = new SceneObject("Sunk").Add<SphereCollider>();
        // The pose is passed in, and the object itself stays at the origin. A radius of 0.5 at
        // height 1.3 reaches down to 0.8, which is 0.2 below the top.
        Assert.True(sunk.Penetrates(new Pose(Vector3.Up * 1.3f), collider, collider.Transform.Pose, out var direction, out var depth));
        AssertNear(Vector3.Up * 0.2f, direction * depth, 0.005f);
    }

    [Fact]
    public void AllHitsComeNearestFirstThroughMasksAndTheTriggerOption()
    {
        var blocks = new[] { 0, 9, 3, 6 }.Select(z => Block(new(0, 0, z), Vector3.One)).ToArray();
        blocks[2].IsTrigger = true;
        blocks[3].Object.Layer = 5;
        var hits = new CastHit[2];

        // The ray starts inside the block at 0 and does not report it. Of the faces at 2.5, 5.5
        // and 8.5 the two nearest fill the buffer, although the blocks were made in another order.
        Assert.Equal(2, Probe.CastRayAll(Vector3.Zero, Vector3.Forward, hits));
        Assert.Equal([2.5f, 5.5f], hits.Select(hit => hit.Distance));
        // Without triggers and layer 5 only the block at 9 is left ahead. The one around the start
        // is passed over here, whereas CastSphereAll below lists it at distance 0.
        Assert.True(Probe.CastSphere(Vector3.Zero, 0.1f, Vector3.Forward, out var first, 20, ~LayerMask.Of(5), triggers: false));
        Assert.Same(blocks[1], first.Collider);
        Probe.CastSphereAll(Vector3.Zero, 0.1f, Vector3.Forward, hits);
        Assert.Equal((blocks[0], 0), (hits[0].Collider, hits[0].Distance));
    }

    [Fact]
    public void ASearchKeepsNothingOfTheOneBeforeIt()
    {
        Block(Vector3.Zero, Vector3.One);
        var (found, hits) = (new Collider?[1], new CastHit[1]);
        Assert.Equal((1, 1), Search(2));
        // Nothing is within 3 m of z 50, so both counts are 0, and the entries that the first
        // search wrote must be emptied as well.
        Assert.Equal((0, 0), Search(50));
        Assert.Equal((null, default), (found[0], hits[0]));

        (int Found, int Hits) Search(float away) => (Probe.OverlapSphere(new(0, 0, away), 3, found!),
            Probe.CastRayAll(new(0, 0, away), Vector3.Back, hits, distance: 3));
    }

    [Fact]
    public void TheIndexAgreesWithAskingEachColliderWhileTheyChange()
    {
        static Vector3 Anywhere() => new(Rng.Range(-20f, 20), Rng.Range(-3f, 3), Rng.Range(-20f, 20));
        var blocks = Enumerable.Range(0, 300).Select(_ => Block(Anywhere(), new Vector3(2))).ToArray();
        for (var round = 0; round < 2000; round++)
        {
            // A round moves, resizes, relayers and switches blocks picked at random, so the index
            // has to keep up with changes of different kinds between two queries.
            blocks[Rng.Range(0, 300)].Transform.Position += Anywhere() * Rng.Range(0, 0.1f);
            blocks[Rng.Range(0, 300)].Size = Vector3.Abs(Anywhere()) / 5;
            blocks[Rng.Range(0, 300)].Object.Layer = Rng.Range(0, 3);
            blocks[Rng.Range(0, 300)].Object.SetActive(round % 3 > 0);

            var (ray, layers) = (new Ray(Anywhere(), Anywhere()), LayerMask.Of(round % 3));
            // The slow answer asks the live blocks of the layer one by one. Min skips the nulls of
            // missed blocks and gives null if none was hit, which matches a failed CastRay.
            // Distances must be equal to the last bit.
            var expected = blocks.Where(block => block.IsLive && layers.Contains(block.Object.Layer))
                .Min(block => block.CastRay(ray, out var own) ? own.Distance : (float?)null);
            Assert.Equal(expected, Probe.CastRay(ray, out var hit, layers: layers) ? hit.Distance : null);
        }
    }

    [Fact]
    public void RaysMeetHillyTerrainOnItsSurface()
    {
        var terrain = Terrain((x, z) => 3 * MathF.Sin(x / 3) * MathF.Cos(z / 4));
        for (var round = 0; round < 2000; round++)
        {
            // Whole numbers put the target exactly on the grid lines of the terrain, where a ray
            // could slip between triangles. Odd rounds add a fraction to x.
            var target = new Vector3(Rng.Range(-25, 25) + round % 2 * Rng.Range(0, 1f), -4, Rng.Range(-25, 25));
            // Every third ray is vertical. The hills stay between -3 and 3, so a line from 5 or 9
            // down to -4 has to cross them.
            var origin = round % 3 == 0 ? target with { Y = 9 } : new Vector3(Rng.Range(-30f, 30), 5, Rng.Range(-30f, 30));
            Assert.True(Probe.CastLine(origin, target, out var hit));
            Assert.Equal(terrain.HeightAt(hit.Point), hit.Point.Y, 0.002f);
        }
    }

    [Fact]
    public void DegenerateShapesAreHarmless()
    {
        Floor();
        // The first triangle has its corners on one line, and the second has a corner that is not
        // a number.
        var sliver = new CollisionMesh([Vector3.Zero, Vector3.One, Vector3.One * 2, Vector3.NaN], [0, 1, 2, 0, 1, 3]);
        var flat = new CollisionMesh([Vector3.Zero, Vector3.Right, Vector3.Forward], [0, 1, 2]);
        // These are functions because a shape is needed four times, at two scales and both still
        // and falling, and each object gets its own collider.
        Func<Collider>[] shapes =
        [
            () => new BoxCollider { Size = Vector3.Zero },
            () => new SphereCollider { Radius = 0 },
            () => new CapsuleCollider { Radius = 0, Height = 0, Axis = Vector3.Zero },
            () => new MeshCollider { Mesh = sliver },
            () => new MeshCollider { Mesh = flat },
        ];
        foreach (var (shape, scale) in shapes.SelectMany(shape => new[] { (shape, 0f), (shape, 1f) }))
        {
            new SceneObject("Still").Scaled(scale).Add(shape()).AppendTriangles([]);
            new SceneObject("Falling").At(0, 0.1f, 0).Scaled(scale).Add(shape()).Object.Add<Body>();
        }

        Run(1);
        Assert.True(Probe.CastSphere(Vector3.Up * 3, 0.5f, Vector3.Down, out var hit) && hit.Point.AllFinite);
        Assert.False(Probe.CastRay(Vector3.Up, Vector3.Zero, out _));
    }
}
