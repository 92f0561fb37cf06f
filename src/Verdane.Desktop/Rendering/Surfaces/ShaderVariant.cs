namespace Verdane.Desktop.Rendering;

/// <summary>One compiled form of a shader. Unused work is compiled out, because a software device runs both sides of a branch.</summary>
internal readonly record struct ShaderVariant(ShaderFeatures Features, int BonesPerVertex = 0, int ShadowTaps = 0)
{
    /// <summary>
    /// The lighting of a view. Neither the number of lamps nor whether the sun casts shadows is part of it: the first muzzle flash must not
    /// wait for a compiler, nor the first look at oneself in the menu.
    /// </summary>
    public static ShaderVariant LitBy(CameraView view, GraphicsDevice device)
    {
        var taps = view.Quality.Level switch
        {
            QualityLevel.Low => 1,
            QualityLevel.High when !device.IsSoftware => 9,
            _ => 4,
        };
        var lamps = view.Lights.ArePooled ? ShaderFeatures.Pooled : ShaderFeatures.None;
        return new ShaderVariant(ShaderFeatures.Lit | lamps, 0, taps);
    }

    public bool IsLit => (Features & ShaderFeatures.Lit) != 0;

    public string ToDefines()
    {
        var features = Features;
        var flags = Enum.GetValues<ShaderFeatures>().Where(flag => (features & flag) != 0);
        return string.Concat(flags.Select(flag => $"#define {flag.ToString().ToUpperInvariant()}\n"))
            + $"#define BONES {BonesPerVertex}\n#define SHADOW_TAPS {ShadowTaps}\n";
    }
}
