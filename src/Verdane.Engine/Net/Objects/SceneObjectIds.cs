using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>Gives a scene's networked objects ids from their paths, which peers agree on even if their builds add other objects.</summary>
internal static class SceneObjectIds
{
    /// <summary>Must run before the scene wakes, while no hook has renamed, moved or destroyed anything.</summary>
    public static List<NetObject> Assign(Scene scene)
    {
        var found = new List<NetObject>();
        var taken = new HashSet<uint>();
        foreach (var root in scene.Roots)
            root.GetAllInChildren(found, includeInactive: true);

        foreach (var netObject in found)
        {
            // Objects that share a path are told apart by the order they were built in. The layout keeps two builds of the game from
            // misreading an object that they compose differently.
            var hash = NameHash.Mix(PathHash(netObject.Object, scene), netObject.LayoutHash);
            while (!taken.Add(ObjectIds.InScene(hash)))
                hash++;

            netObject.SceneId = ObjectIds.InScene(hash);
        }

        return found;
    }

    private static uint PathHash(SceneObject? node, Scene scene) =>
        node is null ? NameHash.Of(scene.Name) : NameHash.Of(node.Name, PathHash(node.Parent, scene));
}
