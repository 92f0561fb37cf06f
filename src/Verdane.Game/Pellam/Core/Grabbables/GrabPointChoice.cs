/*
 * FindBelow lists the children of the object that holds a thing's grab points. Nearest takes the
 * valid point whose pose is closest to the hand and then, if the thing considers angles, lets that
 * point's Others compete by rotation. Distance thus picks the place, and the angle only chooses
 * among the points tied to it.
 */
namespace Verdane.Game.Pellam;

/// <summary>Finds the grab points of a thing, and the one among them that suits a hand.</summary>
internal static class GrabPointChoice
{
    private const string Root = "GrabPoints";

    public static List<Transform> FindBelow(SceneObject grabbable)
    {
        var points = new List<Transform>();
        var root = FindRoot(grabbable);
        foreach (var child in root is null ? [] : root.Children)
            points.Add(child.Transform);
        return points;
    }

    public static PLMPosableGrabPoint? Nearest(PLMGrabbable grabbable, PLMHandGrabber hand, GrabpointFilter filter)
    {
        PLMPosableGrabPoint? nearest = null;
        var least = float.MaxValue;
        foreach (var point in grabbable.GrabPointsMeta)
        {
            if (!grabbable.GrabPointValid(hand, point, filter))
                continue;

            var distance = Vector3.DistanceSquared(point.GetPoseWorldPosition(hand.HandSide), hand.CachedWorldPosition);
            // Squared distances order the points just as well as real ones. On a tie the earlier
            // point stays.
            if (distance < least)
                (nearest, least) = (point, distance);
        }

        // If the nearest point is turned 80 degrees from the hand and one of its Others 20, the
        // other wins even from further away. A point outside Others is not weighed by angle,
        // however well it fits.
        return nearest is not null && grabbable.ConsiderGrabPointAngle ? BestTurned(grabbable, nearest, hand, filter) : nearest;
    }

    public static float AngleTo(PLMHandGrabber hand, PLMPosableGrabPoint point) =>
        Quaternion.Angle(point.GetPoseWorldRotation(hand.HandSide), hand.CachedWorldRotation);

    /// <summary>The object with the grab points of a thing. Its own come before those of its parts.</summary>
    private static SceneObject? FindRoot(SceneObject grabbable)
    {
        // Direct children are tried first, by name or component. Only then does the search go
        // deeper, for the component before the name.
        foreach (var child in grabbable.Children)
        {
            if (child.Name == Root || child.Get<PLMGrabPoints>() is not null)
                return child;
        }

        return grabbable.GetInChildren<PLMGrabPoints>(includeInactive: true)?.Object ?? grabbable.Find(Root);
    }

    private static PLMPosableGrabPoint BestTurned(
        PLMGrabbable grabbable, PLMPosableGrabPoint nearest, PLMHandGrabber hand, GrabpointFilter filter)
    {
        // Starting from the nearest point means there is a result even when none of the Others is
        // valid or better turned.
        var (best, least) = (nearest, AngleTo(hand, nearest));
        foreach (var point in nearest.Others)
        {
            if (grabbable.GrabPointValid(hand, point, filter) && AngleTo(hand, point) is var angle && angle < least)
                (best, least) = (point, angle);
        }

        return best;
    }
}
