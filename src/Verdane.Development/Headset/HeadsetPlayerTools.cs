using Verdane.Game.VrPlayer;

namespace Verdane.Development;

/// <summary>The same for a player whose body has no pace of its own, but goes as fast as the stick is pushed.</summary>
public sealed class HeadsetPlayerTools : DevPlayerTools
{
    protected override void ChangeSpeed(PlayerController player, bool isFast)
    {
        if (player is not VRPlayerController { PLMPlayerController: { } walk })
            return;

        var factor = isFast ? 1 + SpeedBoost : 1 / (1 + SpeedBoost);
        walk.MoveSpeed *= factor;
        walk.RunSpeed *= factor;
    }
}
