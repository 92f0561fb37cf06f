using Verdane.Content.Templates;
using Verdane.Game.Pellam;

namespace Verdane.Gallery;

/// <summary>The first-person hands: empty, and on everything that they can hold.</summary>
internal sealed class HandsSheet : ISheet
{
    private static readonly PLMHandPose[] Empty = [HandPoses.Open, HandPoses.Default, HandPoses.Hover, HandPoses.Closed, HandPoses.Pointing];

    public string Name => "hands";

    public void Draw(Studio studio)
    {
        if (studio.Wants("Dims"))
            foreach (var m in ItemModels.All)
                Console.WriteLine($"{m.Name,-24} {m.Bounds.Size.X*100:0.0} {m.Bounds.Size.Y*100:0.0} {m.Bounds.Size.Z*100:0.0}  min {m.Bounds.Min.X*100:0.0} {m.Bounds.Min.Y*100:0.0} {m.Bounds.Min.Z*100:0.0} tris {m.Mesh.IndexCount/3}");
        if (studio.Wants("Empty"))
            studio.Save("Empty", [.. Empty.SelectMany(pose => Views(studio, pose))], columns: 4, shrink: 2);
    
        var things = ItemModels.All.Where(model => studio.Wants(model.Name) && !model.Name.StartsWith("Baked") && !model.Name.StartsWith("Burned"));
        foreach (var (sheet, models) in things.Chunk(24).Index())
            studio.Save($"Held {sheet + 1}", [.. models.SelectMany(model => Holding(studio, model))], columns: 6, shrink: 3);
    }

    private static IEnumerable<Texture> Holding(Studio studio, Model model)
    {
        var scale = TrueSizes.ScaleOf(model);
        var stage = new SceneObject("Stage");
        var hand = HandTemplates.AddTo(stage.Child("Hand"), isLeft: false);
        hand.Sleeve.Tint = Palette.Denim;
        var watch = System.Diagnostics.Stopwatch.StartNew();
        var pose = GripFitter.Fit(model.Mesh, scale, Holds.Of(model, scale), isLeft: false);
        Console.WriteLine($"{model.Name} {watch.Elapsed.TotalMilliseconds:0.0} ms");

        // The hand stays where it is, and the thing comes to it.
        hand.Hand.PoseFingers(pose);
        var held = new Pose(pose.Position, pose.Rotation).Inverted;
        stage.Child("Thing").At(held).Scaled(scale).Add(model);
        foreach (var from in (Vector3[])[new(-0.12f, 0.26f, -0.42f), new(-0.42f, 0.14f, 0.16f)])
            yield return studio.Shoot(from, new(0, 0, 0.01f), 32);
        stage.DestroyNow();
    }

    private static IEnumerable<Texture> Views(Studio studio, PLMHandPose pose)
    {
        var stage = new SceneObject("Stage");
        var hand = HandTemplates.AddTo(stage.Child("Hand"), isLeft: false);
        hand.Sleeve.Tint = Palette.Denim;
        hand.Hand.Pose(pose);
        foreach (var from in (Vector3[])[new(0.3f, 0.25f, -0.1f), new(-0.35f, 0.12f, 0), new(-0.1f, 0.38f, -0.12f), new(-0.15f, 0.12f, 0.36f)])
            yield return studio.Shoot(from, new(0, 0, 0.01f), 26);
        stage.DestroyNow();
    }
}
