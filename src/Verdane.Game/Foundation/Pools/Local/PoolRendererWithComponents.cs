/*
 * Switches a pooled object's visuals and listed components on and off while the object itself
 * stays active and in place; destroyed list entries are skipped by SetEnabled.
 */
namespace Verdane.Game.Foundation;

/// <summary>Idles where it is, with its visuals and some components off.</summary>
public class PoolRendererWithComponents : PoolObject
{
    internal List<Visual> renderers = [];
    internal List<Component> additionalComponents = [];

    public override void Init() => SetActive(false);

    public override void Activate() => SetActive(true);

    public override void Deactivate(SceneObject? container) => SetActive(false);

    protected virtual void SetActive(bool isActive)
    {
        SetEnabled(renderers, isActive);
        SetEnabled(additionalComponents, isActive);
    }
}
