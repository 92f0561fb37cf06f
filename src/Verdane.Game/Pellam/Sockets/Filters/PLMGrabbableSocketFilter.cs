/*
 * Searches its list at each check, so changes to it count at once and an empty one refuses
 * everything.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMGrabbableSocketFilter : PLMSocketFilter
{
    public List<PLMGrabbable> ValidGrabbables { get; init; } = [];

    public override bool IsValid(PLMSocketable socketable) =>
        socketable.Grabbable is { } grabbable && ValidGrabbables.Contains(grabbable);
}
