namespace Verdane.Game.VrPlayer;

/// <summary>Gives the hands that a player sees the skin, sleeves and gloves of the body that others see.</summary>
public sealed class HandClothes : Component
{
    private const float Interval = 0.5f;

    [Wired] internal PlayerModelsController models;

    /// <summary>The bare hands of each body.</summary>
    internal Dictionary<OutfitEquipper, Visual> bodies = [];

    internal Visual[] forearms = [];
    internal Visual[] hands = [];
    internal Visual[] sleeves = [];

    /// <summary>The colours of the outfits that reach the wrists, and of those that cover the hands.</summary>
    internal Dictionary<int, Color> sleeveColors = [];
    internal Dictionary<int, Color> gloveColors = [];
    [Wired] internal Material gloveMaterial;

    protected override void OnEnable() => CallEvery(Interval, Dress);

    protected override void OnDisable() => CancelCalls();

    private void Dress()
    {
        // The dead look the same all over.
        if (models.playerController is { IsAlive: false })
            return;

        var equipper = models.OutfitEquipper;
        var skin = bodies[equipper].Material;
        var (sleeve, glove) = (ColorWorn(equipper, sleeveColors), ColorWorn(equipper, gloveColors));
        foreach (var visual in forearms)
            visual.Material = skin;
        foreach (var visual in hands)
            (visual.Material, visual.Tint) = (glove is null ? skin : gloveMaterial, glove ?? Color.White);
        foreach (var visual in sleeves)
            (visual.Enabled, visual.Tint) = (sleeve is not null, sleeve ?? Color.White);
    }

    private static Color? ColorWorn(OutfitEquipper equipper, Dictionary<int, Color> colors)
    {
        foreach (var (id, color) in colors)
        {
            if (equipper.OutfitsById.TryGetValue(id, out var outfit) && outfit.IsActive)
                return color;
        }

        return null;
    }
}
