namespace Verdane.Desktop.Rendering;

/// <summary>Fills what the solid surfaces left empty with sky, sun or moon, stars and clouds.</summary>
internal sealed class SkyPass(GraphicsDevice device)
{
    private readonly ShaderFamily shaders = new(device, "sky");

    public void Draw(CameraView view)
    {
        var camera = view.Camera;
        var half = camera.HalfSizeAt(1);
        var (forward, right, up) = (camera.Transform.Forward, camera.Transform.Right * half.X, camera.Transform.Up * half.Y);
        if (forward.Y + MathF.Abs(right.Y) + MathF.Abs(up.Y) < 0)
        {
            // Below the horizon there is only the fog that the picture starts with.
            return;
        }

        var program = shaders.Use(default);
        program.Set("forward", forward);
        program.Set("right", right);
        program.Set("up", up);
        program.Set("skyTint", view.Atmosphere.SkyTint);
        device.Bind(NoiseMap.Texture, TextureUnits.Noise);
        device.Bind(CloudMap.Texture, TextureUnits.Clouds);
        device.SetBlend(BlendMode.Opaque);
        device.SetDepth(test: true, write: false);
        device.DrawCorners(3);
    }
}
