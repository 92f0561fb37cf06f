/*
 * Listens to the close action from creation to destruction and hands a press to the base's
 * OnCloseInput, which hides open windows a frame later unless BackStack takes it.
 */
namespace Verdane.Game.UI;

/// <summary>Shows world windows over the screen.</summary>
public sealed class TopDownUIWindowsControllers : UIWindowsController
{
    [Wired] internal ActionReference closeUIInput;

    protected override void OnCreate()
    {
        base.OnCreate();
        closeUIInput.Action?.Performed += OnCloseInput;
    }

    protected override void OnDestroy()
    {
        closeUIInput.Action?.Performed -= OnCloseInput;
        base.OnDestroy();
    }

    private void OnCloseInput(BoundAction action) => OnCloseInput();
}
