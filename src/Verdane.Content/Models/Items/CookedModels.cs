using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>One cut of meat or kind of fish, at each stage over the fire.</summary>
public sealed class CookedModels(string name, Color raw, Action<MeshBuilder, Color> build)
{
    public Model Raw { get; } = new($"Raw {name}", m => build(m, raw));

    public Model Baked { get; } = new($"Baked {name}", m => build(m, raw.Mix(Color.Hex(0xBE7426), 0.85f)));

    public Model Burned { get; } =
        new($"Burned {name}", m => m.Group(() => build(m, WoodDark)).Paint((_, color) => color.Mix(Black, 0.6f)));
}
