/*
 * Load fetches materials and meshes side by side and shows the renderers only when both are in
 * place, so the location does not appear half dressed. Unload hides everything, takes the meshes
 * off and releases both caches. Colliders do not wait for the materials: each works as soon as its
 * mesh is set.
 */
namespace Verdane.Game.Application;

/// <summary>The materials and meshes of a location, which are in memory only while the player is near.</summary>
public sealed class AddressablesLocationReferences : Component
{
    /// <summary>A reference for each material slot; a missing one leaves the slot alone.</summary>
    internal List<ReferenceCache<Visual, AssetReference<Material>?[]>> renderers = [];

    internal List<ReferenceCache<MeshVisual, AssetReference<Mesh>>> meshFilters = [];
    internal List<ReferenceCache<MeshCollider, AssetReference<Mesh>>> meshColliders = [];

    private readonly AssetLoads<Material> materialCache = new();
    private readonly AssetLoads<Mesh> meshCache = new();

    public void Load()
    {
        Log.Info("Start loading location " + Object.Name);
        // Both loads are already running when the third routine begins to wait for them.
        StartRoutine(EnableAfter(StartRoutine(LoadMaterials()), StartRoutine(LoadMeshes())));
    }

    public void Unload()
    {
        // Comes first, or a load still under way could go on to assign assets and enable renderers
        // after the release.
        StopRoutines();
        Log.Info("Start unloading location " + Object.Name);
        // Components are switched off or stripped before the caches let go of what they use.
        renderers.ForEach(entry => entry.ComponentReference.Enabled = false);
        meshFilters.ForEach(entry => entry.ComponentReference.Mesh = null);
        meshColliders.ForEach(entry => entry.ComponentReference.Enabled = false);
        materialCache.Release();
        meshCache.Release();
    }

    private IEnumerator<Wait> LoadMaterials()
    {
        yield return Wait.For(materialCache.Load(renderers.SelectMany(entry => entry.AssetReferences)));
        foreach (var (visual, references) in renderers)
        {
            for (var slot = 0; slot < references.Length; slot++)
            {
                // A null result keeps the material that the slot has.
                if (materialCache[references[slot]] is { } material)
                    visual.SetMaterial(slot, material);
            }

            // Spreads the work over one visual a frame, so 50 visuals take at least 50 frames.
            yield return Wait.Frame;
        }

        Log.Info("Done laoding Materials");
    }

    private IEnumerator<Wait> LoadMeshes()
    {
        // Visual and collision meshes go through one cache in one request, so a single release
        // covers both.
        yield return Wait.For(meshCache.Load(
            [.. meshFilters.Select(entry => entry.AssetReferences), .. meshColliders.Select(entry => entry.AssetReferences)]));
        foreach (var (visual, reference) in meshFilters)
            visual.Mesh = meshCache[reference];
        foreach (var (collider, reference) in meshColliders)
        {
            // Without a mesh the collider stays as it is, disabled if Unload ran before.
            if (meshCache[reference] is not { } mesh)
                continue;
            collider.Mesh = new CollisionMesh(mesh.Positions, mesh.Indices);
            collider.Enabled = true;
        }

        Log.Info("Done laoding Meshes");
    }

    private IEnumerator<Wait> EnableAfter(Routine materials, Routine meshes)
    {
        // Waiting for one after the other costs no extra time, as both run meanwhile; the total is
        // that of the slower one.
        yield return materials;
        yield return meshes;
        renderers.ForEach(entry => entry.ComponentReference.Enabled = true);
        Log.Info("Done laoding " + Object.Name);
    }

    public sealed record ReferenceCache<TComponent, TAsset>(TComponent ComponentReference, TAsset AssetReferences);
}
