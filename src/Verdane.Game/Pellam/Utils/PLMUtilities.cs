namespace Verdane.Game.Pellam;

public static class PLMUtilities
{
    public static Vector3 GetVector(this PLMAxis axis) => axis switch
    {
        PLMAxis.X => Vector3.Right,
        PLMAxis.Y => Vector3.Up,
        PLMAxis.Z => Vector3.Forward,
        PLMAxis.NegX => Vector3.Left,
        PLMAxis.NegY => Vector3.Down,
        _ => Vector3.Back,
    };

    /// <summary>The signed X, Y or Z of a vector, whichever way the axis points.</summary>
    public static float CoordinateOf(this PLMAxis axis, Vector3 vector) => Vector3.Dot(Vector3.Abs(axis.GetVector()), vector);

    /// <summary>On the stretch between the two ends, which are part of it.</summary>
    public static Vector3 FindNearestPointOnLine(Vector3 origin, Vector3 end, Vector3 point)
    {
        var direction = (end - origin).Normalized;
        return origin + direction * Scalar.Clamp(Vector3.Dot(point - origin, direction), 0, Vector3.Distance(origin, end));
    }

    /// <summary>Always the same vector for the same direction. It is not of unit length.</summary>
    public static Vector3 OrthogonalVector(Vector3 vector)
    {
        var unit = vector.Normalized;
        var longest = new Vector3(-unit.Z, 0, unit.X);
        foreach (var other in (ReadOnlySpan<Vector3>)[new(0, unit.Z, -unit.Y), new(-unit.Y, unit.X, 0)])
        {
            if (other.LengthSquared() > longest.LengthSquared())
                longest = other;
        }

        return longest;
    }

    /// <summary>Radians a second, for a turn that took one physics step.</summary>
    public static Vector3 AngularVelocity(Quaternion current, Quaternion previous)
    {
        var (axis, degrees) = current.Difference(previous).AxisAngle;
        return axis * (Scalar.AngleBetween(0, degrees) * Scalar.ToRadians / Time.PhysicsStep);
    }

    public static float Remap(float num, float lowVal, float highVal, float min, float max) =>
        (num - lowVal) * (max - min) / (highVal - lowVal) + min;

    public static List<Collider> GetColliders(this Body body, bool includeTriggers = false) => GetColliders(body, body.Object, includeTriggers);

    /// <summary>The colliders on and below an object that are not another body's. Triggers count only on the object itself.</summary>
    public static List<Collider> GetColliders(this Body body, SceneObject target, bool includeTriggers = false)
    {
        var colliders = new List<Collider>();
        Collect(target);
        return colliders;

        void Collect(SceneObject owner)
        {
            foreach (var component in owner.Components)
            {
                if (component is Collider collider && (!collider.IsTrigger || (includeTriggers && owner == target)))
                    colliders.Add(collider);
            }

            foreach (var child in owner.Children)
            {
                if ((child.Get<Body>() ?? body) == body)
                    Collect(child);
            }
        }
    }

    public static Bounds GetColliderBounds(this SceneObject target) => GetColliderBounds(target.GetAllInChildren<Collider>());

    public static Bounds GetColliderBounds(IReadOnlyList<Collider> colliders)
    {
        if (colliders.Count == 0)
            return default;

        var bounds = colliders[0].Bounds;
        for (var index = 1; index < colliders.Count; index++)
            bounds = bounds.Including(colliders[index].Bounds);
        return bounds;
    }

    /// <summary>Around the object's origin and all that is drawn of it.</summary>
    public static Bounds GetRendererBounds(this SceneObject target)
    {
        var bounds = new Bounds(target.Transform.Position, target.Transform.Position);
        using var visuals = ListLease<Visual>.Take();
        foreach (var visual in target.GetAllInChildren(visuals.List))
        {
            if (visual.Enabled)
                bounds = bounds.Including(visual.Bounds);
        }

        return bounds;
    }

    /// <summary>Does nothing if the game has no layer of that name.</summary>
    public static void SetLayerRecursive(this SceneObject target, PLMLayers layer, SceneObject? except = null)
    {
        if (Layers.IndexOf(layer.ToString()) is >= 0 and var index)
            SetLayerRecursive(target, index, except);
    }

    public static void SetLayerRecursive(this SceneObject target, int layer, SceneObject? except = null)
    {
        if (target != except)
            target.Layer = layer;
        foreach (var child in target.Children)
            SetLayerRecursive(child, layer, except);
    }
}
