namespace Verdane.Content.Templates;

/// <summary>A bow whose shared parts are in place. Its string is a child of the model.</summary>
internal sealed record BowParts(BowBehaviour Bow, BowDesign Design, SceneObject Model, SceneObject String)
{
    public SceneObject Root => Bow.Object;

    /// <summary>What bends the limbs as far as it is sought, from 0 to 1.</summary>
    public MotionPlayer AddBend() => AddBend(Model);

    public static MotionPlayer AddBend(SceneObject model)
    {
        var size = model.Transform.LocalScale;
        var bend = MotionClip.Once("Bend", 1).Sets<MeshVisual>(BoneName.Self, (limbs, pull) =>
            limbs.Transform.LocalScale = size * new Vector3(1, 1 - 0.1f * pull, 1 + 0.7f * pull));
        return model.Add(new MotionPlayer(bend) { Speed = 0 });
    }
}
