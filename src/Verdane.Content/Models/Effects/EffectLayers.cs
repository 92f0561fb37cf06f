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
    private static readonly Material Fireball = MakeFireball();
    private static readonly Mesh Tongue = new Model("Tongue", ShapeTongue).Mesh;
    private static readonly Mesh Chip = new Model("Chip", m => m.Cone(0.6f, 0.5f, Color.White, 3)).Mesh;
    private static readonly Curve Swelling = Curve.Linear((0, 0.4f), (0.25f, 0.8f), (1, 1.3f));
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

    /// <summary>The same for something smaller than a person, which a distant camera has to be shown larger than life.</summary>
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

    /// <summary>Rolling fire that cools into smoke.</summary>
    public static ParticleStyle Fireballs(int count, float size, float speed) => new()
    {
        Material = Fireball, Burst = count, Life = (0.5f, 1.1f), Speed = (speed * 0.3f, speed), Size = (size * 0.6f, size), Cone = 90,
        Drag = 5, Gravity = -4, SizeOverLife = Swelling,
        ColorOverLife = new(
            (0, Color.Hex(0xFFFFF0)), (0.15f, Color.Hex(0xFFE070)), (0.35f, Fire), (0.55f, Color.Hex(0x7A3018)),
            (0.75f, Color.Hex(0x3A3230).WithAlpha(0.6f)), (1, Color.Hex(0x3A3634).WithAlpha(0))),
    };

    public static ParticleStyle Hoop(Color color, float size, float life) => new()
    {
        Material = ParticleMaterials.Ring, Form = ParticleForm.Level, Burst = 1, Life = life, Speed = 0.5f, Cone = 0, Drag = 4, Size = size,
        Colors = new((0, color)), ColorOverLife = new((0.1f, Color.White), (1, Color.White.WithAlpha(0))),
        SizeOverLife = Curve.Linear((0, 0.1f), (0.35f, 0.7f), (1, 1)),
    };

    private static Gradient Shades(Color color) => new((0, color.Tone(0.8f)), (1, color.Tone(1.1f)));

    private static Material MakeFireball()
    {
        var material = ParticleMaterials.Smoke.Copy();
        (material.Name, material.IsLit) = ("Fireball", false);
        return material;
    }

    /// <summary>A drop drawn out to a tip that curls over.</summary>
    private static void ShapeTongue(MeshBuilder m) => m.Lathe(
        [(0.05f, 0), (0.17f, 0.1f), (0.2f, 0.26f), (0.16f, 0.46f), (0.09f, 0.7f), (0.035f, 0.9f), (0, 1.05f)], Color.White, sides: 5)
        .Paint((point, _) => point.Y < 0.4f
            ? Color.Mix(Color.Hex(0xFFF8D0), Color.Hex(0xFFCB45), point.Y / 0.4f)
            : Color.Mix(Color.Hex(0xFFB030), Color.Hex(0xF06418), (point.Y - 0.4f) / 0.6f))
        .Warp(point => point + new Vector3(0.16f * point.Y * point.Y, 0, 0.05f * float.SinPi(point.Y * 2)));
}
