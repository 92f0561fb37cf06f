/*
 * Carries the mask that PLMTagSocketFilter compares, if both use the same tag asset.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMTagSocketable : PLMSocketable
{
    public PLMSocketableTag Tags { get; init; } = new();
}
