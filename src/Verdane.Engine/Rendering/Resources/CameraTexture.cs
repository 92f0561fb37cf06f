namespace Verdane.Engine.Rendering;

/// <summary>A texture that a camera draws into. The picture lives on the device; headless it stays transparent.</summary>
public sealed class CameraTexture(int width, int height) : Texture(width, height)
{
    /// <summary>Fetches the picture into <see cref="Texture.Pixels"/>. This waits for the device, so it is not for every frame.</summary>
    public CameraTexture ReadBack()
    {
        RenderWorld.Current.Device?.ReadBack(this);
        return this;
    }
}
