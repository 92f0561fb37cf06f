/*
 * Writes the living player's spot, snapped to the walk mesh, into the current save every
 * timeInterval seconds and on leaving the session; a death stores the closest location spawner
 * instead.
 */
namespace Verdane.Game.Player;

/// <summary>Keeps the local player's position in the save, so that the next session starts there.</summary>
public sealed class PlayerPositionSaver : Component
{
    private const float SearchRadius = 1;

    internal float timeInterval = 5;

    private float timer;

    public static void SavePlayerPosition()
    {
        // With no living player, or no walk mesh point within SearchRadius, the saved position
        // stays as it was. The IsAlive check also keeps the timer from overwriting the spawner
        // that OnPlayerDeath stored.
        if (PlayerIdentity.LocalPlayerInstance is { IsAlive: true } player
            && WalkWorld.TryNearest(player.MovementTransformRoot.Position, SearchRadius, out var onMesh))
        {
            PlayerSaveController.CurrentPlayerSave.PlayerPosition = onMesh;
        }
    }

    protected override void OnEnable()
    {
        // A full interval first, so enabling does not save at once.
        timer = timeInterval;
        LobbyManager.Instance.OnLeaveSession += OnLeaveSession;
        PlayerDeathController.OnPlayerDeath += OnPlayerDeath;
    }

    protected override void OnDisable()
    {
        LobbyManager.Current?.OnLeaveSession -= OnLeaveSession;
        PlayerDeathController.OnPlayerDeath -= OnPlayerDeath;
    }

    protected override void OnFrame()
    {
        timer -= Time.Delta;
        if (timer > 0)
            return;
        timer = timeInterval;
        SavePlayerPosition();
    }

    private void OnLeaveSession() => SavePlayerPosition();

    private void OnPlayerDeath(DamageInfo damage) =>
        PlayerSaveController.CurrentPlayerSave.PlayerPosition = GameManager.Instance.GetClosestLocationSpawner();
}
