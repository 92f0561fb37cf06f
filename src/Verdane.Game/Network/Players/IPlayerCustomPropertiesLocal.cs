/*
 * Adds setters to the player record by redeclaring its properties, and supplies CopyData, which
 * carries the values between a plain local record and a networked one.
 */
namespace Verdane.Game.Network;

/// <summary>The local player's own record, which can be written.</summary>
public interface IPlayerCustomPropertiesLocal : IPlayerCustomProperties
{
    new bool IsInMenu { get; set; }
    new bool IsPaused { get; set; }
    new bool IsWatchingAd { get; set; }
    new bool IsAlive { get; set; }
    new bool IsImortal { get; set; }
    new int Level { get; set; }
    new int KilledEnemies { get; set; }
    new int KilledPlayers { get; set; }
    new int BadgeLevel { get; set; }
    new int Deaths { get; set; }
    new float StealthBonus { get; set; }
    new string Nickname { get; set; }

    /// <summary>
    /// Writes through the setters, one property at a time. IsSpeaking has no setter here and stays
    /// behind. A property added to this interface must be added here too, or its value is lost when
    /// one record replaces another.
    /// </summary>
    void CopyData(IPlayerCustomProperties newValues)
    {
        IsInMenu = newValues.IsInMenu;
        IsPaused = newValues.IsPaused;
        IsWatchingAd = newValues.IsWatchingAd;
        IsAlive = newValues.IsAlive;
        IsImortal = newValues.IsImortal;
        Level = newValues.Level;
        KilledEnemies = newValues.KilledEnemies;
        KilledPlayers = newValues.KilledPlayers;
        BadgeLevel = newValues.BadgeLevel;
        Deaths = newValues.Deaths;
        StealthBonus = newValues.StealthBonus;
        Nickname = newValues.Nickname;
    }
}
