namespace Verdane.Game.VrPlayer;

/// <summary>The looks of one visual in life and in death.</summary>
public sealed record RendererData(Visual Renderer, Material DefaultMaterial, Material DeathMaterial)
{
    public void Show(bool isAlive) => Renderer.Material = isAlive ? DefaultMaterial : DeathMaterial;
}
