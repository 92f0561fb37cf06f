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
            studio.Save($"Held {sheet + 1}", [.. models.SelectMany(model => Holding(studio, model))], columns: models.Length > 8 ? 6 : 2, shrink: models.Length > 8 ? 3 : 1);
    }

    /// <summary>The hand as it is where the player carries it, from the eyes and from the far side.</summary>
    private static IEnumerable<Texture> Holding(Studio studio, Model model)
    {
        var stage = new SceneObject("Stage");
        var scale = TrueSizes.ScaleOf(model);
        var thing = stage.Child("Thing");
        thing.Child("Model").Scaled(scale).Add(model);
        thing.AddGrabPoints(model, scale);

        var isLeft = studio.Wants("Left") && !studio.Wants("Right");
        var hand = HandTemplates.AddTo(stage.Child("Hand"), isLeft);
        hand.Sleeve.Tint = Palette.Denim;
        var points = thing.GetAllInChildren<PLMPosableGrabPoint>();
        var pose = points[0].HandPoser!.PrimaryPose!.Pose!.GetPose(isLeft)!;
        hand.Hand.PoseFingers(pose);
        thing.At((new Pose(points[0].Transform.LocalPosition, Quaternion.Identity) * new Pose(pose.Position, pose.Rotation)).Inverted);

        var side = isLeft ? -1 : 1;
        yield return studio.Shoot(new(-0.12f * side, 0.26f, -0.42f), new(0, 0, 0.01f), 32);
        yield return studio.Shoot(new(-0.42f * side, 0.14f, 0.16f), new(0, 0, 0.01f), 32);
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
