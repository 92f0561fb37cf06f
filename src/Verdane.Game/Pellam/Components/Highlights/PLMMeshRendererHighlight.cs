/*
 * Shows or hides the MeshVisual on its own object: Hover and Enable turn it on, Unhover and
 * Disable turn it off. Calls made before OnStart has found the visual do nothing.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMMeshRendererHighlight : PLMGrabbableHoverBase
{
    public MeshVisual? Renderer { get; private set; }

    public override void Hover() => Show(true);

    public override void Unhover() => Show(false);

    public override void Enable() => Show(true);

    public override void Disable() => Show(false);

    protected override void OnStart() => Renderer = Get<MeshVisual>();

    private void Show(bool visible)
    {
        if (Renderer.Exists())
            Renderer.Enabled = visible;
    }
}
