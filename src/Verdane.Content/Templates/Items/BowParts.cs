namespace Verdane.Content.Templates;

/// <summary>A bow whose shared parts are in place. Its string is a child of the model.</summary>
internal sealed record BowParts(BowBehaviour Bow, BowDesign Design, SceneObject Model, SceneObject String)
{
    public SceneObject Root => Bow.Object;
}
