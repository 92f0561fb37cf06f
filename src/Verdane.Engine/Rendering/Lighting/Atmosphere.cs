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

    /// <summary>Scales all light before tone mapping.</summary>
    public float Exposure { get; set; } = 1;

    public bool HasFog { get; set; } = true;

    /// <summary>Also the colour of the horizon, so that distant land melts into the sky.</summary>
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
}
