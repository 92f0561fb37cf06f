/*
 * Looks the grabbable up in a set copied from the list at start, so later changes to the list
 * count for nothing; a socketable without a living grabbable is refused.
 */
namespace Verdane.Game.Pellam;

/// <summary>Takes anything but what was listed when it started.</summary>
public sealed class PLMGrabbableSocketExcluder : PLMSocketFilter
{
    private HashSet<PLMGrabbable> excluded = [];

    public List<PLMGrabbable> Excluded { get; init; } = [];

    public override bool IsValid(PLMSocketable socketable) =>
        socketable.Exists() && socketable.Grabbable.Exists() && !excluded.Contains(socketable.Grabbable);

    protected override void OnStart() => excluded = [.. Excluded];
}
