using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>The props of one square of ground, grouped by kind, so that most of a field is culled a square at a time.</summary>
internal sealed class PropCell
{
    private readonly List<(PropKind Kind, List<Prop> Props)> groups = [];
    private Bounds bounds;

    public void Add(PropKind kind, Bounds box, DrawInstance instance)
    {
        bounds = groups.Count == 0 ? box : bounds.Including(box);
        var index = groups.FindIndex(group => group.Kind == kind);
        if (index < 0)
        {
            index = groups.Count;
            groups.Add((kind, []));
        }

        groups[index].Props.Add(new Prop(box, instance));
    }

    public void Collect(CameraView view, bool castsShadows)
    {
        if (view.Test(bounds, castsShadows) == DrawPasses.None)
        {
            return;
        }

        var nearest = view.DetailDistance(bounds);
        foreach (var (kind, props) in groups)
        {
            if (nearest <= kind.DrawDistance && view.Quality.Level >= kind.LowestQuality)
            {
                Collect(view, kind, CollectionsMarshal.AsSpan(props), castsShadows && kind.CastsShadows);
            }
        }
    }

    private static void Collect(CameraView view, PropKind kind, ReadOnlySpan<Prop> props, bool castsShadows)
    {
        foreach (ref readonly var prop in props)
        {
            var passes = view.Test(prop.Box, castsShadows);
            if (passes == DrawPasses.None)
            {
                continue;
            }

            var distance = view.DetailDistance(prop.Box);
            if (distance > kind.DrawDistance)
            {
                continue;
            }

            var mesh = distance > kind.FarDistance ? kind.FarMesh ?? kind.Mesh : kind.Mesh;
            for (var slot = 0; slot < mesh.PartCount; slot++)
            {
                view.Add(mesh, slot, kind.Materials[Math.Min(slot, kind.Materials.Count - 1)], prop.Instance, prop.Box, passes);
            }
        }
    }

    private readonly record struct Prop(Bounds Box, DrawInstance Instance);
}
