namespace Verdane.Content.Models;

/// <summary>The parts of a figure in a scene that a template goes on to wire up.</summary>
public sealed record PlacedFigure(BoneTree Bones, IReadOnlyDictionary<string, Transform> Sockets)
{
    /// <summary>The one visual of a fixed figure; a survivor has many instead.</summary>
    public SkinnedVisual? Visual { get; init; }

    /// <summary>Shows a mesh on these bones from the given object.</summary>
    internal SkinnedVisual Show(SceneObject holder, Mesh mesh, Material material) =>
        holder.Add(new SkinnedVisual { Mesh = mesh, Material = material, Bones = Bones.Transforms });
}
