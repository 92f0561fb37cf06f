namespace Verdane.Engine.Rendering;

/// <summary>The ambient light, fog, sky and wind of the world. The defaults are a fair afternoon.</summary>
public sealed class Atmosphere
{
    /// <summary>What cameras use unless they have one of their own.</summary>
    public static Atmosphere Current
    {
        get => RenderWorld.Current.Atmosphere;
        set => RenderWorld.Current.Atmosphere = value;
    }

    /// <summary>The light on surfaces that face up.</summary>
    public Color AmbientSky { get; set; } = new(0.53f, 0.6f, 0.73f);

    /// <summary>The light on surfaces that face down.</summary>
    public Color AmbientGround { get; set; } = new(0.48f, 0.44f, 0.38f);

    public float AmbientIntensity { get; set; } = 1;

    /// <summary>How much of the sun's light gets in: none under the ground.</summary>
    public float Sunlight { get; set; } = 1;

    /// <summary>Scales all light before tone mapping.</summary>
    public float Exposure { get; set; } = 1;

    public bool HasFog { get; set; } = true;

    /// <summary>The colour of the fog and of the horizon, so that distant land melts into the sky.</summary>
    public Color FogColor { get; set; } = new(0.74f, 0.84f, 0.91f);

    public FogFalloff FogFalloff { get; set; } = FogFalloff.Linear;

    public float FogStart { get; set; } = 40;

    public float FogEnd { get; set; } = 260;

    /// <summary>For the exponential falloffs.</summary>
    public float FogDensity { get; set; } = 0.01f;

    public Color DayZenith { get; set; } = new(0.25f, 0.5f, 0.86f);

    public Color NightZenith { get; set; } = new(0.03f, 0.05f, 0.14f);

    /// <summary>Blends from the day sky (0) to the night sky (1), where stars show and the sun's disc is the moon.</summary>
    public float Night { get; set; }

    /// <summary>Multiplies the sky above the horizon.</summary>
    public Color SkyTint { get; set; } = Color.White;

    /// <summary>From a clear sky (0) to an overcast one (1). Clouds also drift their shade over the ground.</summary>
    public float CloudCover { get; set; } = 0.4f;

    /// <summary>How much rain has fallen on the ground, from dry (0) to full of puddles (1).</summary>
    public float Wetness { get; set; }

    /// <summary>Along X and Z; a length of one is a breeze.</summary>
    public Vector2 Wind { get; set; } = new(0.8f, 0.6f);

    /// <summary>Becomes a blend of two others. Whether there is fog, and how it thickens, is the second's as soon as it has a share.</summary>
    public void Mix(Atmosphere from, Atmosphere to, float share)
    {
        AmbientSky = Color.Mix(from.AmbientSky, to.AmbientSky, share);
        AmbientGround = Color.Mix(from.AmbientGround, to.AmbientGround, share);
        AmbientIntensity = float.Lerp(from.AmbientIntensity, to.AmbientIntensity, share);
        Sunlight = float.Lerp(from.Sunlight, to.Sunlight, share);
        Exposure = float.Lerp(from.Exposure, to.Exposure, share);
        (HasFog, FogFalloff) = share > 0 ? (to.HasFog, to.FogFalloff) : (from.HasFog, from.FogFalloff);
        FogColor = Color.Mix(from.FogColor, to.FogColor, share);
        FogStart = float.Lerp(from.FogStart, to.FogStart, share);
        FogEnd = float.Lerp(from.FogEnd, to.FogEnd, share);
        FogDensity = float.Lerp(from.FogDensity, to.FogDensity, share);
        DayZenith = Color.Mix(from.DayZenith, to.DayZenith, share);
        NightZenith = Color.Mix(from.NightZenith, to.NightZenith, share);
        Night = float.Lerp(from.Night, to.Night, share);
        SkyTint = Color.Mix(from.SkyTint, to.SkyTint, share);
        CloudCover = float.Lerp(from.CloudCover, to.CloudCover, share);
        Wetness = float.Lerp(from.Wetness, to.Wetness, share);
        Wind = Vector2.Lerp(from.Wind, to.Wind, share);
    }
}
