namespace Verdane.Content.Models;

/// <summary>The few materials that models share. Colour comes from the models themselves.</summary>
public static class Finishes
{
    /// <summary>For people, whatever they carry, and what is lower than they are.</summary>
    public static readonly Material Matte = new() { Name = "Matte" };

    public static readonly Material Glossy = new() { Name = "Glossy", Gloss = 0.45f, CutAway = true };

    /// <summary>For anything tall enough to hide the player: it opens up around them.</summary>
    public static readonly Material Structure = new() { Name = "Structure", CutAway = true };

    public static readonly Material Canopy = new() { Name = "Canopy", Wind = 0.018f, CutAway = true };

    public static readonly Material Needles = new() { Name = "Needles", Wind = 0.012f, CutAway = true };

    public static readonly Material Stone = new() { Name = "Stone", CutAway = true };

    public static readonly Material StillWater = new() { Name = "Still water", Gloss = 0.6f };

    /// <summary>Puddles that never dry up. They fade out towards their rim by the alpha of the vertex colours.</summary>
    public static readonly Material Puddles = new()
    {
        Name = "Puddles",
        Blend = BlendMode.Alpha,
        Texture = GroundGrain.Soil,
        TextureScale = GroundGrain.Scale,
        IsGround = true,
        StandingWater = 1.1f,
    };

    public static readonly Material Foliage = new() { Name = "Foliage", Wind = 0.07f };

    /// <summary>For what lies flat on the ground, follows its slope and casts no shadow.</summary>
    public static readonly Material Litter = new() { Name = "Litter" };

    /// <summary>For roads and flagstones, which cast no shadow and are drawn after what stands on them.</summary>
    public static readonly Material Paving = new()
    {
        Name = "Paving",
        Order = 1,
        Texture = GroundGrain.Pavement,
        TextureScale = GroundGrain.Scale,
        IsGround = true,
    };
}
