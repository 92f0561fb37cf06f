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
        if (studio.Wants("Empty"))
            studio.Save("Empty", [.. Empty.SelectMany(pose => Views(studio, pose))], columns: 4, shrink: 2);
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
