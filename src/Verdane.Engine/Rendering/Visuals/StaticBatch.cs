namespace Verdane.Engine.Rendering;

/// <summary>
/// Merges the meshes of its object's children, at start, into one mesh for each material and square of ground, and switches their own
/// visuals off. For scenery made of many different meshes that never move apart, hide or change; repeated meshes are batched anyway.
/// </summary>
public sealed class StaticBatch : Component
{
    /// <summary>Larger squares save draw calls; smaller ones are culled more tightly.</summary>
    public float CellSize { get; set; } = 16;

    protected override void OnStart()
    {
        if (!Matrix4x4.Invert(Transform.Matrix, out var toLocal))
            return;

        var mergers = new Dictionary<(Material Material, int Layer, bool CastsShadows, Vector2 Cell), MeshMerger>();
        foreach (var visual in Object.GetAllInChildren<MeshVisual>().Where(CanMerge).ToList())
        {
            var center = visual.Bounds.Center / CellSize;
            var cell = new Vector2(MathF.Floor(center.X), MathF.Floor(center.Z));
            for (var slot = 0; slot < visual.Mesh!.PartCount; slot++)
            {
                var key = (visual.MaterialOf(slot), visual.Object.Layer, visual.CastsShadows, cell);
                if (!mergers.TryGetValue(key, out var merger))
                    mergers[key] = merger = new MeshMerger();

                merger.Add(visual.Mesh, slot, visual.Transform.Matrix * toLocal, visual.Tint);
            }

            visual.Enabled = false;
        }

        foreach (var (key, merger) in mergers)
        {
            var batch = Object.Child("Batch");
            batch.Layer = key.Layer;
            batch.Add(new MeshVisual(merger.ToMesh(), key.Material) { CastsShadows = key.CastsShadows });
        }
    }

    /// <summary>Panes of glass would cast shadows once they were in one mesh with walls.</summary>
    private static bool CanMerge(MeshVisual visual) =>
        visual is { Enabled: true, Mesh.ClearIndexCount: 0, NearestDistance: 0, DrawDistance: float.PositiveInfinity, Tint.A: >= 1 }
            and not (SkinnedVisual or SurfaceMark)
        && !visual.Materials.Any(material => material.IsBlended);
}
