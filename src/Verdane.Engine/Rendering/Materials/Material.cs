namespace Verdane.Engine.Rendering;

/// <summary>How a surface looks. Materials are shared: changing one changes everything that is drawn with it.</summary>
public sealed class Material
{
    private Dictionary<string, string>? aliases;
    private Dictionary<string, object?>? extraValues;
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

    public bool IsBlended => Blend >= BlendMode.Alpha;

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
        copy.aliases = aliases is null ? null : new(aliases);
        copy.extraValues = extraValues is null ? null : new(extraValues);
        return copy;
    }

    /// <summary>Lets code that addresses values by name reach a property: <c>Alias("Burnt", nameof(OverlayAmount))</c>.</summary>
    public Material Alias(string name, string property)
    {
        (aliases ??= [])[name] = property;
        return this;
    }

    public bool Has(string name) =>
        Resolve(name) is nameof(Color) or nameof(Emission) or nameof(Overlay) or nameof(OverlayAmount) or nameof(Glow) or nameof(Gloss)
            or nameof(Wind) or nameof(Texture)
        || extraValues?.ContainsKey(name) == true;

    public Color GetColor(string name) => Resolve(name) switch
    {
        nameof(Color) => Color,
        nameof(Emission) => Emission,
        nameof(Overlay) => Overlay,
        _ => Extra<Color>(name),
    };

    public float GetFloat(string name) => Resolve(name) switch
    {
        nameof(OverlayAmount) => OverlayAmount,
        nameof(Glow) => Glow,
        nameof(Gloss) => Gloss,
        nameof(Wind) => Wind,
        _ => Extra<float>(name),
    };

    /// <summary>Sets a property by its name (a leading underscore is ignored) or an alias. Other names are only remembered.</summary>
    public void Set(string name, Color value) => _ = Resolve(name) switch
    {
        nameof(Color) => Color = value,
        nameof(Emission) => Emission = value,
        nameof(Overlay) => Overlay = value,
        _ => Remember(name, value),
    };

    /// <inheritdoc cref="Set(string, Color)"/>
    public void Set(string name, float value) => _ = Resolve(name) switch
    {
        nameof(OverlayAmount) => OverlayAmount = value,
        nameof(Glow) => Glow = value,
        nameof(Gloss) => Gloss = value,
        nameof(Wind) => Wind = value,
        _ => Remember(name, value),
    };

    /// <inheritdoc cref="Set(string, Color)"/>
    public void Set(string name, Texture? value) => _ = Resolve(name) is nameof(Texture) ? Texture = value : Remember(name, value);

    public override string ToString() => Name;

    private ReadOnlySpan<char> Resolve(string name) => (aliases?.GetValueOrDefault(name) ?? name).AsSpan().TrimStart('_');

    private T? Extra<T>(string name) => extraValues?.GetValueOrDefault(name) is T value ? value : default;

    private T Remember<T>(string name, T value)
    {
        (extraValues ??= [])[name] = value;
        return value;
    }
}
