/*
 * Walks a capsule through scenes of blocks, meshes and terrain, and checks where its feet end up
 * and what it reports to have touched. The constructor makes the capsule, a test lays the ground
 * around it, and Walk or direct calls of Move then carry it on, one displacement per call. Results
 * are read through Feet, the position of the object itself. The random walk also asks Probe after
 * each move, independently of the capsule's own report, whether it is inside something or went
 * through it.
 */
namespace Verdane.Engine.Tests.Physics;

public sealed class CharacterCapsuleTests : PhysicsTest
{
    private readonly CharacterCapsule capsule;

    /// <summary>
    /// Half the height reaches 0.9 down from the centre at 0.92, so the lower end hangs 0.02 above
    /// Feet. The same gap of 0.02 shows up beside walls.
    /// </summary>
    public CharacterCapsuleTests() =>
        capsule = new SceneObject("Walker").Add(new CharacterCapsule { Height = 1.8f, Radius = 0.3f, Center = new(0, 0.92f, 0) });

    private Vector3 Feet => capsule.Transform.Position;

    [Theory]
    [InlineData(0.3f, 0.3f, 0.06f, false, true)]
    [InlineData(0.3f, 0.3f, 0.005f, true, true)]
    [InlineData(0.3f, 0.5f, 0.02f, false, true)]
    [InlineData(0.2f, 0.15f, 0.3f, true, true)]
    [InlineData(0.36f, 0.3f, 0.06f, false, false)]
    [InlineData(0.4f, 0.5f, 0.02f, true, false)]
    public void ItTakesStairsUpToItsStepHeight(float rise, float radius, float stride, bool isMesh, bool climbs)
    {
        Floor();
        capsule.Radius = radius;
        for (var stair = 1; stair <= 4; stair++)
        {
            // The centre lies at half the height, so each block stands on the floor with its top
            // at rise * stair. The fronts are at 1 + stair * 0.35, which is 1.35, 1.7, 2.05 and
            // 2.4.
            var block = Block(new(0, rise * stair / 2, 6 + stair * 0.35f), new(4, rise * stair, 10));
            if (isMesh)
                AsMesh(block);
        }

        Walk(Vector3.Forward * stride, moves: (int)(5 / stride));
        Assert.Equal(climbs ? rise * 4 : 0, Feet.Y, 0.01f);
        Assert.True(climbs ? Feet.Z > 4.5f : Feet.Z < 1.1f, $"It reached {Feet}.");
        Assert.True(capsule.IsGrounded);
    }

    [Theory]
    [InlineData(40, false, true)]
    [InlineData(40, true, true)]
    [InlineData(50, false, false)]
    [InlineData(50, true, false)]
    public void ItRefusesSteepSlopesAndKeepsToGentleOnes(float degrees, bool isTerrain, bool climbs)
    {
        if (isTerrain)
        {
            Terrain((_, z) => MathF.Max(0, z - 2) * MathF.Tan(degrees * Scalar.ToRadians));
        }
        else
        {
            Floor();
            Block(new(0, 0, 2.5f), new(40, 0.2f, 40)).Object.Turned(0, pitch: -degrees);
        }

        // Adds up to 3 along x and 9 along z. X has to arrive at 3 even where the slope refuses,
        // so the sideways part must survive being stopped.
        Walk(new(0.02f, 0, 0.06f), moves: 150);
        Assert.True(climbs ? Feet.Y > 4 : Feet.Y < 0.05f, $"It reached {Feet}.");
        Assert.Equal(3, Feet.X, 0.05f);
        // These moves have no downward part, so coming down the slope the capsule has to keep to
        // the ground by itself.
        for (var move = 0; move < 150; move++)
            Assert.Equal(CapsuleTouches.Below, capsule.Move(Vector3.Back * 0.06f));
    }

    [Fact]
    public void ItSlidesAlongAWallOfManyBlocksAndRestsInTheCorner()
    {
        Floor();
        for (var x = 0; x < 10; x++)
            Block(new(x, 1, 1), new(1, 2, 1));
        Block(new(8, 1, 0), new(1, 2, 10));

        Walk(new(0.05f, 0, 0.05f), moves: 100);
        // The wall's face at z 0.5, less the radius 0.3 and the gap 0.02, gives 0.18, and the
        // seams between blocks must not hold x back. The face at x 7.5 gives 7.18 in the same way.
        AssertNear(new(5, 0, 0.18f), Feet, 0.01f);
        Walk(new(0.05f, 0, 0.05f), moves: 100);
        AssertNear(new(7.18f, 0, 0.18f), Feet, 0.01f);
        Assert.Equal(CapsuleTouches.Sides | CapsuleTouches.Below, capsule.Move(new(100, -1, 100)));
        AssertNear(new(7.18f, 0, 0.18f), Feet, 0.01f);
    }

    [Fact]
    public void PutTooLowItComesOutOnTop()
    {
        Terrain((_, _) => 0.8f);
        capsule.Move(Vector3.Down * 0.1f);
        Assert.Equal(0.8f, Feet.Y, 0.01f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ALongRandomWalkPassesThroughNothing(int seed)
    {
        Rng.Seed(seed);
        var terrain = Terrain((x, z) => 2 * MathF.Sin(x / 3) * MathF.Cos(z / 4) + Rng.Range(0, 0.4f));
        for (var index = 0; index < 160; index++)
        {
            var spot = new Vector2(Rng.Range(3f, 28), 0).Rotated(Rng.Range(0f, 360)).OnGround();
            var size = new Vector3(Rng.Range(1f, 5), Rng.Range(0.2f, 5), index % 2 == 0 ? 0.05f : Rng.Range(0.5f, 3));
            var block = Block(spot with { Y = terrain.HeightAt(spot) + Rng.Range(0, 1.5f) }, size);
            block.Object.Turned(Rng.Range(0f, 360), pitch: index % 5 == 0 ? Rng.Range(0f, 90) : 0);
            if (index % 3 == 0)
                AsMesh(block);
        }

        // On layer 1 the capsule stays out of the probes below, which look at layer 0.
        capsule.Object.OnLayer(1).At(0, 5, 0);
        var (heading, fall, covered, scenery) = (Vector3.Zero, 0f, 0f, LayerMask.Of(0));
        for (var move = 0; move < 20000; move++)
        {
            if (move % 40 == 0 || Feet.Flat.Length() > 29)
                heading = (Quaternion.FromYaw(Rng.Range(0f, 360)) * Vector3.Forward * 28 - Feet.Flat).Normalized * Rng.Range(0.02f, 0.5f);
            // Without ground, fall sinks by 0.004 a move, so some 250 to 280 such moves in a row
            // bring it to -1, which counts as hanging.
            fall = !capsule.IsGrounded ? fall - 0.004f : move % 50 == 0 ? 0.12f : -0.01f;
            var before = Feet;
            capsule.Move(heading + Vector3.Up * fall);
            covered += Vector3.Distance(before, Feet);

            // Centres of the capsule's two round ends: 0.02 + 0.3 = 0.32 and 0.92 + 0.9 - 0.3 =
            // 1.52.
            var (knees, head) = (Feet + Vector3.Up * 0.32f, Feet + Vector3.Up * 1.52f);
            Assert.False(Probe.AnyInCapsule(knees, head, 0.3f, scenery), $"Inside at move {move}.");
            Assert.False(Probe.CastLine(before + Vector3.Up, Feet + Vector3.Up, out _, scenery), $"Through at move {move}.");
            Assert.True(fall > -1, $"It hung in the air at move {move}.");
            Assert.True(Feet.Y > terrain.HeightAt(Feet) - 0.01f);
        }

        Assert.True(covered > 2000, $"It was stuck, and covered only {covered} m.");
    }

    [Theory]
    [InlineData(false, 0, 0.8f)]
    [InlineData(true, 2, 4.5f)]
    public void ItShouldersOutOfASoftRingSlowly(bool isSoft, float least, float most)
    {
        Floor();
        for (var yaw = 0; yaw < 360; yaw += 45)
        {
            // Neighbours stand 2 * 0.9 * sin(22.5°) = 0.69 apart and are 0.7 wide, so the ring has
            // no gap. An unhindered walk would cover 5, hence the 4.5 at which a soft ring must
            // still have cost some way.
            new SceneObject("Crowd").At(Quaternion.FromYaw(yaw) * Vector3.Forward * 0.9f)
                .Add(new CapsuleCollider { Radius = 0.35f, Height = 1.6f, Center = Vector3.Up * 0.8f, IsSoft = isSoft });
        }

        Walk(Vector3.Forward * 0.05f, moves: 100);
        Assert.InRange(Feet.Flat.Length(), least, most);
    }

    private void Walk(Vector3 stride, int moves)
    {
        for (var move = 0; move < moves; move++)
            capsule.Move(stride + Vector3.Down * 0.02f);
    }
}
