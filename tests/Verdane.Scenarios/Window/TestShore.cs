/*
 * Builds a small fixed scene for the window tests: terrain, water, a sun and a camera that looks
 * at the meadow under a cloudless sky. The constructor puts it all into the running engine, so a
 * host must exist first. Tests then place things with OnGround and Block.
 */
namespace Verdane.Scenarios;

/// <summary>A level meadow that slopes into the sea towards +X, under a sun that throws shadows towards -X at 45 degrees.</summary>
internal sealed class TestShore
{
    public const float GroundLevel = 1;
    public const float HalfWidth = 160;

    public TestShore()
    {
        // Points lie two metres apart, so 161 of them span the 320 metres from -160 to 160.
        const int points = (int)HalfWidth + 1;
        var heights = new float[points * points];
        // The meadow is level up to X = 8, meets height 0 at X = 12 and reaches the floor of -6 at
        // X = 36.
        for (var i = 0; i < heights.Length; i++)
            heights[i] = Scalar.Clamp((12 - (i % points * 2 - HalfWidth)) / 4, -6, GroundLevel);

        var colors = heights.Select(height => Color.Hex(height < GroundLevel ? 0xd9c58fu : 0x6f9a45u)).ToArray();
        var ground = new SceneObject("Ground").At(-HalfWidth, 0, -HalfWidth).Add(new TerrainVisual(points, points, 2, heights, colors));
        new SceneObject("Sea").Add(new WaterSurface { Bed = ground });
        Sun = new SceneObject("Sun").Turned(yaw: -90, pitch: 45).Add(new SunLight());
        Camera = new SceneObject("Camera").At(0, 15, -12).Add(new Camera());
        Camera.Transform.LookAt(OnGround(0, 4));
        Atmosphere.Current.CloudCover = 0;
    }

    public SunLight Sun { get; }

    public Camera Camera { get; }

    public static Vector3 OnGround(float x, float z, float height = 0) => new(x, GroundLevel + height, z);

    public static MeshVisual Block(Vector3 place, Color color, float height = 2, Material? material = null) =>
        new SceneObject("Block").At(place).Add(new MeshVisual(TestShapes.Column(1.4f, 1.4f, height, color), material));
}
