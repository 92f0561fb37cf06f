/*
 * Gives read access to one player's status and score, so that a plain local record and a networked
 * one can be read alike.
 */
namespace Verdane.Game.Network;

/// <summary>What everyone in the room knows of a player.</summary>
public interface IPlayerCustomProperties
{
    bool IsInMenu { get; }
    bool IsPaused { get; }
    bool IsWatchingAd { get; }
    bool IsAlive { get; }
    bool IsImortal { get; }
    bool IsSpeaking { get; }
    int Level { get; }
    int KilledEnemies { get; }
    int KilledPlayers { get; }
    int BadgeLevel { get; }
    int Deaths { get; }
    float StealthBonus { get; }
    string Nickname { get; }
}
