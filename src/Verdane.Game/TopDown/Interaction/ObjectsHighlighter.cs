/*
 * Turns two streams of events into calls on highlightable objects: the detector's reports of
 * targets coming into or out of sight, and the manager's reports of the selected target. The set
 * holds what has been told of a detection and not yet of its end, so repeated reports are not
 * passed on. The hovered object is remembered so that it can be told when the selection moves.
 */
namespace Verdane.Game.TopDown;

/// <summary>Has the targets that the local player sees, and the one they have selected, show it.</summary>
public sealed class ObjectsHighlighter : Component, IPlayerComponentSetupable
{
    [Wired] internal PointerTargetDetector pointerTargetDetector;
    [Wired] internal TopDownPointerTargetsManager pointerTargetsManager;

    private readonly HashSet<IHighlightableObject> highlightedObjects = [];
    private IHighlightableObject? hoveredObject;

    public void AutorityChange(bool hasAutority) => Object.SetActive(hasAutority);

    protected override void OnCreate()
    {
        pointerTargetsManager.OnCurrentTargetChanged += OnCurrentTargetChanged;
        pointerTargetDetector.OnPointerValidStateChanged += OnValidStateChanged;
    }

    private static IHighlightableObject? HighlightOf(PointerTarget? target) =>
        target.OrNull()?.GetInParents<IHighlightableObject>(includeInactive: true);

    private void OnValidStateChanged(PointerTarget target, bool isValid)
    {
        // A destroyed target no longer leads to its highlight, so the entry cannot be looked up;
        // dead entries are swept out instead.
        if (HighlightOf(target) is not { } highlight)
            highlightedObjects.RemoveWhere(static gone => !gone.Exists());
        else if (isValid && highlightedObjects.Add(highlight))
            highlight.OnDetectEnter();
        else if (!isValid && highlightedObjects.Remove(highlight))
            highlight.OnDetectExit();
    }

    private void OnCurrentTargetChanged(PointerTarget? target)
    {
        // The same target can be reported again when its range changes; leaving and entering anew
        // hands it the fresh range flag.
        hoveredObject.OrNull()?.OnHoverExit();
        hoveredObject = HighlightOf(target);
        hoveredObject?.OnHoverEnter(pointerTargetsManager.IsTargetInInteractionRange(target!));
    }
}
