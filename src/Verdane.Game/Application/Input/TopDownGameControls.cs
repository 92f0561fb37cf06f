/*
 * Parses the embedded JSON into an asset and wraps its two maps, which are enabled, disabled and
 * disposed of together through that asset.
 */
namespace Verdane.Game.Application;

/// <summary>The game's input actions. Each instance is a fresh copy of the asset.</summary>
public sealed class TopDownGameControls : IDisposable
{
    public readonly ActionAsset asset;

    /// <summary>
    /// Runs once before the first instance is built, so the game's own interactions and processors
    /// are registered before any parsing.
    /// </summary>
    static TopDownGameControls() => InputExtensions.Register();

    public TopDownGameControls()
    {
        using var text = new StreamReader(typeof(TopDownGameControls).Assembly.GetManifestResourceStream("TopDownGameControls.json")!);
        asset = ActionAsset.Parse(text.ReadToEnd());
        Player = new PlayerActions(asset["Player"]);
        Global = new GlobalActions(asset["Global"]);
    }

    public PlayerActions Player { get; }

    public GlobalActions Global { get; }

    public void Enable() => asset.Enable();

    public void Disable() => asset.Disable();

    public void Dispose() => asset.Dispose();
}
