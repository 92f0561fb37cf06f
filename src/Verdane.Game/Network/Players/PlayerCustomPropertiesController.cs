/*
 * Keeps the players' records in a static dictionary and turns their changes into static events.
 * The local player starts with a plain record, which OnConnected enters; Register puts the
 * networked record in its place once the player's object appears, and Unregister copies the values
 * back into a plain one. The change handlers of PlayerCustomProperties call the Raise methods, of
 * which those for alive and level end in RaiseChanged. Static state outlives a room, so OnShutDown
 * clears it.
 */
using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>Every player's record, by player.</summary>
public sealed class PlayerCustomPropertiesController : RunnerListener
{
    private static readonly Dictionary<PlayerId, IPlayerCustomProperties> CustomProperties = [];

    /// <summary>
    /// Null until GetLocalProperties is first asked and again after ClearProperties, so the next
    /// request builds a record from the save as it is then.
    /// </summary>
    private static IPlayerCustomPropertiesLocal? localPlayerCustomProperties;

    public static event Action<PlayerId, IPlayerCustomProperties>? OnPlayerCustomPropertiesChange;
    public static event Action<PlayerId, IPlayerCustomProperties>? OnIsPlayerAliveChanged;
    public static event Action<PlayerId, IPlayerCustomProperties>? OnPlayerIsSpeakingChange;
    public static event Action<IPlayerCustomProperties>? OnCustomPropertiesAdd;
    public static event Action<IPlayerCustomProperties>? OnCustomPropertiesRemove;
    public static event Action<IPlayerCustomProperties>? OnFriendDied;
    public static event Action? OnPlayerLevelChange;

    /// <summary>What is written here before the player's object exists is carried over to it.</summary>
    public static IPlayerCustomPropertiesLocal GetLocalProperties() =>
        localPlayerCustomProperties ??= new LocalInitPlayerCustomProperties();

    /// <summary>A solo game has one record, and gives it for any player.</summary>
    public static IPlayerCustomProperties? GetProperties(PlayerId player) =>
        RelayNetworkConnection.Runner is { } runner ? CustomProperties.GetValueOrDefault(
            runner.IsSolo ? runner.LocalPlayer : player) : null;

    /// <summary>
    /// Hands out the live dictionary, not a copy: an entry added while a caller loops over it makes
    /// the loop throw.
    /// </summary>
    public static Dictionary<PlayerId, IPlayerCustomProperties> GetAllProperties() => CustomProperties;

    public static void SetupLocalProperties()
    {
        // A networked record keeps its score and status and takes only the new nickname; a plain
        // one is replaced, and starts afresh.
        if (localPlayerCustomProperties is PlayerCustomProperties record)
            record.Nickname = PlayerSaveController.Nickname;
        else
            localPlayerCustomProperties = new LocalInitPlayerCustomProperties();
    }

    public static void ClearProperties()
    {
        CustomProperties.Clear();
        localPlayerCustomProperties = null;
    }

    internal static void Register(PlayerCustomProperties record)
    {
        if (record.HasAuthority)
            localPlayerCustomProperties = record;

        // For the local player the place is usually taken by the plain record from OnConnected.
        // TryAdd then fails, and the entry is replaced without OnCustomPropertiesAdd. A proxy's
        // record never displaces an entry.
        if (CustomProperties.TryAdd(record.Authority, record))
            OnCustomPropertiesAdd?.Invoke(record);
        else if (record.HasAuthority)
            CustomProperties[record.Authority] = record;
    }

    internal static void Unregister(PlayerCustomProperties record)
    {
        // A despawned record cannot be read, and the player's other parts are still to hear of the despawn.
        if (localPlayerCustomProperties == record)
        {
            // Score and status live on here after the despawn, and the next PlayerCustomProperties
            // takes them over in InitNetworkState.
            localPlayerCustomProperties = new LocalInitPlayerCustomProperties();
            localPlayerCustomProperties.CopyData(record);
        }

        // By value: the object of a player who has left has no authority to find it by.
        if (CustomProperties.Remove(CustomProperties.FirstOrDefault(entry => entry.Value == record).Key))
            OnCustomPropertiesRemove?.Invoke(record);
    }

    internal static void RaiseChanged(PlayerCustomProperties record)
    {
        // Records of other players pass through here too, but only the local player's own is
        // noted, and not in a solo game.
        if (record is { HasAuthority: true, Runner.IsSolo: false })
            RoomScore.Note(record);
        OnPlayerCustomPropertiesChange?.Invoke(record.Authority, record);
    }

    /// <summary>
    /// Does not go on to RaiseChanged, so speech neither notes a score nor publishes a row in the
    /// player list.
    /// </summary>
    internal static void RaiseSpeakingChanged(PlayerCustomProperties record) => OnPlayerIsSpeakingChange?.Invoke(record.Authority, record);

    internal static void RaiseAliveChanged(PlayerCustomProperties record)
    {
        // Raised for death and revival alike, whereas OnFriendDied below is for deaths of other
        // players only.
        OnIsPlayerAliveChanged?.Invoke(record.Authority, record);

        // Whoever lay dead before this player came has died to nobody's surprise.
        if (record is { IsAlive: false, HasAuthority: false } && GameManager.Current is { IsGameReady: true })
            OnFriendDied?.Invoke(record);
        RaiseChanged(record);
    }

    internal static void RaiseLevelChanged(PlayerCustomProperties record)
    {
        OnPlayerLevelChange?.Invoke();
        RaiseChanged(record);
    }

    protected override void OnConnected()
    {
        var runner = RelayNetworkConnection.Runner!;
        RoomScore.Resume(runner, GetLocalProperties());
        // This is the same object that Resume was given, since GetLocalProperties keeps it. A
        // networked record that has registered already holds its place.
        CustomProperties.TryAdd(runner.LocalPlayer, GetLocalProperties());
    }

    protected override void OnShutDown(CloseReason reason) => ClearProperties();
}
