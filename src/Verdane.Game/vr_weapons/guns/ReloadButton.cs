using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>The button of the hand on a gun that has it reloaded.</summary>
public sealed class ReloadButton : PLMInputAction
{
    [Wired] internal FirearmBehavior firearm;

    protected override void CheckInput(PLMController controller)
    {
        if (!controller.PrimaryButtonState.JustActivated || firearm.ActionType == ItemAction.Reload)
            return;
        firearm.Reload();
        if (firearm.ActionType == ItemAction.Reload)
            firearm.OwnersPlayerController?.GetInChildren<ReloadController>()?.SetItemToReload(firearm);
    }
}
