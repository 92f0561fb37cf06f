using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Fades round a fast travel, and, if the player wishes it, blinks at each step by teleport.</summary>
public sealed class TeleportFadeOut : FastTravelFade
{
    internal float teleportBlinkTime = 0.1f;

    private PLMTeleporter? teleportationProvider;

    private static bool shouldBlinkWhileTeleporting => UserGameSettings.Settings.fadeWhenTeleporting;

    public override void SetupToPlayer(PlayerController player)
    {
        base.SetupToPlayer(player);
        teleportationProvider?.BeforeTeleport.Remove(StartTeleportBlink);
        teleportationProvider = ((VRPlayerController)player).PLMPlayerController.Teleporter;
        teleportationProvider?.BeforeTeleport.Add(StartTeleportBlink);
    }

    public void StartTeleportBlink(Vector3 position)
    {
        if (!IsFaded && shouldBlinkWhileTeleporting)
            StartRoutine(Blink());
    }

    private IEnumerator<Wait> Blink()
    {
        overlay.Alpha = 1;
        yield return Wait.Seconds(teleportBlinkTime);

        // A journey may have begun meanwhile, and then the view is its own.
        if (!IsFaded)
            overlay.Alpha = 0;
    }
}
