/*
 * Shows or hides a pooled piece of UI by setting its group's alpha to 1 or 0; the object stays
 * active under its parent, and the container is ignored.
 */
namespace Verdane.Game.Foundation;

/// <summary>Idles where it is, transparent.</summary>
public class PoolCanvasGroupObject : PoolObject
{
    internal UiGroup? canvasGroup;

    public override void Init() => ShowUI(false);

    public override void Activate() => ShowUI(true);

    public override void Deactivate(SceneObject? container) => ShowUI(false);

    public void ShowUI(bool isPoolObjectActive) => (canvasGroup ??= Require<UiGroup>()).Alpha = isPoolObjectActive ? 1 : 0;
}
