namespace Verdane.Engine.Rendering;

/// <summary>How a surface looks. Materials are shared: changing one changes everything that is drawn with it.</summary>
public sealed class Material
{
    private Dictionary<Vector2, Material>? shifted;

    /// <summary>Lit, opaque and white, so it shows a mesh's vertex colours.</summary>
    public static Material Default { get; } = new() { Name = "Default" };

    public string Name { get; set; } = "";

    /// <summary>Multiplies the vertex colours and the texture.</summary>
    public Color Color { get; set; } = Color.White;

    public Texture? Texture { get; set; }

    public Vector2 TextureScale { get; set; } = Vector2.One;

    public Vector2 TextureOffset { get; set; }

    /// <summary>Light that the whole surface gives off.</summary>
    public Color Emission { get; set; } = Color.Black;

    /// <summary>Scales <see cref="Mesh.Glow"/>; on an unlit material, the brightness of the whole surface.</summary>
    public float Glow { get; set; } = 1;

    /// <summary>From matt (0) to a bright highlight of the sun (1).</summary>
    public float Gloss { get; set; }

    /// <summary>A colour that covers the surface's own by <see cref="OverlayAmount"/>: scorching, frost, rot.</summary>
    public Color Overlay { get; set; } = Color.White;

    public float OverlayAmount { get; set; }

    public BlendMode Blend { get; set; }

    /// <summary>
    /// Rain darkens it and leaves puddles. It needs a texture of <see cref="GroundGrain"/>, which lies flat over the whole world, and the
    /// alpha of the vertex colours says how firm the ground is, from sand (0) to soil (1).
    /// </summary>
    public bool IsGround { get; set; }

    /// <summary>On ground, how high water stands in any weather. At 1 it covers firm ground; towards loose ground it ends in puddles.</summary>
    public float StandingWater { get; set; }

    public bool IsLit { get; set; } = true;

    public bool IsFogged { get; set; } = true;

    public bool IsDoubleSided { get; set; }

    /// <summary>Drawn over everything, however far away it is. For blended materials.</summary>
    public bool IgnoresDepth { get; set; }

    /// <summary>Hides even a material that ignores depth when it is nearer to the camera than this, as a hand before the eyes is.</summary>
    public float HiddenWithin { get; set; }

    /// <summary>Metres that the wind carries a vertex for each metre of its height: about 0.02 for a tree, 0.06 for a bush.</summary>
    public float Wind { get; set; }

    /// <summary>Opens up where it hides the camera's <see cref="Camera.Focus"/>: tree crowns, roofs, tall walls.</summary>
    public bool CutAway { get; set; }

    /// <summary>Drawn by rising order, then blended ones from far to near and solid ones from near to far.</summary>
    public int Order { get; set; }

    public bool IsBlended => Blend != BlendMode.Opaque;

    /// <summary>Swaying vertices have sunk by their sway at this distance from the camera, so that grass ends without an edge.</summary>
    public float SinkDistance { get; internal set; }

    /// <summary>Most materials cast the same shadow, so what differs only in its looks can cast in one batch.</summary>
    internal Material ForShadow => Blend == BlendMode.Opaque && Wind == 0 && !IsDoubleSided && !IgnoresDepth ? Default : this;

    /// <summary>A copy that shows another part of the texture. All who ask for the same part share it, and so are drawn together.</summary>
    public Material Shifted(Vector2 textureOffset)
    {
        // The copies share the table with their original, so shifting a shifted one gives no new ones.
        shifted ??= [];
        if (!shifted.TryGetValue(textureOffset, out var copy))
        {
            shifted[textureOffset] = copy = Copy();
            (copy.TextureOffset, copy.shifted) = (textureOffset, shifted);
        }

        return copy;
    }

    public Material Copy()
    {
        var copy = (Material)MemberwiseClone();
        copy.shifted = null;
        return copy;
    }

    public override string ToString() => Name;
}
