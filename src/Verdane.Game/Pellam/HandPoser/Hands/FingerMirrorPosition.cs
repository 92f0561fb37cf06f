/*
 * Decides whether a mirrored bone's coordinate is negated or kept.
 */
namespace Verdane.Game.Pellam;

public enum FingerMirrorPosition
{
    Opposite = 0,
    Same = 1,
}
