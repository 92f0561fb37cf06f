namespace Verdane.Engine.Rendering;

/// <summary>What the engine asks of a window between frames.</summary>
public interface IRenderDevice
{
    /// <summary>Draws a camera's picture into its target texture.</summary>
    void Draw(Camera camera);

    void ReadBack(CameraTexture texture);
}
