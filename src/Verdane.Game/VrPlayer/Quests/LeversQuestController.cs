using Verdane.Game.VrWeapons;

namespace Verdane.Game.VrPlayer;

/// <summary>Levers that are thrown by hand, and stuck until it is their turn.</summary>
public sealed class LeversQuestController : LeverCounter<LeverStateController>
{
    protected override void SetLeversUsable(bool areUsable)
    {
        foreach (var lever in leverStateControllers)
        {
            lever.Grabbable.Enabled = areUsable;
            lever.HandleRigidbody.IsKinematic = !areUsable;
        }
    }
}
