using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A hidden stash that is emptied into the backpack by taking hold of it.</summary>
public sealed class VRStashGatherer : StashGatherer
{
    [Wired] internal PLMGrabbable grabbableController;

    protected override void OnStart() => grabbableController.Grabbed.Add((_, _) => OnGrabbed());

    protected override void DestroyItem()
    {
        grabbableController.ForceRelease();
        grabbableController.Enabled = false;
        base.DestroyItem();
    }
}
