namespace Verdane.Content.Scenes;

/// <summary>
/// A little of every kind of thing that the menu shows, and of what the island shows first in the middle of play. Drawn behind the first
/// loading screen, it gets the graphics driver to compile their shaders one at a time, for which a picture would otherwise have to wait.
/// </summary>
internal static class Rehearsal
{
    private const int Points = 9;

    public static void Add(SceneObject root)
    {
        root.Child("Camera").At(0, 1, -5).Add(new Camera());
        root.Child("Sun").Turned(30, pitch: 40).Add(new SunLight());

        float[] flat = new float[Points * Points], lush = [.. flat.Select(_ => 1f)];
        var ground = root.Child("Ground").At(-8, 0, 0).Add(
            new TerrainVisual(Points, Points, 2, flat, [.. flat.Select(_ => Palette.Grass)]) { Grass = new GrassCover(lush) });
        root.Child("Sea").At(0, 0.2f, 0).Add(new WaterSurface { Bed = ground });
        foreach (var model in (ReadOnlySpan<Model>)[Plants.Fern, Trees.Pines[0]])
            root.Child(model.Name).Add(model);
        FireEffects.Hearth(root.Child("Fire"));
        root.Child("Puddle").Add(StreetProps.Puddle);
        root.Child("Fading crate").Add(Goods.Crate).Tint = Color.White.WithAlpha(0.5f);

        var outlined = root.Child("Outlined");
        outlined.Add(new Outline());
        outlined.Child("Crate").Add(Goods.Crate);

        foreach (var (joint, texture) in new[] { (0f, null), (0, Texture.White), (0.5f, null), (0.5f, Texture.White) })
        {
            outlined.Add(new SkinnedVisual
            {
                Mesh = Limb(joint),
                Bones = [root.Transform, root.Transform],
                Material = new Material { Texture = texture },
            });
        }
    }

    private static Mesh Limb(float joint) => new()
    {
        Positions = [Vector3.Zero, Vector3.UnitY, Vector3.UnitX],
        Indices = [0, 1, 2],
        Skin = [.. Enumerable.Repeat(VertexSkin.Between(0, 1, joint), 3)],
        BindPoses = [Matrix4x4.Identity, Matrix4x4.Identity],
    };
}
