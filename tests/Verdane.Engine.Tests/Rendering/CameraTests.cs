/*
 * Checks the conversions between world, screen and viewport against the camera's own matrices, the
 * size of the picture for narrow and wide displays, and the choice of the main camera.
 */
namespace Verdane.Engine.Tests.Rendering;

public sealed class CameraTests : EngineTest
{
    [Fact]
    public void ConversionsAgreeWithEachOtherAndWithTheDrawnPicture()
    {
        var camera = new SceneObject("Camera").At(3, 14, -8).Turned(yaw: 20, pitch: 55).Add(new Camera());
        var point = camera.Transform.ToWorldPoint(new Vector3(2, 1, 12));

        var pixel = camera.ToScreen(point);
        var clip = Vector4.Transform(point, camera.ViewMatrix * camera.ProjectionMatrix);
        var ray = camera.RayThrough(new Vector2(pixel.X, pixel.Y));

        Assert.True(pixel is { X: > 640, Y: > 360 }, "Pixels count from the bottom left.");
        AssertNear(point, camera.FromScreen(pixel));
        AssertNear(point, ray.At(Vector3.Distance(ray.Origin, point)));
        // Dividing by W gives -1 to 1, which is halved and shifted to 0 to 1. The third value is
        // the depth of 12 in front of the camera.
        AssertNear(camera.ToViewport(point), new Vector3(clip.X / clip.W / 2 + 0.5f, clip.Y / clip.W / 2 + 0.5f, 12));
    }

    [Fact]
    public void ANarrowPictureKeepsItsSidesIfItsCameraSaysSo()
    {
        var camera = new SceneObject("Camera").Add(new Camera { LeastAspect = 2 });
        var usual = new SceneObject("Usual").Add(new Camera());
        Display.Size = new Vector2(500, 1000);
        // The display's aspect is 0.5. The width is kept as for an aspect of 2, so for a usual
        // half height h the half size is 2h by 2h / 0.5 = 4h.
        Assert.Equal(usual.HalfSizeAt(1).Y * new Vector2(2, 4), camera.HalfSizeAt(1));

        Display.Size = new Vector2(3000, 1000);
        Assert.Equal(usual.HalfSizeAt(1), camera.HalfSizeAt(1));
    }

    [Fact]
    public void TheMainCameraIsTheTaggedOneWhileItIsEnabled()
    {
        // It is made first, but a camera that draws into a texture is not a candidate.
        new SceneObject("Map").Add(new Camera { Target = new CameraTexture(8, 8) });
        var first = new SceneObject("First").Add(new Camera());
        var tagged = new SceneObject("Tagged") { Tag = Camera.MainTag }.Add(new Camera());
        Assert.Same(tagged, Camera.Main);

        tagged.Enabled = false;
        Assert.Same(first, Camera.Main);
    }
}
