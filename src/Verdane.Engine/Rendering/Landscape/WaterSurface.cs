namespace Verdane.Engine.Rendering;

/// <summary>
/// A level rectangle of water centred on its object. Its material's colour tints it, and the material's gloss is how much it glitters.
/// </summary>
public sealed class WaterSurface : Visual
{
    public WaterSurface() => Material = new Material { Name = "Water", Gloss = 0.8f };

    /// <summary>Along X and Z.</summary>
    public Vector2 Size { get; set; } = new(4000);

    /// <summary>The ground under the water, which gives it shallows and a foaming shore. Without one it is deep everywhere.</summary>
    public TerrainVisual? Bed { get; set; }

    public Color ShallowColor { get; set; } = new(0.3f, 0.76f, 0.72f);

    public Color DeepColor { get; set; } = new(0.07f, 0.33f, 0.52f);

    /// <summary>The depth in metres at which the bed has all but vanished.</summary>
    public float Clarity { get; set; } = 3;

    /// <summary>From a mirror (0) to a lively sea (1).</summary>
    public float Ripples { get; set; } = 0.6f;

    /// <summary>From a still bank (0) to surf (1).</summary>
    public float Foam { get; set; } = 1;

    public override Bounds Bounds => Bounds.Around(Transform.Position, new Vector3(Size.X, 0.01f, Size.Y));

    internal override void Collect(CameraView view)
    {
        if ((view.Test(this, Bounds) & DrawPasses.Picture) != 0 && !(Bed.Exists() && Bed.Buries(Transform.Position.Y, view)))
            view.Draws.Waters.Add(this);
    }
}
