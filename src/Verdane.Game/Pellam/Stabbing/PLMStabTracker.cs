/*
 * Follows a stab from the contact that began it until the blade is out. PLMStabber creates it once
 * the joint is made, calls Update in each physics step, and calls End when Update returns false or
 * the blade is forced out. Update first measures the depth, then tests for an exit, and only then
 * handles full stabs, friction and locking. The joint carries the result: its drive is the
 * friction, and its X slide is locked or limited.
 */
namespace Verdane.Game.Pellam;

/// <summary>One blade in one thing.</summary>
public sealed class PLMStabTracker
{
    private readonly PLMStabber stabber;
    private readonly PLMStabbableSettings settings;
    private readonly SixAxisJoint joint;
    private readonly List<Collider> colliders;
    private readonly Transform tip;
    private readonly Transform tail;
    private readonly float bladeLength;
    /// <summary>
    /// In the space of the joint's connected body, or in world space if it has none.
    /// </summary>
    private readonly Vector3 entryLocal;
    private readonly Vector3 exitLocal;
    private readonly Vector3 directionLocal;
    private readonly bool canComeOut;
    private float depth;
    private float age;
    private float pulledFor;
    private bool hasEntered;
    private bool isFull;
    private bool canBeFull = true;
    private bool isShellBreached;

    internal PLMStabTracker(
        PLMStabber stabber, PLMStabbable? stabbable, PLMStabbableSettings settings, SixAxisJoint joint, SceneObject target, Transform tip,
        List<Collider> colliders)
    {
        (this.stabber, Stabbable, this.settings, this.joint) = (stabber, stabbable, settings, joint);
        (StabbedObject, this.tip, this.colliders) = (target, tip, colliders);
        // Either end can lead on a dual stabber, so the tail is whichever end did not go in.
        tail = tip == stabber.Tip ? stabber.Base : stabber.Tip;
        bladeLength = stabber.Length;
        entryLocal = joint.ConnectedAnchor;
        var direction = (tip.Position - tail.Position).Normalized;
        directionLocal = target.Transform.ToLocalDirection(direction);
        canComeOut = stabber.ReachesThrough || settings.CanBeImpaled;
        // Without a way through, the exit falls together with the entry.
        exitLocal = target.Transform.ToLocalPoint(canComeOut ? FindExit(Entry, direction) : Entry);
    }

    public PLMStabbable? Stabbable { get; }

    public SceneObject StabbedObject { get; }

    private bool CountsThickness => stabber.IsDualStabber || settings.CanBeImpaled;

    private Vector3 Entry => joint.ConnectedBody.OrNull()?.Transform.ToWorldPoint(entryLocal) ?? entryLocal;

    /// <summary>False once the blade is out.</summary>
    internal bool Update()
    {
        if (!StabbedObject.Exists() || !joint.Exists())
            return false;

        var entry = Entry;
        var exit = StabbedObject.Transform.ToWorldPoint(exitLocal);
        var direction = StabbedObject.Transform.ToWorldDirection(directionLocal);
        var entryToTip = tip.Position - entry;
        var exitToTail = tail.Position - exit;
        var isTipIn = Vector3.Dot(entryToTip, direction) > 0;
        // Direction runs from tail to tip, so this holds while the tail is still short of the exit
        // and fails once it has passed it.
        var isTailOut = Vector3.Dot(exitToTail, direction) < 0;

        var previousDepth = depth;
        depth = Measure(entry, exit, entryToTip.Length(), exitToTail.Length());
        age += Time.Delta;
        // After the delay there are three ways out: the tip is back behind the entry, the tail has
        // gone past the exit, or the blade is levered aside. The first two need more than the
        // threshold, so that jitter at the surface does not end the stab.
        if (age > stabber.Settings.UnstabDelay
            && ((!isTipIn && entryToTip.Length() > stabber.Settings.UnstabThreshold)
                || (canComeOut && stabber.ReachesThrough && !isTailOut && exitToTail.Length() > stabber.Settings.UnstabThreshold)
                || IsLeveredOut(entry)))
        {
            return false;
        }

        // Depth is a distance without sign, so a tip behind the entry would otherwise count as
        // going in.
        if (isTipIn)
            CheckFullStab(previousDepth);
        ApplyFriction();
        if (settings.CanLock && !stabber.ManuallyLocked)
            CheckLock();
        return true;
    }

    /// <summary>
    /// Moves the anchor to the part of the blade now at the entry, so that the joint holds the
    /// present depth and does not drag the tip back to the surface.
    /// </summary>
    internal void Lock()
    {
        joint.SlideX = JointFreedom.Locked;
        joint.Anchor = stabber.ToBodySpace(Entry);
    }

    /// <summary>
    /// With the anchor at the tip again, the slide is measured from the entry to the tip, as when
    /// the joint was made.
    /// </summary>
    internal void Unlock()
    {
        joint.SlideX = JointFreedom.Limited;
        joint.Anchor = stabber.ToBodySpace(tip.Position);
    }

    internal void End()
    {
        if (joint.Exists())
            joint.DestroyComponentNow();
        // Undoes what PLMStabber ignored at the contact, so the same colliders must be passed
        // here.
        colliders.IgnoreCollision(stabber.CollidersToIgnore, ignore: false);
        colliders.IgnoreCollision(stabber.StabbingColliders, ignore: false);
    }

    /// <summary>
    /// Where thickness counts, a 0.5 blade with its tip 0.1 into a 0.2 thick board gives depth 0.1
    /// and share 0.5. With the tip through and the tail still outside, neither end is between the
    /// faces, which gives 0.2 and share 1. Once only the tail is inside, its distance to the exit
    /// counts, so the depth falls again.
    /// </summary>
    private float Measure(Vector3 entry, Vector3 exit, float tipDepth, float tailDepth)
    {
        var (measured, full) = (tipDepth, bladeLength);
        if (CountsThickness)
        {
            var thickness = MathF.Min(Vector3.Distance(entry, exit), bladeLength);
            var isTipInside = IsBetween(tip.Position, entry, exit);
            if (isTipInside != IsBetween(tail.Position, entry, exit))
            {
                hasEntered = true;
                (measured, full) = (isTipInside ? tipDepth : tailDepth, thickness > 0 ? thickness : bladeLength);
            }
            else
            {
                (measured, full) = (thickness, thickness);
            }
        }

        stabber.Depth = measured;
        stabber.DepthPercent = full > 0 ? measured / full : 1;
        return measured;
    }

    private bool IsLeveredOut(Vector3 entry)
    {
        var distance = Vector3.Distance(entry, PLMUtilities.FindNearestPointOnLine(tail.Position, tip.Position, entry));
        if (distance <= stabber.Settings.PerpendicularThreshold)
            return false;
        stabber.Report(Stabbable, $"unstabbed at d {distance}.");
        return true;
    }

    private void CheckFullStab(float previousDepth)
    {
        // Measure also gives the whole thickness when neither end is inside, so a depth proves
        // nothing until exactly one end has been.
        if (!canBeFull || (CountsThickness && !hasEntered))
            return;

        // Two thresholds keep a trembling blade from counting twice. By default 0.14 to 0.16 is a
        // full stab, and the next one needs the depth to fall to 0.05 first.
        if (!isFull && previousDepth < settings.FullStabDepth && depth >= settings.FullStabDepth)
        {
            isFull = true;
            canBeFull = settings.ManyFullStabs;
            stabber.OnFullStab(Stabbable);
        }
        else if (isFull && previousDepth > settings.FullStabResetDepth && depth <= settings.FullStabResetDepth)
        {
            isFull = false;
            stabber.Report(Stabbable, "Full Stab Reset");
        }
    }

    private void ApplyFriction()
    {
        // Stays true once set, so drawing back into the skin does not bring its friction back.
        isShellBreached |= depth > settings.OuterShellThickness;
        var damper = !isShellBreached ? settings.OuterShellDamper
            : settings.UseDamperCurve ? settings.Damper * settings.InnerDamperCurve.Evaluate(stabber.DepthPercent)
            : settings.Damper;
        // No spring, only damping: it resists motion but pulls nowhere. Sharpness 0.75 leaves a
        // quarter of the damper, and 1 leaves none.
        joint.XDrive = new SpringDrive(0, damper * (1 - stabber.Settings.Sharpness));
    }

    private void CheckLock()
    {
        if (joint.SlideX == JointFreedom.Limited)
        {
            if (stabber.Speed >= settings.LockVelocity)
                return;
            if (stabber.LogJointLock)
                Log.Info($"Stabber locked: square mag {stabber.Speed * stabber.Speed} < {settings.LockVelocitySquared}", stabber);
            Lock();
            return;
        }

        var force = joint.Force.Length();
        if (stabber.LogJointForce && force > stabber.LogJointForceThreshold)
            Log.Info($"StabJoint CurrentForce: {force}", stabber);
        // One step at or below the force starts the count anew. In steps of 0.02 s, a LockTime of
        // 0.25 takes 13 steps in a row.
        pulledFor = force > settings.UnlockForce ? pulledFor + Time.Delta : 0;
        if (pulledFor <= settings.LockTime)
            return;
        if (stabber.LogJointUnlock)
            Log.Info($"Stabber unlocked: {force * force}", stabber);
        Unlock();
    }

    /// <summary>The far side, found by looking back from beyond it.</summary>
    private Vector3 FindExit(Vector3 entry, Vector3 direction)
    {
        // The diagonal of the bounds is long enough to start beyond the colliders in any
        // direction. With reach 1 and a hit at 0.7, the exit lies 0.3 past the entry; without a
        // hit it is the entry itself.
        var reach = PLMUtilities.GetColliderBounds(colliders).Size.Length();
        var furthest = 0f;
        foreach (var collider in colliders)
        {
            if (collider.CastRay(new Ray(entry + direction * reach, -direction), out var hit, reach))
                furthest = MathF.Max(furthest, reach - hit.Distance);
        }

        return entry + direction * furthest;
    }

    /// <summary>
    /// Compares the projection on the segment, both ends excluded, so a point off to the side can
    /// count and a segment of no length contains nothing.
    /// </summary>
    private static bool IsBetween(Vector3 point, Vector3 start, Vector3 end) =>
        Vector3.Dot(point - start, end - start) is > 0 and var along && along < Vector3.DistanceSquared(start, end);
}
