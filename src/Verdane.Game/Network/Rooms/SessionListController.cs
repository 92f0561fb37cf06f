using System.Globalization;
using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>The lobby's latest list of rooms: who may join which, and what a new one can be called.</summary>
public sealed class SessionListController : RunnerListener
{
    internal const string UnknownMapLocKey = "Lobby_UnknownMap";

    private const int MaxRoomNumber = 1000000;
    private const int FirstPvpRoom = 1001;
    private const string RoomPrefix = "Room";

    /// <summary>Quick join takes a room whose level is off by less than this.</summary>
    internal int maxLevelDifference = 666;

    [Wired] internal MapList MapsData;

    /// <summary>Listed rooms that could not be entered.</summary>
    private readonly HashSet<string> deadEnds = [];

    public event Action? SessionListUpdated;

    public IReadOnlyList<RoomListing> AvailableSessions { get; private set; } = [];

    public RoomListing? Find(string? sessionName) => AvailableSessions.FirstOrDefault(session => session.Name == sessionName);

    /// <summary>The first public room of the wanted kind that has players and a free place.</summary>
    public string? FindAvailableSession(RoomSettings settings) => AvailableSessions.FirstOrDefault(session =>
    {
        var room = new RoomSettings(session.Properties);
        return session.PlayerCount > 0 && session.PlayerCount < session.MaxPlayers && !room.IsPrivate && !deadEnds.Contains(session.Name)
            && (room.SceneName, room.IsPvp, room.MonstersLevelToAdd) == (settings.SceneName, settings.IsPvp, settings.MonstersLevelToAdd)
            && Math.Abs((long)room.Level - settings.Level) < maxLevelDifference;
    })?.Name;

    /// <summary>Has quick join pass over a room that could not be entered, for as long as it is in the list.</summary>
    public void PassOver(string sessionName) => deadEnds.Add(sessionName);

    /// <summary>Keeps the previous name for as long as no room has taken it.</summary>
    public string GetUniqueRoomName(string? previousRoomName = null)
    {
        var name = previousRoomName;
        while (string.IsNullOrEmpty(name) || Find(name) is not null)
            name = RoomPrefix + (NextNumber(name) ?? Rng.Range(1, MaxRoomNumber)).ToString(CultureInfo.InvariantCulture);
        return name;
    }

    /// <summary>
    /// For a room that anybody may join. All who look at the same time get the same name: whoever is first makes the room, and the others
    /// walk in.
    /// </summary>
    public string GetMeetingRoomName(RoomSettings wanted) => GetUniqueRoomName($"{RoomPrefix}{(wanted.IsPvp ? FirstPvpRoom : 1)}");

    public bool CanJoinSession(string sessionName) => CanJoinSession(Find(sessionName));

    public bool CanJoinSession(RoomListing? session) => session is not null && GetRefusal(session) is null;

    /// <summary>The key of the text that says why the player cannot join; null when they can.</summary>
    public string? GetRefusal(RoomListing session) =>
        session.PlayerCount >= session.MaxPlayers ? CloseReason.RoomFull.RefusalKey : GetRefusal(new RoomSettings(session.Properties));

    /// <inheritdoc cref="GetRefusal(RoomListing)"/>
    public string? GetRefusal(RoomSettings room)
    {
        var character = PlayerSaveController.CurrentPlayerSave;
        if (!character.TutorialProgress.HasFlag(TutorialProgressionState.EquipPistol))
            return "Lobby_FinishTutorial";
        if (MapsData.Maps.Find(map => map.SceneName == room.SceneName) is not { } found)
            return UnknownMapLocKey;
        if (character.Level < found.MinLevel)
            return "Lobby_LevelTooLowForMap";
        return room.IsPvp && character.Level < MapsData.MinLvlForPVP ? "Lobby_LevelTooLowForPvp" : null;
    }

    protected override void OnRoomListChanged(IReadOnlyList<RoomListing> rooms)
    {
        AvailableSessions = [.. rooms];
        deadEnds.RemoveWhere(name => Find(name) is null);
        Log.Info($"<color=fuchsia>Number of sessions in lobby: {rooms.Count}</color>");
        SessionListUpdated?.Invoke();
    }

    private static int? NextNumber(string? name) =>
        int.TryParse(name?.Split(RoomPrefix).ElementAtOrDefault(1), CultureInfo.InvariantCulture, out var number)
            ? number < MaxRoomNumber ? number + 1 : 1
            : null;
}
