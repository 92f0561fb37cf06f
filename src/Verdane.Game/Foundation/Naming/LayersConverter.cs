/*
 * The static constructor runs on first use of the class: it names the engine's layers from
 * LayerType, then looks each name up and stores its number in Numbers. GetLayerNr and GetLayerMask
 * read that table, while GetNr and GetMask look the name up on each call.
 */
namespace Verdane.Game.Foundation;

/// <summary>From <see cref="LayerType"/> to the engine's layer numbers and masks.</summary>
public static class LayersConverter
{
    private static readonly int[] Numbers = new int[Layers.Count];

    static LayersConverter() => SetData();

    /// <summary>
    /// An undefined value within the table, such as 19, gives 0 without a log entry; one outside it
    /// throws.
    /// </summary>
    public static int GetLayerNr(LayerType layer) => Numbers[(int)layer];

    public static LayerMask GetLayerMask(params ReadOnlySpan<LayerType> layers)
    {
        var mask = LayerMask.None;
        foreach (var layer in layers)
            mask |= LayerMask.Of(GetLayerNr(layer));
        return mask;
    }

    public static bool CanCollide(LayerMask mask, int layerIndex) => mask.Contains(layerIndex);

    /// <summary>Puts the object and everything below it on a layer.</summary>
    public static SceneObject OnLayer(this SceneObject sceneObject, LayerType layer) => sceneObject.OnLayer(GetLayerNr(layer));

    /// <summary>
    /// An undefined layer is logged and gives an empty mask, whereas GetNr gives 0, the number of
    /// Default.
    /// </summary>
    public static LayerMask GetMask(LayerType layer) => NameOf(layer) is { } name ? LayerMask.Of(Layers.IndexOf(name)) : LayerMask.None;

    public static int GetNr(LayerType layer) => NameOf(layer) is { } name ? Layers.IndexOf(name) : 0;

    /// <summary>Names the engine's layers and fills the table from them.</summary>
    private static void SetData()
    {
        foreach (var layer in Enum.GetValues<LayerType>())
        {
            // TransparentFx borrows the name "Default"; defining it would give that name to layer
            // 1 as well.
            if (layer != LayerType.TransparentFx)
                Layers.Define((int)layer, NameOf(layer)!);
            // Must follow Define, as GetNr searches by name. TransparentFx relies on Default
            // having been defined earlier, which holds because GetValues goes in ascending order.
            Numbers[(int)layer] = GetNr(layer);
        }
    }

    private static string? NameOf(LayerType layer)
    {
        if (!Enum.IsDefined(layer))
        {
            Log.Error($"Layer {layer} is not set in LayersConverter");
            return null;
        }

        return layer switch
        {
            LayerType.TransparentFx => "Default",
            LayerType.Ignore_Raycast => "Ignore Raycast",
            _ => layer.ToString(),
        };
    }
}
