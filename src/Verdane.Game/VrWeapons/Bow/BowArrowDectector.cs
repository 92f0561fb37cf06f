/*
 * In the realistic reload mode, trades a quiver arrow held near the string for a grip on the
 * string itself. The trigger methods keep the list of arrows in range, and OnFrame searches it for
 * one that is held and close enough.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>Has a hand that brings an arrow from the quiver take the string.</summary>
public sealed class BowArrowDectector : Component
{
    [Wired] internal PLMTarsilPhysicsBow bow;
    internal float snapDistance = 0.12f;

    private readonly List<QuiverArrow> arrowsInRange = [];
    private readonly FrequencyChecker frequencyChecker = new(5);

    protected override void OnTriggerEnter(Collider other)
    {
        // An arrow that enters without a hand on it is not listed.
        if (other.GetInParents<QuiverArrow>() is { } arrow && arrow.GetArrowGrabber() is not null)
            arrowsInRange.Add(arrow);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.GetInParents<QuiverArrow>() is { } arrow)
            arrowsInRange.Remove(arrow);
    }

    protected override void OnFrame()
    {
        if (bow.ReloadType != WeaponReloadMode.Realistic || bow.NockGrabbable.IsHandGrabbed || !frequencyChecker.CanProcess)
            return;

        // Arrows that were destroyed in range have to leave the list before their transforms are
        // read below.
        arrowsInRange.RemoveAll(static arrow => !arrow.Exists());
        foreach (var arrow in arrowsInRange)
        {
            if (arrow.GetArrowGrabber() is not { } hand || Vector3.Distance(arrow.Transform.Position, Transform.Position) > snapDistance)
                continue;

            arrow.ArrowGrabbable.ForceRelease();
            // In the realistic mode an empty string is normally closed to hands, so it has to be
            // opened before the hand, freed just above, can take it.
            bow.NockGrabbable.CanBeGrabbed = true;
            hand.TryGrab(bow.NockGrabbable);
            // Changing the list inside its own loop works only because the method returns at once;
            // another turn of the loop would throw.
            arrowsInRange.Remove(arrow);
            return;
        }
    }
}
