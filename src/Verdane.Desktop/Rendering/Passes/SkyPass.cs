namespace Verdane.Desktop.Rendering;

/// <summary>Fills what the solid surfaces left empty with sky, sun or moon, stars and clouds.</summary>
internal sealed class SkyPass(GraphicsDevice device)
{
    private readonly ShaderFamily shaders = new(device, "sky");

    public void Draw(CameraView view)
    {
        var camera = view.Camera;
        var half = camera.IsOrthographic ? new Vector2(camera.Aspect, 1) / 2 : camera.HalfSizeAt(1);
        var program = shaders.Use(default);
        program.Set("forward", camera.Transform.Forward);
        program.Set("right", camera.Transform.Right * half.X);
        program.Set("up", camera.Transform.Up * half.Y);
        program.Set("skyTint", view.Atmosphere.SkyTint);
        device.Bind(NoiseMap.Texture, TextureUnits.Noise);
        device.SetBlend(BlendMode.Opaque);
        device.SetDepth(test: true, write: false);
        device.DrawCorners(3);
    }
}
