namespace Verdane.Development;

/// <summary>A mat on the test ground to change clothes on, which the eyes in a headset see from close by.</summary>
internal static class DressingMat
{
    private const float Radius = 0.8f;

    private static readonly Model Mat = new("Dressing mat", m =>
    {
        m.Cylinder(Radius, 0.03f, Palette.Blue).At(0, 0.015f, 0);
        m.Cylinder(Radius * 0.8f, 0.032f, Palette.White).At(0, 0.017f, 0);
    });

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Dressing mat").At(Island.OnGround(TestGround.Center + new Vector3(-2.5f, 0, -4.5f)));
        root.Add(Mat);
        root.Child("Sign").At(0, 1.9f, 0).Add(new WorldText { Text = "Clothes", Metres = 0.16f, FacesCamera = true });
        root.Add(new DevOutfitMenuController { place = root.AddPlayerZone(Radius) });
    }
}
