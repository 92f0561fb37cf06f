/*
 * Runs one protection routine at a time for the player that has authority. AutorityChange starts
 * it and ties it to later respawns, and SetProtection stops the running routine before starting
 * another. The routine holds immortality until the game is ready, swaps it for a timed one through
 * PlayerHealth, then watches the camera and shortens the time once it moves.
 */
namespace Verdane.Game.Player;

/// <summary>Keeps the local player immortal while the game loads and for a while after, or until soon after they start to move.</summary>
public sealed class SpawnProtector : Component, IPlayerComponentSetupable
{
    [Wired] internal PlayerHealth playerHealth;
    internal float afterGameReadyProectionTime = 10;
    internal float gameReadyDetectionDelayTime = 3;
    internal float disableDelayAfterDetection = 3;

    private bool hasDetectedMovement;

    public void AutorityChange(bool hasAutority)
    {
        // Removed before it is added, so repeated calls with authority leave a single
        // subscription.
        PlayerDeathController.OnPlayerRespawn -= SetProtection;
        StopRoutines();
        if (!hasAutority)
            return;
        PlayerDeathController.OnPlayerRespawn += SetProtection;
        SetProtection();
    }

    public void SetProtection()
    {
        StopRoutines();
        StartRoutine(Protect(CameraController.Instance.GetInChildren<CameraMovementDetector>()!));
    }

    protected override void OnDisable() => PlayerDeathController.OnPlayerRespawn -= SetProtection;

    private IEnumerator<Wait> Protect(CameraMovementDetector detector)
    {
        playerHealth.IsImmortal = true;
        yield return Wait.Until(() => GameManager.Current is { IsGameReady: true });
        playerHealth.GiveImmortality(afterGameReadyProectionTime);
        var endTime = Time.Now + afterGameReadyProectionTime;
        yield return Wait.Seconds(gameReadyDetectionDelayTime);

        hasDetectedMovement = false;
        detector.OnCameraMovementDetected += OnCameraMovmentDetected;
        detector.SetDetectionState(true);
        try
        {
            // With the defaults, movement 4 seconds after the game is ready leaves 6, more than 3,
            // so protection is cut to 3 more seconds; movement at 8 leaves 2, and the running
            // timer stays.
            yield return Wait.Until(() => hasDetectedMovement || Time.Now > endTime);
        }
        finally
        {
            detector.SetDetectionState(false);
            detector.OnCameraMovementDetected -= OnCameraMovmentDetected;
        }

        // A player who has given the protection up by attacking does not get it back.
        if (playerHealth.IsImmortal && endTime - Time.Now > disableDelayAfterDetection)
            playerHealth.GiveImmortality(disableDelayAfterDetection);
    }

    private void OnCameraMovmentDetected() => hasDetectedMovement = true;
}
