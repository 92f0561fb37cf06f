namespace Verdane.Content.Models;

/// <summary>A prop with one moving part: a lid, a door, a handle.</summary>
/// <param name="OpenAngles">The part's local Euler angles when it is fully open or thrown; it is shut at zero.</param>
public sealed record HingedProp(Model Body, Model Part, Vector3 OpenAngles)
{
    /// <summary>The prop as one shut piece, for scenery.</summary>
    public Model Shut { get; } = new($"{Body.Name}, shut", m =>
    {
        m.Add(Body);
        m.Add(Part).Apply(Body.Mark(PropMarks.Hinge).Frame);
    });

    /// <summary>Shows the prop on an object and returns the child that moves.</summary>
    public SceneObject AddTo(SceneObject root)
    {
        root.Add(Body);
        var part = root.Child(Part.Name, Body.Mark(PropMarks.Hinge));
        part.Add(Part);
        return part;
    }
}
