namespace Verdane.Engine.Rendering;

/// <summary>A texture that a camera draws into. The picture lives on the device; headless it stays transparent.</summary>
public sealed class CameraTexture(int width, int height) : Texture(width, height)
{
    /// <summary>
    /// Whether edges are smoothed in it, which is dear where the processor draws. One that is only seen within the world, as in a mirror,
    /// does without: its edges are smoothed with those around it.
    /// </summary>
    public bool HasSmoothEdges { get; init; } = true;

    /// <summary>Fetches the picture into <see cref="Texture.Pixels"/>. This waits for the device, so it is not for every frame.</summary>
    public CameraTexture ReadBack()
    {
        RenderWorld.Current.Device?.ReadBack(this);
        return this;
    }
}
