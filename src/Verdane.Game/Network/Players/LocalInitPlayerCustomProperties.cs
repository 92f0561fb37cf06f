/*
 * Holds the local player's values in plain properties, until CopyData moves them into a networked
 * record.
 */
namespace Verdane.Game.Network;

/// <summary>The local player's record while there is no player object to carry it.</summary>
public sealed class LocalInitPlayerCustomProperties : IPlayerCustomPropertiesLocal
{
    public bool IsInMenu { get; set; }
    public bool IsPaused { get; set; }
    public bool IsWatchingAd { get; set; }
    public bool IsAlive { get; set; } = true;
    public bool IsImortal { get; set; }
    public bool IsSpeaking => false;
    /// <summary>
    /// Read from the save once, at construction, like BadgeLevel and Nickname below. A later change
    /// of the save does not reach this record by itself.
    /// </summary>
    public int Level { get; set; } = PlayerSaveController.CurrentPlayerSave.Level;
    public int KilledEnemies { get; set; }
    public int KilledPlayers { get; set; }
    public int BadgeLevel { get; set; } = (int)PlayerSaveController.CurrentPlayerSave.GetTrainingBadgeLvl();
    public int Deaths { get; set; }
    public float StealthBonus { get; set; } = 1;
    public string Nickname { get; set; } = PlayerSaveController.Nickname;
}
