namespace Verdane.Engine.Rendering;

/// <summary>A component that cameras can see.</summary>
public abstract class Visual : Component, ITransformWatcher
{
    private Material[] materials = [Material.Default];
    private Material?[]? ownCopies;
    private bool isWatching;

    /// <summary>The material of the first slot.</summary>
    public Material Material
    {
        get => materials[0];
        set => SetMaterial(0, value);
    }

    /// <summary>One material for each part of the mesh; the last one serves any further parts.</summary>
    public IReadOnlyList<Material> Materials
    {
        get => materials;
        set => materials = value.Count > 0 ? [.. value] : [Material.Default];
    }

    /// <summary>Multiplies the colour of this visual alone, by up to two, without breaking its batch. Alpha fades it out.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>An unlit colour laid over this visual by its alpha: hit flashes, highlights.</summary>
    public Color Flash { get; set; }

    public bool CastsShadows { get; set; } = true;

    /// <summary>The distance from the camera beyond which it is not drawn.</summary>
    public float DrawDistance { get; set; } = float.PositiveInfinity;

    /// <summary>The box around it, in world space.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Whether a camera drew it in this frame or the one before.</summary>
    public bool IsOnScreen => Time.Frame - LastSeenFrame <= 1;

    /// <summary>Detail levels hide a visual while the camera is nearer than this.</summary>
    internal float NearestDistance { get; set; }

    internal int LastSeenFrame { get; set; } = -2;

    internal int IndexInWorld { get; set; } = -1;

    public Material MaterialOf(int slot) => materials[Math.Min(slot, materials.Length - 1)];

    public void SetMaterial(int slot, Material material)
    {
        if (slot >= materials.Length)
            materials = [.. materials, .. Enumerable.Repeat(materials[^1], slot + 1 - materials.Length)];

        materials[slot] = material;
    }

    /// <summary>The slot's material as a copy that only this visual uses. The copy is made once.</summary>
    public Material OwnMaterial(int slot = 0)
    {
        if (ownCopies is null || slot >= ownCopies.Length)
            Array.Resize(ref ownCopies, slot + 1);

        if (ownCopies[slot] != MaterialOf(slot))
            SetMaterial(slot, ownCopies[slot] = MaterialOf(slot).Copy());

        return materials[slot];
    }

    void ITransformWatcher.TransformMoved() => Stir();

    /// <summary>Adds whatever the view can see of this visual to the view's draw list.</summary>
    internal abstract void Collect(CameraView view);

    /// <summary>Adds the world-space corners of the solid triangles that may touch a box, for marks to be laid on.</summary>
    internal virtual void CollectSurface(Bounds box, List<Vector3> corners)
    {
    }

    /// <summary>The same for the mark of a hit, which can be on anything that stands about.</summary>
    internal virtual void CollectThings(Bounds box, List<Vector3> corners) => CollectSurface(box, corners);

    /// <summary>Promises to stay inside a box until the object moves or <see cref="Stir"/> is called.</summary>
    private protected void Rest(in Bounds box)
    {
        if (!isWatching)
        {
            Transform.Watch(this);
            isWatching = true;
        }

        RenderWorld.Current.Visuals.RestingBox(IndexInWorld) = box;
    }

    private protected void Stir()
    {
        if (IndexInWorld >= 0)
            RenderWorld.Current.Visuals.RestingBox(IndexInWorld) = null;
    }

    protected override void OnEnable() => RenderWorld.Current.Visuals.Add(this);

    protected override void OnDisable() => RenderWorld.Current.Visuals.Remove(this);
}
