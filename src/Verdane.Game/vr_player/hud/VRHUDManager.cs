namespace Verdane.Game.VrPlayer;

/// <summary>The HUD root in a headset, where an interaction is hinted at with a text.</summary>
public sealed class VRHUDManager : HUDManager
{
    [Wired] internal VRUIControlsManager VRControlsController;

    public override void SetInteractionType(bool enable, InteractionType interactionType)
    {
        if (Object.IsActiveInHierarchy)
            StartRoutine(ShowHintNextFrame(enable, interactionType));
    }

    private IEnumerator<Wait> ShowHintNextFrame(bool enable, InteractionType interactionType)
    {
        yield return Wait.Frame;
        VRControlsController.SetInteractionUIText(enable, interactionType);
    }
}
