using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has the local player's beams work the panels, and nobody else's.</summary>
public sealed class PLMPlayerUIController : NetComponent
{
    [Wired] internal PLMUIPointer leftPointer;
    [Wired] internal PLMUIPointer rightPointer;

    protected override void OnSpawned() => (leftPointer.Enabled, rightPointer.Enabled) = (HasAuthority, HasAuthority);
}
