/*
 * Switches a pooled object's canvas and its listed components on and off together, looking the
 * canvas up on first use if none was set, and leaves the object where it is.
 */
namespace Verdane.Game.Foundation;

/// <summary>Idles by switching its canvas and some components off.</summary>
public class PoolCanvasObject : PoolObject
{
    internal UiCanvas? canvas;
    internal List<Component> additionalComponents = [];

    /// <summary>
    /// Null will do, because Deactivate here ignores its container.
    /// </summary>
    public override void Init() => Deactivate(null);

    public override void Activate() => Show(true);

    public override void Deactivate(SceneObject? container) => Show(false);

    protected virtual void SetAdditionalComponents(bool isActive) => SetEnabled(additionalComponents, isActive);

    private void Show(bool isActive)
    {
        (canvas ??= Require<UiCanvas>()).Enabled = isActive;
        SetAdditionalComponents(isActive);
    }
}
