namespace Verdane.Desktop.Rendering;

/// <summary>Draws the pools of light that the lamps throw on the ground into a small map, where one look finds them all.</summary>
internal sealed class LampPoolPass(GraphicsDevice device)
{
    /// <summary>The side of the square around the focus that the map covers, in metres.</summary>
    public const float Side = 64;

    private const int Texels = 160;

    private readonly ShaderProgram program = new(device.Gl, "pools", vertexName: "screen");
    private readonly FrameTarget map = new(device.Gl, Texels, Texels, samples: 0);

    /// <summary>The map moves by whole texels, or the pools would shimmer.</summary>
    public static Vector2 CenterFor(Vector3 focus) => Vector2.Round(focus.XZ * (Texels / Side)) * (Side / Texels);

    public void Draw(CameraView view)
    {
        if (!view.Lights.ArePooled)
            return;

        map.Bind();
        program.Use();
        device.SetBlend(BlendMode.Opaque);
        device.SetDepth(test: false, write: false);
        device.DrawCorners(3);
        device.Bind(map.Picture, TextureUnits.Pools);
    }
}
