/*
 * Collect walks an object's tree into a list, which Set sorts into solids and triggers and
 * completes with the solids below the extra roots. IsIgnored answers from a set of Solids and
 * Extra, without Triggers. All of it is a snapshot, so later changes to the tree show only after
 * another Collect and Set.
 */
namespace Verdane.Game.Pellam;

/// <summary>The colliders that belong to a thing, and the further ones that a hand ignores with them.</summary>
public sealed class GrabbableColliders
{
    private readonly HashSet<Collider> ignored = [];

    public Collider[] Solids { get; private set; } = [];

    public Collider[] Triggers { get; private set; } = [];

    public Collider[] Extra { get; private set; } = [];

    public bool AreConcave { get; private set; }

    public static bool IsConcave(Collider collider) => collider is MeshCollider { IsConvex: false };

    /// <summary>Gathers the colliders on and below an object, except what belongs to another thing.</summary>
    public static void Collect(SceneObject node, PLMGrabbable owner, List<Collider> found)
    {
        // A node without a PLMGrabbable counts as the owner's. One with another PLMGrabbable ends
        // the walk there, so everything below it is left out too.
        if ((node.Get<PLMGrabbable>() ?? owner) != owner)
            return;

        node.GetAll(found);
        foreach (var child in node.Children)
            Collect(child, owner, found);
    }

    public void Set(List<Collider> own, List<Transform> extraRoots)
    {
        // SetTriggers changes the very flag that is read here. Calling Set while the solids are
        // switched to triggers would file them under Triggers, where SetTriggers no longer reaches
        // them.
        Solids = [.. own.Where(static collider => !collider.IsTrigger)];
        Triggers = [.. own.Where(static collider => collider.IsTrigger)];
        Extra = [.. SolidsBelow(extraRoots)];
        // Concave triggers count here as well, but the extra colliders do not.
        AreConcave = own.Exists(IsConcave);
        ignored.Clear();
        ignored.UnionWith(Solids);
        ignored.UnionWith(Extra);
    }

    public bool IsIgnored(Collider collider) => ignored.Contains(collider);

    public void SetEnabled(bool enabled)
    {
        foreach (var collider in Solids)
        {
            if (collider.Exists())
                collider.Enabled = enabled;
        }
    }

    /// <summary>
    /// Goes by the stored Solids and not by the current flag, so the same colliders can be switched
    /// back. Those destroyed since Set are passed over.
    /// </summary>
    public void SetTriggers(bool areTriggers)
    {
        foreach (var collider in Solids)
        {
            if (collider.Exists())
                collider.IsTrigger = areTriggers;
        }
    }

    private static IEnumerable<Collider> SolidsBelow(List<Transform> roots) =>
        from root in roots
        where root.Exists()
        from collider in root.Object.GetAllInChildren<Collider>()
        where !collider.IsTrigger
        select collider;
}
