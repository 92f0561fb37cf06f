namespace Verdane.Game.Pellam;

/// <summary>Finds a grip on a thing that has none: the palm goes to its nearest point, and the fingers close until they touch.</summary>
internal sealed class FeltGrip(PLMHandGrabber hand)
{
    private const float ProbeReach = 0.3f;
    private const float StepBack = 0.1f;
    private const int MostStepsBack = 5;
    private const float SamePoint = 1e-5f;

    private readonly List<(SceneObject Object, int Layer)> movedAside = [];
    private SceneObject? point;

    private Transform Model => hand.HandModel!;

    private Transform Palm => hand.PhysicsPoser!.Palm!;

    /// <summary>Gives the thing a grab point for this one grab. Null when the hand cannot feel, or the thing wants no such grip.</summary>
    public Transform? Find(PLMGrabbable grabbable)
    {
        var feels = grabbable.GrabType == PLMGrabType.PhysicPoser
            || (grabbable.GrabType == PLMGrabType.HandPoser && grabbable.PhysicsPoserFallback);
        var layer = Layers.IndexOf(nameof(PLMLayers.DynamicPose));
        if (!feels || layer < 0 || grabbable.Colliders.Length == 0 || hand.PhysicsPoser is not { Palm: not null, CanPose: true } poser)
            return null;

        var rest = Model.Pose;
        point = grabbable.Object.Child($"{hand.Object.Name} GrabPoint").Inactive();
        try
        {
            SetAside(grabbable, layer);
            PlacePalm(grabbable, point.Transform);
            poser.OpenFingers();
            poser.SimulateClose(LayerMask.Of(layer));
            Keep(point, poser.Hand!);
        }
        finally
        {
            foreach (var (target, own) in movedAside)
                target.Layer = own;
            movedAside.Clear();
            Model.Pose = rest;
        }

        point.SetActive(true);
        return point.Transform;
    }

    public void Forget()
    {
        point.OrNull()?.Destroy();
        point = null;
    }

    /// <summary>The point of a thing that is nearest to the palm; <paramref name="inside"/> when the palm is in it.</summary>
    public Vector3 FindClosestPoint(PLMGrabbable grabbable, out bool inside)
    {
        inside = false;
        var (palm, nearest, least) = (Palm.Position, Palm.Position, float.MaxValue);
        foreach (var collider in grabbable.Colliders)
        {
            if (!collider.Exists() || !collider.IsLive || collider.IsTrigger || !TryReach(grabbable, collider, out var candidate))
                continue;

            var distance = Vector3.Distance(palm, candidate);
            if (distance < SamePoint)
            {
                inside = true;
                return candidate;
            }

            if (distance < least)
                (nearest, least) = (candidate, distance);
        }

        return nearest;
    }

    private bool TryReach(PLMGrabbable grabbable, Collider collider, out Vector3 point)
    {
        if (!grabbable.HasConcaveColliders || collider is not MeshCollider { IsConvex: false })
        {
            point = collider.ClosestPoint(Palm.Position);
            return true;
        }

        var isHit = collider.CastRay(new Ray(Palm.Position, Palm.Forward), out var hit, ProbeReach);
        point = hit.Point;
        return isHit;
    }

    /// <summary>On a layer of its own, the thing is all that the fingers feel.</summary>
    private void SetAside(PLMGrabbable grabbable, int layer)
    {
        foreach (var collider in grabbable.Colliders)
        {
            if (!collider.Exists())
                continue;
            movedAside.Add((collider.Object, collider.Object.Layer));
            collider.Object.Layer = layer;
        }
    }

    private void PlacePalm(PLMGrabbable grabbable, Transform target)
    {
        target.Position = hand.FindClosestPoint(grabbable, out var inside);
        for (var step = 0; inside && step < MostStepsBack; step++)
        {
            Model.Position -= Palm.Forward * StepBack;
            target.Position = hand.FindClosestPoint(grabbable, out inside);
        }

        if (hand.DynamicGrabPalmAdjust)
            Model.Rotation = Quaternion.Between(Palm.Forward, target.Position - Palm.Position) * Model.Rotation;
        Model.Position += target.Position - Palm.Position;
    }

    /// <summary>Keeps the fingers as they are now, in a grab point for this hand alone.</summary>
    private void Keep(SceneObject target, PLMPosableHand fingers)
    {
        var data = fingers.CreateHandPose();
        var pose = target.Transform.Pose.Inverted * Model.Pose;
        (data.Position, data.Rotation) = (pose.Position, pose.Rotation);
        target.Add(new PLMHandPoser
        {
            PrimaryPose = new PLMHandPoseBlend
            {
                Pose = new PLMHandPose { LeftHand = fingers.IsLeft ? data : null, RightHand = fingers.IsLeft ? null : data },
            },
        });
        target.Add(new PLMPosableGrabPoint { LeftHand = fingers.IsLeft, RightHand = !fingers.IsLeft });
    }
}
