namespace Verdane.Engine.Physics;

/// <summary>The settings that all physics shares. They start afresh with each host.</summary>
public static class PhysicsWorld
{
    public static Vector3 Gravity
    {
        get => PhysicsSystem.Current.Solver.World.Gravity;
        set
        {
            if (Finite.Accepts(value, "gravity", null))
                PhysicsSystem.Current.Solver.World.Gravity = value;
        }
    }

    /// <summary>Whether two layers meet in contacts, triggers and character moves. All do at first. Queries have their own masks.</summary>
    public static void SetLayersCollide(int a, int b, bool collide)
    {
        PhysicsSystem.Current.Rules.SetLayersCollide(a, b, collide);
        PhysicsSystem.Current.Colliders.ReconsiderAll();
    }

    public static LayerMask LayersCollidingWith(int layer) => new(PhysicsSystem.Current.Rules.MaskOf(layer));

    /// <summary>Lets two colliders pass through each other unnoticed. It lasts until it is undone, also through deactivation.</summary>
    public static void IgnorePair(Collider a, Collider b, bool ignore = true)
    {
        if (a == b || a.Entry.Ignores(b.Entry) == ignore)
            return;
        a.Entry.SetIgnores(b.Entry, ignore);
        b.Entry.SetIgnores(a.Entry, ignore);
    }
}
