namespace Verdane.Game.VrPlayer;

/// <summary>What is drawn below one root, which may not be shown at all.</summary>
public sealed record ObjectRenderers(SceneObject Root, List<RendererData> Renderers);
