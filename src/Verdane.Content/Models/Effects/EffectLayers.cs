using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>The kinds of layer that effects are mixed from, and the mixing.</summary>
internal static class EffectLayers
{
    /// <summary>From further away an effect is its first layer alone, and then nothing.</summary>
    private const float FarthestRefined = 60;
    private const float FarthestSeen = 180;

    private static readonly Material Matter = new() { Name = "Debris" };
    private static readonly Material Blaze = new() { Name = "Blaze", IsLit = false, Color = new(1.3f, 1.3f, 1.3f) };
    private static readonly Material Vivid = new() { Name = "Droplets", IsLit = false };
    private static readonly Mesh Lump = new Model("Lump", m => m.Blob(0.5f, Color.White, 0.25f).Shade(0.2f)).Mesh;
    private static readonly Mesh Billow = new Model("Billow", ShapeBillow).Mesh;
    private static readonly Mesh Ember = new Model("Fireball", m => m.Blob(0.5f, Color.White, 0.3f, detail: 1).Mottle(0.2f)).Mesh;
    private static readonly Mesh Tongue = new Model("Tongue", m => m.FlameTongue()).Mesh;
    private static readonly Mesh Bed = new Model("Bed of fire", ShapeBed).Mesh;
    private static readonly Mesh Chip = new Model("Chip", m => m.Cone(0.6f, 0.5f, Color.White, 3)).Mesh;
    private static readonly Curve Swelling = Curve.Linear((0, 0.4f), (0.25f, 0.8f), (1, 1.3f));
    private static readonly Curve Billowing = Curve.Linear((0, 0.25f), (0.15f, 0.8f), (0.5f, 1), (1, 0));
    private static readonly Curve Dwindling = Curve.Linear((0, 1), (0.7f, 0.9f), (1, 0));
    private static readonly Gradient Passing = new((0, Color.White.WithAlpha(0)), (0.12f, Color.White), (1, Color.White.WithAlpha(0)));

    /// <summary>Adds the layers on a new child, so that effects on one object play apart. Endless effects start by themselves.</summary>
    public static ParticleEmitter AddLayers(this SceneObject owner, string name, params ParticleStyle[] styles)
    {
        var effect = owner.Child(name);
        var emitters = Array.ConvertAll(styles, style => new ParticleEmitter(style)
        {
            PlaysOnEnable = float.IsInfinity(style.Duration), DrawDistance = style == styles[0] ? FarthestSeen : FarthestRefined,
        });
        effect.Add(emitters[0]);
        foreach (var emitter in emitters.Skip(1))
            effect.Child("Layer").Add(emitter);
        return emitters[0];
    }

    /// <summary>Adds the layers of something smaller than a person, which a distant camera has to be shown larger than life.</summary>
    public static ParticleEmitter AddBurst(this SceneObject owner, string name, params ParticleStyle[] styles)
    {
        var scale = FrontEnd.Current.Fittings.EffectScale;
        return owner.AddLayers(name, Array.ConvertAll(styles, style => style with
        {
            Size = (style.Size.Min * scale, style.Size.Max * scale),
            Speed = (style.Speed.Min * scale, style.Speed.Max * scale),
        }));
    }

    /// <summary>Decides for every layer of an effect whether it starts by itself or waits to be played.</summary>
    public static ParticleEmitter StartingByItself(this ParticleEmitter first, bool startsByItself)
    {
        foreach (var layer in first.Object.GetAllInChildren<ParticleEmitter>(includeInactive: true))
            layer.PlaysOnEnable = startsByItself;
        return first;
    }

    /// <summary>Adds a light that shines while the first layer has particles.</summary>
    public static ParticleEmitter Lighting(this ParticleEmitter first, Color color, float range, float intensity, float height = 0.6f)
    {
        var lamp = first.Object.Child("Light");
        lamp.Transform.LocalPosition = new Vector3(0, height, 0);
        lamp.Add(new EffectLight(first, lamp.Add(new PointLight { Color = color, Range = range, Intensity = 0, Enabled = false }),
            intensity));
        return first;
    }

    /// <summary>Leaves a round patch of burnt ground for a while whenever the first layer breaks out.</summary>
    public static ParticleEmitter Scorching(this ParticleEmitter first, float size, float seconds)
    {
        var stain = first.Object.Child("Stain").Turned(0, pitch: -90).Add(new SurfaceMark
        {
            Material = DecalMaterials.Scorch, Size = new(size, size, size / 2),
        });
        first.Object.Child("Burnt ground").Add(new BurntGround(first, stain, seconds));
        return first;
    }

    public static ParticleStyle Endless(this ParticleStyle style, float rate) =>
        style with { Burst = 0, Rate = rate, Duration = float.PositiveInfinity };

    public static ParticleStyle Ahead(this ParticleStyle style, float cone) => style with { Direction = Vector3.UnitZ, Cone = cone };

    public static ParticleStyle Over(this ParticleStyle style, float radius, float halfHeight = 0) =>
        style with { Area = new Vector3(radius, halfHeight, radius) };

    public static ParticleStyle Flash(Color color, float size, float life) => new()
    {
        Material = ParticleMaterials.Glow, Burst = 2, Life = life, Speed = 0, Size = size, Colors = Shades(color),
    };

    /// <summary>A flash that lies just above the ground, which would cut an upright one in half.</summary>
    public static ParticleStyle Afterglow(Color color, float size, float life) =>
        Flash(color, size, life) with { Form = ParticleForm.Level, Speed = 3, Cone = 0, Drag = 6 };

    public static ParticleStyle Sparks(Color color, int count, float speed) => new()
    {
        Material = ParticleMaterials.Flat, Form = ParticleForm.Streak, Burst = count, Life = (0.2f, 0.55f), Speed = (speed * 0.4f, speed),
        Size = (0.035f, 0.06f), Cone = 75, Gravity = 9, Drag = 1.5f, Colors = new((0, color), (1, color.Mix(Color.White, 0.6f))),
    };

    /// <summary>Small lights that drift upwards.</summary>
    public static ParticleStyle Motes(Color color, int count, float size) => new()
    {
        Material = ParticleMaterials.Flat, Burst = count, Life = (0.7f, 1.4f), Speed = (0.6f, 1.8f), Size = (size * 0.5f, size),
        Spin = (-200, 200), SizeOverLife = Dwindling, Colors = new((0, color), (1, color.Mix(Color.White, 0.5f))),
    };

    public static ParticleStyle Puffs(Color color, int count, float size, float speed, float life) => new()
    {
        Burst = count, Life = (life * 0.6f, life), Speed = (speed * 0.4f, speed), Size = (size * 0.6f, size), Cone = 80, Drag = 3,
        Gravity = -0.6f, Colors = Shades(color), ColorOverLife = Passing, SizeOverLife = Swelling,
    };

    /// <summary>Puffs that keep rising in a column.</summary>
    public static ParticleStyle Plume(Color color, float size, float rate, float life) =>
        Puffs(color, 0, size, 1.4f, life).Endless(rate) with { Cone = 14, Drag = 0.4f, Gravity = -0.3f, Direction = new(0.2f, 1, 0.15f) };

    public static ParticleStyle Debris(Color color, int count, float size, float speed) => new()
    {
        Material = Matter, Form = ParticleForm.Solid, Mesh = Chip, Burst = count, Life = (0.5f, 1), Speed = (speed * 0.4f, speed),
        Size = (size * 0.7f, size * 1.3f), Spin = (200, 700), Cone = 60, Gravity = 14, Colors = Shades(color), ColorOverLife = new(),
        SizeOverLife = Dwindling,
    };

    /// <summary>Unlit, so that a hit shows at night as well.</summary>
    public static ParticleStyle Droplets(Color color, int count, float size, float speed) =>
        Debris(color, count, size, speed) with { Material = Vivid, Mesh = Lump };

    /// <summary>Tall, faceted tongues with a pale foot, which lick upwards and redden as they shrink.</summary>
    public static ParticleStyle Flames(float size, int count = 0) => new()
    {
        Material = Blaze, Form = ParticleForm.Upright, Mesh = Tongue, Burst = count, Life = (0.35f, 0.7f), Speed = (size * 0.5f, size * 1.6f),
        Size = (size * 0.7f, size * 1.9f), Spin = (60, 220), Cone = 9, Gravity = -size,
        ColorOverLife = new((0, Color.White), (0.5f, Color.Hex(0xFFD0A0)), (1, Color.Hex(0xE05030))),
        SizeOverLife = Curve.Linear((0, 0.35f), (0.3f, 1), (1, 0)),
    };

    /// <summary>Low fire that covers the ground, for tongues to rise from.</summary>
    public static ParticleStyle Beds(float size) => Flames(size) with
    {
        Mesh = Bed, Life = (0.4f, 0.8f), Speed = 0.05f, Size = (size * 0.7f, size * 1.2f), Spin = (-60, 60), Gravity = 0,
        SizeOverLife = Curve.Linear((0, 0.3f), (0.3f, 1), (0.6f, 0.9f), (1, 0)),
    };

    /// <summary>Faceted clouds that well up, drift off on the wind and shrink away.</summary>
    public static ParticleStyle Billows(Color color, int count, float size, float speed, float life) => new()
    {
        Material = Matter, Form = ParticleForm.Solid, Mesh = Billow, Burst = count, Life = (life * 0.5f, life), Speed = (speed * 0.2f, speed),
        Size = (size * 0.5f, size), Spin = (-50, 50), Cone = 85, Drag = 3.5f, Gravity = -2, Drift = 1, Colors = Shades(color),
        ColorOverLife = new(
            (0, Color.Hex(0xB05028)), (0.12f, Color.Hex(0x806050)), (0.3f, Color.White.Tone(0.75f)), (0.5f, Color.White)),
        SizeOverLife = Billowing,
    };

    /// <summary>Billows that rise in a column.</summary>
    public static ParticleStyle Column(Color color, float size, float rate, float life) =>
        Billows(color, 0, size, 1.4f, life).Endless(rate) with
        {
            Cone = 12, Drag = 0.4f, Gravity = -0.3f, Drift = 0.5f,
            ColorOverLife = new((0, Color.White.Tone(0.6f)), (0.5f, Color.White)),
        };

    /// <summary>Lumps of fire that roll outwards, redden and shrink into the smoke.</summary>
    public static ParticleStyle Fireballs(int count, float size, float speed) => new()
    {
        Material = Blaze, Form = ParticleForm.Solid, Mesh = Ember, Burst = count, Life = (0.3f, 0.7f), Speed = (speed * 0.2f, speed),
        Size = (size * 0.5f, size), Spin = (60, 200), Cone = 90, Drag = 5, Gravity = -3, SizeOverLife = Billowing,
        ColorOverLife = new(
            (0, Color.Hex(0xFFFFE0)), (0.2f, Color.Hex(0xFFD850)), (0.5f, Fire), (0.8f, Color.Hex(0xC03A14)), (1, Color.Hex(0x5A2014))),
    };

    public static ParticleStyle Hoop(Color color, float size, float life) => new()
    {
        Material = ParticleMaterials.Ring, Form = ParticleForm.Level, Burst = 1, Life = life, Speed = 0.5f, Cone = 0, Drag = 4, Size = size,
        Colors = new((0, color)), ColorOverLife = new((0.1f, Color.White), (1, Color.White.WithAlpha(0))),
        SizeOverLife = Curve.Linear((0, 0.1f), (0.35f, 0.7f), (1, 1)),
    };

    /// <summary>A drop drawn out to a tip that curls over.</summary>
    public static Piece FlameTongue(this MeshBuilder m) => m.Lathe(
        [(0.05f, 0), (0.17f, 0.1f), (0.2f, 0.26f), (0.16f, 0.46f), (0.09f, 0.7f), (0.035f, 0.9f), (0, 1.05f)], Color.White, sides: 5)
        .Paint((point, _) => point.Y < 0.4f
            ? Color.Mix(Color.Hex(0xFFF8D0), Color.Hex(0xFFCB45), point.Y / 0.4f)
            : Color.Mix(Color.Hex(0xFFB030), Color.Hex(0xF06418), (point.Y - 0.4f) / 0.6f))
        .Warp(point => point + new Vector3(0.16f * point.Y * point.Y, 0, 0.05f * float.SinPi(point.Y * 2)));

    private static Gradient Shades(Color color) => new((0, color.Tone(0.8f)), (1, color.Tone(1.1f)));

    /// <summary>A ring of short tongues that lean outwards, around a taller one.</summary>
    private static void ShapeBed(MeshBuilder m)
    {
        m.Disc(0.5f, Color.White, 6).At(0, 0.03f, 0);
        m.Cone(0.24f, 0.5f, Color.White, 5);
        for (var i = 0; i < 6; i++)
            m.Cone(0.17f, m.Range(0.26f, 0.42f), Color.White, 4).Turn(x: m.Range(12, 40)).At(0, 0, m.Range(0.24f, 0.36f)).Turn(y: i * 60);
        m.All.Paint((point, _) => Color.Mix(Color.Hex(0xFFD860), Color.Hex(0xF0640F), MathF.Max(point.Y / 0.3f, point.XZ.Length() * 1.6f - 0.1f)));
    }

    private static void ShapeBillow(MeshBuilder m)
    {
        m.Blob(0.36f, Color.White, 0.06f, detail: 1).Smooth();
        for (var i = 0; i < 5; i++)
            m.Blob(m.Range(0.21f, 0.28f), Color.White, 0.1f).Smooth().At(0, m.Spread(0.22f), 0.27f).Turn(y: i * 72);
    }
}
