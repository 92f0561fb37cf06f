/*
 * Fills the camera's distance for each layer from the configured entries, once at start and again
 * whenever GameManager reports a new quality level. The start needs its own call because the event
 * tells only of later changes.
 */
namespace Verdane.Game.Player;

/// <summary>Sets how far the camera draws each layer, by quality level.</summary>
public sealed class LayerCullDistancesController : Component
{
    public const int LayersCount = 32;

    [Wired] internal Camera mainCamera;
    internal List<LayerCullDistance> layerCullDistances = [];

    public void SetLayerCullDistances(int quality)
    {
        for (var layer = 0; layer < LayersCount; layer++)
        {
            // Where several entries cover a layer, the last one wins; a layer without an entry
            // gets 0.
            var distances = layerCullDistances.FindLast(entry => entry.LayerMask.Contains(layer))?.CullDistances;
            // A quality above the list takes its last value: with three distances, quality 5 reads
            // index 2.
            mainCamera.LayerDistances[layer] = distances?[Math.Min(quality, distances.Count - 1)] ?? 0;
        }
    }

    protected override void OnStart()
    {
        GameManager.Current?.OnQualityChanged += SetLayerCullDistances;
        SetLayerCullDistances(UserGameSettings.Settings.qualityLevel);
    }

    protected override void OnDestroy() => GameManager.Current?.OnQualityChanged -= SetLayerCullDistances;

    /// <summary>Some layers, and their distance at each quality level.</summary>
    internal sealed record LayerCullDistance(LayerMask LayerMask, List<float> CullDistances);
}
