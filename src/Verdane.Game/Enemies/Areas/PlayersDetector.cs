namespace Verdane.Game.Enemies;

/// <summary>Keeps the players who have crossed an inner volume and not yet left an outer one.</summary>
public sealed class PlayersDetector : Component
{
    [Wired] internal TriggerEvents playerEnterTrigger;
    [Wired] internal TriggerEvents playerExitTrigger;

    private readonly List<PlayerController> playersInside = [];

    /// <summary>The count is the one after the change.</summary>
    public delegate void PlayersCountChangedEventHandler(PlayerController player, int playersCount);

    public event PlayersCountChangedEventHandler? PlayerEntered;

    public event PlayersCountChangedEventHandler? PlayerExited;

    public IReadOnlyList<PlayerController> PlayersInside => playersInside;

    protected override void OnEnable()
    {
        playerEnterTrigger.onTriggerEnter += OnEntered;
        playerExitTrigger.onTriggerExit += OnExited;
        NetworkPool.Current?.OnPlayerDestroyed += Remove;
    }

    protected override void OnDisable()
    {
        playerEnterTrigger.onTriggerEnter -= OnEntered;
        playerExitTrigger.onTriggerExit -= OnExited;
        NetworkPool.Current?.OnPlayerDestroyed -= Remove;
        playersInside.Clear();
    }

    private void OnEntered(Collider visitor)
    {
        if (visitor.GetInParents<PlayerController>() is not { } player || playersInside.Contains(player))
            return;

        playersInside.Add(player);
        PlayerEntered?.Invoke(player, playersInside.Count);
    }

    /// <summary>Only the player's own body counts: what they hold or trail may cross the border long before they do.</summary>
    private void OnExited(Collider visitor)
    {
        if (visitor is CharacterCapsule && visitor.GetInParents<PlayerController>() is { } player)
            Remove(player);
    }

    private void Remove(PlayerController player)
    {
        if (playersInside.Remove(player))
            PlayerExited?.Invoke(player, playersInside.Count);
    }
}
