namespace Verdane.Desktop.Rendering;

/// <summary>
/// Something drawn on top of the world. It may change any state except the bound framebuffer, and must switch scissoring off again.
/// </summary>
public interface IOverlayPass
{
    /// <summary>Whether what it is about to draw on the screen leaves nothing of the world in sight.</summary>
    bool HidesWorld { get; }

    /// <summary>Draws into a camera's picture after its blended surfaces, with its depth buffer in place.</summary>
    void DrawInWorld(CameraView view);

    /// <summary>Draws into the window at its full size in pixels, after the screen filter.</summary>
    void DrawOnScreen(int width, int height);
}
