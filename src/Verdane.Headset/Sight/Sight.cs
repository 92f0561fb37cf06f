using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>What the player looks at.</summary>
public sealed class Sight
{
    private const float Furthest = 60;
    private const float NearestAim = 1.2f;
    private const float NearestFoe = 0.7f;

    /// <summary>How fast the eyes focus on somebody close, in metres a second.</summary>
    private const float Focusing = 4;

    /// <summary>Up to where a gun at the hip is held at the middle of somebody who is looked at, and from where on at the very spot.</summary>
    private const float PointBlank = 2;
    private const float WellAway = 3;

    /// <summary>Up to where a player can tell what lies there, and may want it.</summary>
    internal const float FurthestWanted = 15;

    /// <summary>How far beside the line of sight, for each metre away, a thing may lie and still be meant.</summary>
    internal const float Leeway = 0.05f;
    private const float LeastLeeway = 0.04f;
    private const float ButtonLeeway = 0.13f;

    /// <summary>How much further beside the line of sight a hand may take things that would otherwise find nothing.</summary>
    private const float SecondGlance = 3;

    /// <summary>How much further beside it may lie at the player's feet, and how far ahead that is.</summary>
    private const float GlanceAtFeet = 6;
    private const float AtFeet = 2;

    private const float HalfView = 28;

    /// <summary>
    /// How far to the side of the line of sight a thing may be that is still meant, in degrees. Up or down it may be further: whoever looks
    /// for something at their feet mostly looks past it.
    /// </summary>
    private const float FurthestAside = 12;

    /// <summary>How near somebody has to be for the player to step into a blow.</summary>
    private const float FurthestStruck = 2.8f;

    /// <summary>How far beside the line of sight somebody to talk to may stand, or a thing to use.</summary>
    private const float OfferLeeway = 0.3f;

    private readonly SimulatedHead head;
    private float nearestFromHip = NearestAim;
    private CastHit sighted;

    // Several ask in each frame.
    private PLMGrabbable? beside;
    private bool isBesideKnown;

    internal Sight(SimulatedHead head) => this.head = head;

    /// <summary>Where the line of sight ends.</summary>
    public Vector3 Point { get; private set; }

    public Vector3 Normal { get; private set; }

    /// <summary>What guns are aimed at: where the line of sight ends, or a point behind that if it is too close.</summary>
    public Vector3 AimPoint { get; private set; }

    /// <summary>
    /// What a gun at the hip is aimed at. It may be nearer than for other guns, or it would miss whoever stands right before the player.
    /// </summary>
    internal Vector3 HipAimPoint { get; private set; }

    /// <summary>What a hand could take here.</summary>
    public PLMGrabbable? Thing { get; private set; }

    /// <summary>Whether a hand can take what is here from where the player stands.</summary>
    internal bool CanTake => IsOnBag || IsInReach(Thing);

    /// <summary>Whether a hand can take what lies beside the dot.</summary>
    internal bool CanTakeNearby => IsInReach(FindNearby());

    /// <summary>The other player who holds what is here. It stays with them, and nothing behind it is meant.</summary>
    internal PlayerController? Holder { get; private set; }

    /// <summary>What a finger could press here.</summary>
    public PLMPhysicsButton? Button { get; private set; }

    /// <summary>Whether it is close enough for the player to mean it even with a gun in hand.</summary>
    internal bool IsButtonClose => Button is not null && Vector3.Distance(head.LineOfSight.Origin, Point) < DistanceInteractController.Reach;

    /// <summary>What a fist could strike here.</summary>
    internal PLMButton? Pad { get; private set; }

    /// <summary>Whether a blade would stick in what is here.</summary>
    public bool IsSoft { get; private set; }

    /// <summary>Whether it ends on a bag of loot, which is emptied rather than taken.</summary>
    internal bool IsOnBag { get; private set; }

    /// <summary>Whether it ends on something, such as a door or a chest, that offers itself only to a hand that points at it.</summary>
    internal bool IsOnUsable { get; private set; }

    /// <summary>Whether it ends on such a thing that is too far away for that.</summary>
    internal bool IsShortOfUsable { get; private set; }

    /// <summary>Whether it ends on somebody who can be hurt, or on what can be shot to pieces: a gun may be put to that.</summary>
    internal bool IsOnTarget { get; private set; }

    /// <summary>Whether a wall, a car or the like would stop a hand on its way.</summary>
    internal static bool IsWallBetween(Vector3 from, Vector3 to) =>
        Probe.CastLine(from, to, out _, LayersConverter.GetLayerMask(LayerType.WorldCollision, LayerType.Vehicle), triggers: false);

    /// <summary>Whether nothing but the player's own hands is in front of a thing.</summary>
    internal bool Sees(PLMGrabbable thing)
    {
        var eyes = head.LineOfSight.Origin;
        var way = thing.ModelBounds.Center - eyes;
        return !Cast(new Ray(eyes, way.Normalized), out var hit) || hit.Collider.Object.IsInside(thing.Object)
            || Vector3.Distance(eyes, hit.Point) > way.Length();
    }

    /// <summary>A place here where a thing would fit, on something that is not held itself.</summary>
    internal PLMSocket? FindSocketFor(PLMGrabbable thing)
    {
        foreach (var collider in Nearby.Around(Point, LeastLeeway))
        {
            if (collider.Object.Get<PLMSocket>() is { ParentGrabbable: null } socket && socket.CanHover(thing) && socket.IsValid(thing))
                return socket;
        }

        return null;
    }

    /// <summary>Whether there is a hold here for those who have learnt to climb, which the player has not.</summary>
    internal bool IsOnHoldForOthers() => Nearby.Find(
        Point,
        ButtonLeeway,
        static found => found.GetInParents<PLMGrabbable>() is { IsClimbable: true, CanBeGrabbed: false } hold ? hold : null) is not null;

    /// <summary>What a hand could take not far from where the player looks.</summary>
    internal PLMGrabbable? FindNearby()
    {
        if (!isBesideKnown)
            (beside, isBesideKnown) = (FindBeside(), true);
        return beside;
    }

    /// <summary>Whether there is something here that a hand could take if it were closer.</summary>
    internal bool IsShortOfThing() =>
        FindThing(head.LineOfSight, Vector3.Distance(head.LineOfSight.Origin, Point), furthest: FurthestWanted) is not null;

    /// <summary>The other player who holds something not far from where the player looks.</summary>
    internal PlayerController? FindHolderNearby() =>
        Friends.FindHolder(head.LineOfSight, sighted, Vector3.Distance(head.LineOfSight.Origin, Point), SecondGlance);

    /// <summary>Where a blow meets somebody who is looked at, or past whom the player only just looks.</summary>
    internal Vector3? FindStruck()
    {
        var line = head.LineOfSight;
        var free = Vector3.Distance(line.Origin, Point);
        return !IsOnTarget ? Foes.FindBeside(line, MathF.Min(free, FurthestStruck))
            : free < FurthestStruck ? Point
            : null;
    }

    /// <summary>Where somebody to talk to is, or another thing to use from close by, that the player looks at or only just past.</summary>
    internal Vector3? FindOffer(float furthest)
    {
        var line = head.LineOfSight;
        var free = MathF.Min(Vector3.Distance(line.Origin, Point), furthest);
        foreach (var collider in Nearby.Along(line, free, OfferLeeway, triggers: false))
        {
            if (collider.GetInParents<InteractController>() is not null
                || collider.GetInParents<WorldUIWindowDisplayer>() is not null
                || collider.GetInParents<ItemPieceTrigger>() is not null)
            {
                return collider.ClosestPoint(line.At(Vector3.Dot(collider.Bounds.Center - line.Origin, line.Direction)));
            }
        }

        return null;
    }

    /// <summary>Whether a thing is close enough to the middle of the view for a hand to take it that finds nothing there.</summary>
    internal bool IsMeant(PLMGrabbable thing)
    {
        var way = (thing.ModelBounds.Center - head.LineOfSight.Origin).Normalized;
        var aside = MathF.Asin(MathF.Abs(Vector3.Dot(way, PlaySpace.ToWorld(head.Eyes).Rotation * Vector3.Right))) * Scalar.ToDegrees;
        return aside < FurthestAside && AngleTo(thing) < HalfView;
    }

    internal bool IsCloserTo(PLMGrabbable thing, PLMGrabbable other) => AngleTo(thing) < AngleTo(other);

    internal void Update()
    {
        var hasHit = Look(out var line, out var hit);
        sighted = hit;
        (beside, isBesideKnown) = (null, false);
        Holder = Friends.FindHolder(line, hit, Vector3.Distance(line.Origin, Point));
        Thing = Holder is not null ? null : FindThing(line, Vector3.Distance(line.Origin, Point));

        // The rungs on the far side of a board are no further away than some things that lie on it.
        if (Thing is { IsClimbable: true } hold && !Sees(hold))
            Thing = null;
        Button = hasHit ? hit.Collider.GetInParents<PLMPhysicsButton>() ?? FindButton() : null;
        Pad = hasHit ? hit.Collider.GetInParents<PLMButton>() : null;
        nearestFromHip = Scalar.Approach(nearestFromHip, IsOnTarget ? NearestFoe : NearestAim, Focusing * Time.SteadyDelta);
        IsOnBag = hasHit && Thing is null && hit.Collider.GetInParents<ItemPieceTrigger>() is not null
            && Vector3.Distance(line.Origin, Point) < DistanceGrabber.Reach;
        var isUsable = hasHit && (hit.Collider.GetInParents<PointerTarget>() is { IsInteractable: true }
            || hit.Collider.GetInParents<WorldUIWindowDisplayer>() is not null);
        IsOnUsable = isUsable && Vector3.Distance(line.Origin, Point) < DistanceInteractController.Reach;
        IsShortOfUsable = isUsable && !IsOnUsable;
        IsSoft = hasHit && hit.Collider.GetInParents<PLMStabbable>() is not null;
    }

    /// <summary>Goes along with the head, which has just turned. In a slow frame, hands that aimed where it was before would be far off.</summary>
    internal void Follow() => Look(out _, out _);

    /// <summary>Whether a collider belongs to the player, or to what the player holds.</summary>
    internal static bool IsOwn(Collider collider)
    {
        if (PlaySpace.Player is not { } player)
            return false;
        return collider.Object.IsInside(player.Object) || IsHeldBy(player.LeftHand, collider) || IsHeldBy(player.RightHand, collider);
    }

    private bool Look(out Ray line, out CastHit hit)
    {
        line = head.LineOfSight;
        var hasHit = Cast(line, out hit);
        (Point, Normal) = hasHit ? (hit.Point, hit.Normal) : (line.At(Furthest), -line.Direction);
        var distance = Vector3.Distance(line.Origin, Point);
        AimPoint = line.At(MathF.Max(distance, NearestAim));
        HipAimPoint = line.At(MathF.Max(distance, nearestFromHip));
        IsOnTarget = hasHit && Foes.IsTarget(hit.Collider);

        // From beside and below, a shot at somebody's brow would pass over their head as soon as the gun kicks.
        if (IsOnTarget)
        {
            var share = Scalar.Clamp01((WellAway - distance) / (WellAway - PointBlank));
            HipAimPoint = Vector3.Mix(HipAimPoint, MiddleOf(hit.Collider.Bounds, HipAimPoint.Y), share);
        }

        return hasHit;
    }

    /// <summary>On the axis of a body or a limb, as near to a height as that reaches.</summary>
    private static Vector3 MiddleOf(Bounds body, float height)
    {
        var reach = MathF.Max(0, body.HalfSize.Y - MathF.Max(body.HalfSize.X, body.HalfSize.Z));
        return body.Center with { Y = Scalar.Clamp(height, body.Center.Y - reach, body.Center.Y + reach) };
    }

    /// <summary>Whether the thing comes from afar, or the player would walk up to it.</summary>
    private bool IsInReach(PLMGrabbable? thing) =>
        thing is not null && (Fetching.CanComeFromAfar(thing) || Approaching.IsNear(head, Taking.MiddleOf(thing)));

    private float AngleTo(PLMGrabbable thing) =>
        Vector3.Angle(head.LineOfSight.Direction, thing.ModelBounds.Center - head.LineOfSight.Origin);

    private static bool IsHeldBy(PLMHandGrabber? hand, Collider collider) =>
        hand?.GrabbedTarget.OrNull() is { } held && collider.Object.IsInside(held.Object);

    private static bool Cast(Ray line, out CastHit hit)
    {
        // What the player holds is looked past.
        var from = line.Origin;
        var left = Furthest;
        while (Probe.CastRay(from, line.Direction, out hit, left, triggers: false))
        {
            if (!IsOwn(hit.Collider))
                return true;
            from = hit.Point + line.Direction * 0.02f;
            left -= hit.Distance + 0.02f;
        }

        return false;
    }

    /// <summary>The nearest beside the end of the line of sight.</summary>
    private PLMPhysicsButton? FindButton()
    {
        var (best, least) = (default(PLMPhysicsButton), float.PositiveInfinity);
        foreach (var collider in Nearby.Around(Point, ButtonLeeway, triggers: false))
        {
            var distance = Vector3.DistanceSquared(collider.Bounds.Center, Point);
            if (distance < least && collider.GetInParents<PLMPhysicsButton>() is { } button)
                (best, least) = (button, distance);
        }

        return best;
    }

    private PLMGrabbable? FindBeside()
    {
        var line = head.LineOfSight;
        var free = Vector3.Distance(line.Origin, Point);
        if (FindThing(line, free, SecondGlance) is { } thing && Sees(thing))
            return thing;
        return FindThing(line, MathF.Min(free, AtFeet), GlanceAtFeet) is { } near && IsMeant(near) && Sees(near) ? near : null;
    }

    /// <summary>Whoever looks at a part of a thing that nobody holds, such as the magazine in a gun, means the thing.</summary>
    private static PLMGrabbable WholeOf(PLMGrabbable part) =>
        (part.RequiredGrabbable ?? part.Socket?.GetInParents<PLMGrabbable>()) is { IsHandGrabbed: false, CanBeGrabbed: true } whole ? whole : part;

    private PLMGrabbable? FindThing(Ray line, float free, float glance = 1, float furthest = DistanceGrabber.Reach)
    {
        var length = MathF.Min(free + 0.1f, furthest);
        var (best, least) = (default(PLMGrabbable), 1f);
        foreach (var collider in Nearby.Along(line, length, (LeastLeeway + Leeway * length) * glance))
        {
            if (collider.Object.GetInParents<PLMGrabbable>() is not { CanBeGrabbed: true, Enabled: true } thing || IsOwn(collider))
                continue;

            // The middle of a long thing may be far from where the line passes it.
            var (near, along) = (collider.Bounds.Center, 0f);
            for (var pass = 0; pass < 3; pass++)
            {
                along = Scalar.Clamp(Vector3.Dot(near - line.Origin, line.Direction), 0, length);
                near = collider.ClosestPoint(line.At(along));
            }

            var beside = Vector3.Distance(near, line.At(along)) / ((LeastLeeway + Leeway * along) * glance);

            // Of two that the line passes through, the nearer one is meant.
            var doubt = beside + along * 0.01f;
            if (doubt < least)
                (best, least) = (WholeOf(thing), doubt);
        }

        return best;
    }
}
