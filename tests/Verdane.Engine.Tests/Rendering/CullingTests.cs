/*
 * Checks what a CameraView puts on its draw lists, and where marks, shadows and lamps end up. The
 * tests set things around a camera that begins at the origin and looks along +Z, call Look and
 * then read batches, instances or bounds. One view serves a whole test, so a second Look also
 * tries what the view remembers from the first. Place gives its objects the same mesh, which lets
 * them share a batch as long as their materials agree.
 */
namespace Verdane.Engine.Tests.Rendering;

public sealed class CullingTests : EngineTest
{
    private readonly Camera camera;
    private readonly CameraView view = new();
    private readonly Mesh mesh = Triangle();

    public CullingTests() => camera = new SceneObject("Camera").Add(new Camera());

    [Fact]
    public void OnlyWhatIsEnabledInViewAndInRangeIsDrawnAndInOneBatch()
    {
        camera.Layers = ~LayerMask.Of(3);
        camera.LayerDistances[4] = 20;
        // Placed before the others and switched off after them, so that the rest must survive a
        // removal from among them.
        var gone = Place(0, 0, 10);
        MeshVisual[] seen = [Place(0, 0, 10), Place(5, 0, 30), Place(0, 0, 15, layer: 4)];
        // Besides the disabled one, these are behind the camera, off to the side, on the hidden
        // layer 3, and on layer 4 at 30 where that layer ends at 20.
        MeshVisual[] unseen = [gone, Place(0, 0, -10), Place(40, 0, 10), Place(0, 0, 10, layer: 3), Place(0, 0, 30, layer: 4)];
        gone.Enabled = false;

        Assert.Equal(seen.Length, Assert.Single(Look().Solids.Batches.ToArray()).Instances.Length);
        Assert.All(seen, visual => Assert.True(visual.IsOnScreen));
        Assert.All(unseen, visual => Assert.False(visual.IsOnScreen));
    }

    [Theory]
    [InlineData("it moves")]
    [InlineData("its parent moves")]
    [InlineData("its mesh grows")]
    [InlineData("the camera turns")]
    public void WhatHasRestedOutOfViewIsDrawnAsSoonAs(string change)
    {
        var (parent, removed, visual) = (new SceneObject("Parent"), Place(0, 0, -20), Place(0, 0, -10));
        visual.Object.SetParent(parent);
        Assert.True(Look().Solids.Batches.IsEmpty);
        // It lies behind the camera too and would be a second instance once the camera turns.
        removed.Enabled = false;

        switch (change)
        {
            case "it moves":
                visual.Object.At(0, 0, 10);
                break;
            case "its parent moves":
                // The child stays at -10 in its parent, which puts it at -10 + 20 = 10 in the
                // world.
                parent.At(0, 0, 20);
                break;
            case "its mesh grows":
                // The object stays at -10, but a corner 20 ahead of it now reaches z 10, so new
                // bounds alone must bring it back.
                visual.Mesh = new Mesh { Positions = [Vector3.Zero, Vector3.Up, Vector3.Forward * 20], Indices = [0, 1, 2] };
                break;
            default:
                camera.Object.Turned(yaw: 180);
                break;
        }

        Assert.Single(Look().Solids.Instances.ToArray());
    }

    [Fact]
    public void ASkinFollowsItsBonesAlsoOneThatWasHungElsewhere()
    {
        var hips = new SceneObject("Figure").At(0, 0, 10).Turned(yaw: 40).Child("Hips").At(0, 1, 0);
        var spine = hips.Child("Spine").At(0, 0.3f, 0).Turned(yaw: 0, pitch: 30);
        spine.Transform.LocalScale = new Vector3(1, 2, 3);
        // The last bone belongs to another root, so its matrix cannot be found by walking down
        // from the hips.
        Transform[] bones =
            [hips.Transform, spine.Transform, hips.Child("Leg").Transform, spine.Child("Arm").Transform, new SceneObject("Head").Transform];
        mesh.Skin = new VertexSkin[3];
        // With identity bind poses, the matrix drawn for a bone is just the bone's own place in
        // the world.
        mesh.BindPoses = [.. bones.Select(_ => Matrix4x4.Identity)];
        hips.Add(new SkinnedVisual { Mesh = mesh, Bones = bones });

        var drawn = Look().Bones.ToArray();

        Assert.Equal(bones.Select(bone => AffineRows.From(bone.Matrix)), drawn);
    }

    /// <summary>
    /// In the second case the sun stands below the horizon, but LowestShine makes its light fall at
    /// 20 degrees, so both cases cast the same shadows.
    /// </summary>
    [Theory]
    [InlineData(20, -90)]
    [InlineData(-1, 20)]
    public void SomethingOutOfViewCastsOnlyIfItsShadowCanFallIntoView(float sunHeight, float lowestShine)
    {
        camera.Object.At(0, 14, 0).Turned(yaw: 0, pitch: 90);
        new SceneObject("Sun").Turned(yaw: -90, pitch: sunHeight).Add(new SunLight { LowestShine = lowestShine });
        new SceneObject("Ground").At(-50, 0, -50).Add(new TerrainVisual(2, 2, 100, new float[4], new Color[4]));
        // The light travels towards -X, and from height 6 at 20 degrees a shadow reaches 6 / tan
        // 20 = 16.5 m. The thing at 25 shades the ground near 8.5, in view of the camera that
        // looks down from 14. Those at -25 and 45 shade -41.5 and 28.5, which is out of view.
        Place(25, 6, 0);
        Place(-25, 6, 0);
        Place(45, 6, 0);

        var caster = Assert.Single(Assert.Single(Look().Shadows.Batches.ToArray()).Instances.ToArray());
        Assert.Equal(25, caster.ToWorld.X.W);
    }

    /// <summary>
    /// The fine model ends at 20 and the coarse one at 60, as does the prop. At exactly 20 the
    /// coarse one has already taken over.
    /// </summary>
    [Theory]
    [InlineData(10, "fine prop")]
    [InlineData(20, "coarse prop")]
    [InlineData(70, "")]
    public void OneDetailLevelIsDrawnAtATimeAndNothingBeyondItsDistance(float distance, string expected)
    {
        var model = new SceneObject("Model").At(0, 0, distance);
        var (fine, coarse) = (Triangle("fine"), Triangle("coarse"));
        model.Add(new DetailLevels()).Add(20, model.Add(new MeshVisual(fine))).Add(60, model.Add(new MeshVisual(coarse)));
        var field = new SceneObject("Props").Add(new PropField());
        field.Add(new PropKind(Triangle("prop")) { DrawDistance = 60 }, new Vector3(0, 0, distance));

        var drawn = Look().Solids.Batches.ToArray().SelectMany(batch => Enumerable.Repeat(batch.Mesh.Name, batch.Instances.Length));
        // Names are repeated for each instance and sorted, so a level drawn twice or two levels at
        // once would show in the text.
        Assert.Equal(expected, string.Join(' ', drawn.Order()));
    }

    [Fact]
    public void APropFieldDrawsExactlyThePropsInView()
    {
        var field = new SceneObject("Props").Add(new PropField());
        var kind = new PropKind(mesh);
        var random = new RandomStream(1);
        var places = Enumerable.Range(0, 3000).Select(_ => random.InSphere() * new Vector3(300, 5, 300)).ToList();
        places.ForEach(place => field.Add(kind, place));

        // The slow answer tests the bounds of each place by itself. The field must neither lose a
        // prop at the edge of the view nor draw one beyond it.
        var expected = places.Count(place => camera.Sees(mesh.Bounds.Transformed(Matrix4x4.CreateTranslation(place))));
        Assert.Equal(expected, Assert.Single(Look().Solids.Batches.ToArray()).Instances.Length);
    }

    [Fact]
    public void WhatLooksTooSmallIsLeftOut()
    {
        camera.SmallestSight = 4;
        var (field, kind) = (new SceneObject("Props").Add(new PropField()), new PropKind(mesh));
        foreach (var distance in (ReadOnlySpan<float>)[15, 25])
        {
            Place(0, 0, distance);
            field.Add(kind, new Vector3(0, 0, distance));
        }

        // One copy comes from the visual and one from the prop field, so the limit holds for both.
        // The W of the Z row is the copy's depth.
        Assert.Equal([15, 15], Look().Solids.Instances.ToArray().Select(static copy => copy.ToWorld.Z.W));

        (camera.Finds, camera.SmallestFind) = (LayerMask.Of(4), 1);
        // At the same distance of 25 that was too small before, a thing on a layer in Finds is
        // measured by the lower limit of 1.
        var find = Place(0, 0, 25, layer: 4);
        Look();
        Assert.True(find.IsOnScreen);
    }

    [Fact]
    public void BlendedSurfacesAreDrawnByOrderAndThenFromFarToNear()
    {
        var glass = new Material { Blend = BlendMode.Alpha };
        Place(0, 0, 5).Material = glass;
        Place(0, 0, 30).Material = new Material { Blend = BlendMode.Alpha, Order = 1 };
        Place(0, 0, 20).Material = glass;

        var calls = Look().Blended.Batches.ToArray().Select(batch => batch.Instances.ToArray().Select(copy => copy.ToWorld.Z.W));
        // Order goes before distance: the pane at 30 is the farthest and still comes last. The two
        // of order 0 share a material and so a call, with the far one first.
        Assert.Equal([[20, 5], [30]], calls);
    }

    [Fact]
    public void EmittersOfOneStyleShareACallAndWakeAgainAfterLyingIdleOrSwitchedOff()
    {
        var style = new ParticleStyle { Form = ParticleForm.Solid, Mesh = mesh, Material = new Material(), Burst = 3, Life = 0.5f };
        var emitters = Enumerable.Range(0, 2).Select(x => new SceneObject("Sparks").At(x, 0, 10).Add(new ParticleEmitter(style))).ToList();
        for (var round = 0; round < 2; round++)
        {
            emitters.ForEach(emitter => emitter.Play());
            // Switching off must drop the burst that was just played. If it survived, there would
            // be 9 particles instead of 2 × 3 = 6.
            emitters[0].Enabled = false;
            emitters[0].Enabled = true;
            emitters[0].Play();
            Run(0.3f);
            Assert.Equal(6, Assert.Single(Look().Solids.Batches.ToArray()).Instances.Length);
            // After 0.6 s the particles have outlived their 0.5 s, so the emitters lie idle when
            // the next round plays them again.
            Run(0.3f);
            Assert.Empty(Look().Solids.Batches.ToArray());
        }
    }

    [Fact]
    public void AStaticBatchKeepsPlacesFacingAndDaylight()
    {
        var house = new SceneObject("House").At(1, 0, 8);
        var wall = Triangle();
        wall.Glow = [-1, 0, 0];
        house.Child("Wall").At(2, 0, 0).Add(new MeshVisual(wall));
        house.Child("Mirrored wall").At(5, 0, 0).Scaled(new Vector3(-1, 1, 1)).Add(new MeshVisual(Triangle()));
        house.Add(new StaticBatch());
        Step();

        var merged = Assert.Single(Look().Solids.Batches.ToArray()).Mesh;
        // In the house's space the wall covers x 2 to 3 and the mirrored one 5 down to 4. The
        // house's own place at (1, 0, 8) must not be baked in.
        Assert.Equal(new Bounds(new Vector3(2, 0, 0), new Vector3(5, 1, 0)), merged.Bounds);
        // Mirroring turns a triangle's winding round, so the merged indices have to turn it back
        // or that wall would face away.
        Assert.All(merged.WithComputedNormals().Normals, normal => AssertNear(-Vector3.UnitZ, normal));
        Assert.Contains(-1, merged.Glow);
    }

    [Fact]
    public void AMarkHugsSlopingGroundAndMovesWithItsObject()
    {
        var ground = new SceneObject("Ground").At(-2, 0, 8).Add(new TerrainVisual(2, 2, 4, [0, 1, 0, 2], new Color[4]));
        var mark = new SceneObject("Mark").At(0, 1, 10).Turned(yaw: 0, pitch: -90).Add(new SurfaceMark { Size = new Vector3(2, 2, 3) });
        Look();

        // Only the first VertexCount positions are in use. The array may be longer.
        var corners = mark.Mesh!.Positions.Take(mark.Mesh.VertexCount).Select(mark.Transform.ToWorldPoint).ToArray();
        Assert.All(corners, corner => Assert.InRange(corner.Y - ground.HeightAt(corner), 0.001f, 0.02f));
        mark.Transform.Position += Vector3.UnitX;
        Look();
        // The mark is 2 wide and its centre has moved from x 0 to 1. The first Look had fitted it
        // to -1 to 1, so it has to be fitted again.
        Assert.Equal((0, 2), (MathF.Round(mark.Bounds.Min.X, 3), MathF.Round(mark.Bounds.Max.X, 3)));
    }

    /// <summary>
    /// The sea is at height 0. With the lowest corner at 0.5 the ground hides it entirely, and at
    /// -0.5 a part dips under.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(-0.5f, 1)]
    public void WaterIsDrawnOnlyIfTheGroundInViewDipsBelowIt(float lowest, int expected)
    {
        var ground = new SceneObject("Ground").At(-50, 0, -50).Add(new TerrainVisual(2, 2, 100, [1, 1, lowest, 1], new Color[4]));
        new SceneObject("Sea").Add(new WaterSurface { Bed = ground });

        Assert.Equal(expected, Look().Waters.Count);
    }

    [Fact]
    public void TheGroundBehindTheCameraIsMadeReadyAndWhatIsFarOffForgotten()
    {
        const int points = 401;
        float[] flat = new float[points * points], lush = new float[points * points];
        Array.Fill(lush, 1);
        new SceneObject("Ground").At(-400, 0, -400)
            .Add(new TerrainVisual(points, points, 2, flat, new Color[flat.Length]) { Grass = new GrassCover(lush) });
        camera.Object.At(0, 2, 0);
        var ready = Drawn();
        // Take may have nothing to give yet, so this waits until it hands over a mesh not seen
        // before and then looks again, until no work is left.
        while (Look().Upcoming is { IsIdle: false } upcoming)
            SpinWait.SpinUntil(() => upcoming.Take() is { } mesh && ready.Add(mesh));

        ready.UnionWith(Drawn());

        camera.Object.Turned(yaw: 180);
        // Nothing drawn after the turn may be new, which means that the ground behind was built
        // before it came into view.
        Assert.Subset(ready, Drawn());
        // Looking from 380 m away should let go of the ground near the origin. Back there, at
        // least one terrain mesh must then be a newly built one.
        camera.Object.At(0, 2, 380);
        Look();
        camera.Object.At(0, 2, 0);
        Assert.Contains(Drawn(), mesh => mesh.Name == "Terrain" && !ready.Contains(mesh));

        HashSet<Mesh> Drawn() => [.. Look().Solids.Batches.ToArray().Select(batch => batch.Mesh)];
    }

    [Fact]
    public void SmallMarksLieOnTopOfTheGroundAndShareACall()
    {
        new SceneObject("Ground").At(-2, 0, 8).Add(new TerrainVisual(2, 2, 4, [1, 1, 1, 1], new Color[4]));
        var hole = new Material { Blend = BlendMode.Alpha };
        foreach (var x in new[] { -1, 1 })
            new SceneObject("Hole").At(x, 0.9f, 10).Turned(yaw: 0, pitch: -90).Add(new SurfaceMark { Material = hole, Size = new(0.24f) });

        var marks = Assert.Single(Look().Blended.Batches.ToArray()).Instances.ToArray();
        // The objects are at 0.9, inside the ground. Their instances are lifted to just above its
        // height of 1, by less than 2 cm.
        Assert.Equal([true, true], marks.Select(mark => mark.ToWorld.Y.W is > 1 and < 1.02f));
    }

    [Fact]
    public void AMarkLiesOnTheRoadAndNotUnderIt()
    {
        new SceneObject("Ground").At(-2, 0, 8).Add(new TerrainVisual(2, 2, 4, [1, 1, 1, 1], new Color[4]));
        var road = new Mesh { Positions = [new(-9, 0, -9), new(0, 0, 9), new(9, 0, -9)], Indices = [0, 1, 2] }.WithComputedNormals();
        new SceneObject("Scenery").Add(new PropField()).Add(new PropKind(road, new Material { IsGround = true }), new Vector3(0, 1.1f, 10));
        var mark = new SceneObject("Mark").At(0, 1, 10).Turned(yaw: 0, pitch: -90).Add(new SurfaceMark { Size = new Vector3(1, 1, 1) });
        Look();

        // The road is 10 cm above the terrain and its material counts as ground, so the mark has
        // to lie 1 mm to 2 cm above 1.1 and not above 1.
        Assert.InRange(mark.Bounds.Max.Y, 1.101f, 1.12f);
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(0.5f)]
    public void TheMarkOfAHitGoesOnToWhatIsSeenOrIsLeftOut(float size)
    {
        // It leans away from whoever shoots at it, and what stops the shots reaches 30 cm further than its foot.
        var board = new Mesh { Positions = [new(-1, 0, 0), new(0, 2, 1), new(1, 0, 0)], Indices = [0, 1, 2] }.WithComputedNormals();
        new SceneObject("Scenery").Add(new PropField()).Add(new PropKind(board), new Vector3(0, -1, 10));
        // At the height of the second mark the board is only 0.5 wide to either side. Even the
        // larger mark begins at 0.95 - 0.25 = 0.7, so it finds nothing to lie on.
        var (hit, miss) = (MarkAt(new(0, -0.5f, 9.7f)), MarkAt(new(0.95f, 0, 9.7f)));
        Look();

        var centre = hit.Bounds.Center;
        // The board's foot is at height -1 and z 10, and it goes back 1 m for 2 m of height. At
        // -0.5 that makes 10 + 0.5 / 2 = 10.25.
        Assert.Equal(10.25f, centre.Z, 0.02f);
        Assert.Equal(-0.5f, centre.Y, 0.02f);
        // The mark must lean with the board and not stand upright, so its depth is half its
        // height.
        Assert.Equal(0.5f, hit.Bounds.Size.Z / hit.Bounds.Size.Y, 0.01f);
        Assert.Null(miss.Mesh);

        SurfaceMark MarkAt(Vector3 place) => new SceneObject("Mark").At(place).Turned(yaw: 180)
            .Add(new SurfaceMark { Size = new(size, size, 0.3f), Way = -Vector3.UnitZ });
    }

    /// <summary>The collider that was hit stands still, and so does the mark's object.</summary>
    [Fact]
    public void TheMarkOfAHitGoesAlongWithWhatSwaysUnderItAndIsHiddenWithIt()
    {
        var board = new Mesh { Positions = [new(-1, 0, 0), new(0, 2, 0), new(1, 0, 0)], Indices = [0, 1, 2] }.WithComputedNormals();
        var target = new SceneObject("Target").At(0, -1, 10).Add(new MeshVisual(board));
        var mark = new SceneObject("Mark").At(0, -0.5f, 9.7f).Turned(yaw: 180).Add(new SurfaceMark { Size = new(0.3f), Way = -Vector3.UnitZ });
        // This first look ties the mark to the board. Its object stays at x 0 from here on while
        // the board moves.
        Look();

        // First out of sight, and then back a little aside.
        foreach (var x in new[] { 400, 0.5f })
        {
            target.Transform.Position = new Vector3(x, -1, 10);
            Look();
            Assert.Equal(x, mark.Bounds.Center.X, 0.01f);
        }

        // One batch is the board and the other its mark. With the board switched off, both must
        // go.
        Assert.Equal(2, Look().Solids.Batches.Length);
        target.Enabled = false;
        Assert.Equal(0, Look().Solids.Batches.Length);
    }

    /// <summary>The barrel of a gun may all but touch what it shoots at.</summary>
    [Theory]
    [InlineData(false, 10)]
    [InlineData(true, 9.95f)]
    public void TheMarkOfAHitIsNotOnALayerThatIsLeftOutUnlessThatWasStruck(bool isStruck, float depth)
    {
        var board = new Mesh { Positions = [new(-1, 0, 0), new(0, 2, 0), new(1, 0, 0)], Indices = [0, 1, 2] }.WithComputedNormals();
        new SceneObject("Wall").At(0, -1, 10).Add(new MeshVisual(board));
        var barrel = new SceneObject("Barrel") { Layer = 9 }.At(0, -1, 9.95f);
        barrel.Child("Model").Add(new MeshVisual(board));
        // The barrel is 5 cm nearer than the wall and on the layer that the mark leaves out.
        // Naming it in Struck allows it all the same, although its visual sits on a child.
        var mark = new SceneObject("Mark").At(0, -0.5f, 9.99f).Turned(yaw: 180).Add(new SurfaceMark
        {
            Size = new(0.2f), Way = -Vector3.UnitZ, Layers = ~LayerMask.Of(9), Struck = isStruck ? barrel : null,
        });
        Look();
        // The tolerance is smaller than the 5 cm between the two, so the mark cannot pass on the
        // wrong one.
        Assert.Equal(depth, mark.Bounds.Center.Z, 0.02f);
    }

    [Fact]
    public void TheNearestLampsAreChosenWhenThereAreTooMany()
    {
        // The lamps go from 100 m down to 5 m, so the nearest were made last. The view lists them
        // from near to far, hence the reversed tail.
        var lamps = Enumerable.Range(0, 20).Select(i => new SceneObject("Lamp").At(0, 0, 100 - i * 5).Add(new PointLight())).ToArray();
        Look();

        Assert.Equal(lamps.TakeLast(view.Quality.PointLights).Reverse(), view.Lights.Points.Select(point => point.Light));
    }

    /// <summary>
    /// Seen from the origin, the winding makes its face point along -Z, towards the camera.
    /// </summary>
    private static Mesh Triangle(string name = "") =>
        new() { Name = name, Positions = [default, Vector3.UnitY, Vector3.UnitX], Indices = [0, 1, 2] };

    private MeshVisual Place(float x, float y, float z, int layer = 0) =>
        new SceneObject("Thing").At(x, y, z).OnLayer(layer).Add(new MeshVisual(mesh));

    /// <summary>
    /// Looks again with the same view, so what it kept from earlier calls in the test carries over.
    /// </summary>
    private DrawList Look()
    {
        view.Look(camera, QualityProfile.Of(QualityLevel.Medium));
        return view.Draws;
    }
}
