/*
 * Ties a buff type to a start and an end event and to the peers that raise them.
 */
namespace Verdane.Game.Player;

/// <summary>How a type of buff shows, and to whom.</summary>
public sealed class BuffsVFXData
{
    public readonly WiredEvent OnBuffStarted = new();
    public readonly WiredEvent OnBuffEnded = new();

    public BuffType BuffType { get; init; }

    public EffectRunTarget EffectRunTarget { get; init; }

    /// <summary>
    /// One shared bit is enough: 10 (Local and Authority) matches Authority, since 10 &amp; 8 = 8.
    /// </summary>
    public bool RunsOn(EffectRunTarget anyOf) => (EffectRunTarget & anyOf) != 0;

    public void Run(bool isActive) => (isActive ? OnBuffStarted : OnBuffEnded).Raise();
}
