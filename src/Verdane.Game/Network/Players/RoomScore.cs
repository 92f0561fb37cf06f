using System.Globalization;

namespace Verdane.Game.Network;

/// <summary>
/// The local player's score in the last shared room. Whoever comes back to it goes on from there, even if their game had crashed: it is
/// stored along with the character.
/// </summary>
internal static class RoomScore
{
    private const char Separator = '\n';

    /// <summary>Rooms of one name that opened within so many seconds are the same one. Clocks and lines are not exact.</summary>
    private const int SameOpening = 30;

    private static string room = "";
    private static long opened;

    /// <summary>Each survivor has a score of their own.</summary>
    private static string Key => string.Create(CultureInfo.InvariantCulture, $"RoomScore{UserSaveManager.CurrentSaveSlotIndex}");

    public static void Resume(NetRunner runner, IPlayerCustomPropertiesLocal record)
    {
        room = runner.RoomInfo!.Name;
        opened = new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds() - (long)(runner.Tick * NetRunner.TickSeconds);
        if (Preferences.GetString(Key).Split(Separator) is not [var lastRoom, var lastOpened, var enemies, var players, var deaths]
            || lastRoom != room
            || Math.Abs(Parse(lastOpened) - opened) > SameOpening)
        {
            return;
        }

        (record.KilledEnemies, record.KilledPlayers, record.Deaths) = ((int)Parse(enemies), (int)Parse(players), (int)Parse(deaths));
    }

    public static void Note(IPlayerCustomProperties record) => Preferences.SetString(Key, string.Create(
        CultureInfo.InvariantCulture,
        $"{room}{Separator}{opened}{Separator}{record.KilledEnemies}{Separator}{record.KilledPlayers}{Separator}{record.Deaths}"));

    private static long Parse(string number) => long.TryParse(number, CultureInfo.InvariantCulture, out var value) ? value : 0;
}
