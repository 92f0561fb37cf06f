/*
 * Searches a scene object's components and the tree around it by walking Components, Parent and
 * Children directly, with nothing cached. Get and GetAll look at one object; the wider type
 * searches repeat them per object, going down depth first with a parent before its children.
 * Unless inactive objects are included, those wider searches test each object's own IsActive on
 * the way, but not that of the starting object.
 */
using System.Diagnostics.CodeAnalysis;

namespace Verdane.Engine.Scenes;

/// <summary>Finds components by type or interface, in hierarchy order. The object asked counts even when it is inactive.</summary>
public static class SceneObjectLookup
{
    extension(SceneObject self)
    {
        public T? Get<T>() where T : class
        {
            foreach (var component in self.Components)
            {
                if (component is T match)
                    return match;
            }

            return null;
        }

        public bool TryGet<T>([NotNullWhen(true)] out T? component) where T : class => (component = self.Get<T>()) is not null;

        public T Require<T>() where T : class => self.Get<T>() ?? throw new InvalidOperationException($"{self} has no {typeof(T).Name}.");

        // A component of a derived type counts as present, so asking for a base type may return
        // that instead of adding one.
        public T GetOrAdd<T>() where T : Component, new() => self.Get<T>() ?? self.Add<T>();

        public T? GetInParents<T>(bool includeInactive = false) where T : class
        {
            for (var node = self; node is not null; node = node.Parent)
            {
                // An inactive ancestor is skipped, yet the walk goes on to those above it.
                if ((includeInactive || node == self || node.IsActive) && node.Get<T>() is { } match)
                    return match;
            }

            return null;
        }

        public T? GetInChildren<T>(bool includeInactive = false) where T : class
        {
            if (self.Get<T>() is { } own)
                return own;
            foreach (var child in self.Children)
            {
                // Unlike the walk upwards, an inactive child closes off its whole branch, active
                // objects below it included.
                if ((includeInactive || child.IsActive) && child.GetInChildren<T>(includeInactive) is { } match)
                    return match;
            }

            return null;
        }

        public List<T> GetAll<T>() where T : class => self.GetAll(new List<T>());

        /// <summary>Appends to the caller's list and returns it.</summary>
        public List<T> GetAll<T>(List<T> results) where T : class
        {
            foreach (var component in self.Components)
            {
                if (component is T match)
                    results.Add(match);
            }

            return results;
        }

        public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class =>
            self.GetAllInChildren(new List<T>(), includeInactive);

        /// <summary>Appends to the caller's list and returns it.</summary>
        public List<T> GetAllInChildren<T>(List<T> results, bool includeInactive = false) where T : class
        {
            // One list is passed down the recursion, so the tree alone fixes the order;
            // TemplateCopies relies on that to find a counterpart by index.
            self.GetAll(results);
            foreach (var child in self.Children)
            {
                if (includeInactive || child.IsActive)
                    child.GetAllInChildren(results, includeInactive);
            }

            return results;
        }

        /// <summary>The first object of that name below this one, active or not.</summary>
        public SceneObject? Find(string name)
        {
            foreach (var child in self.Children)
            {
                // Depth first: with a child A that holds a Lid, followed by a second child Lid,
                // the one under A is returned. The object asked is not tested itself.
                if ((child.Name == name ? child : child.Find(name)) is { } match)
                    return match;
            }

            return null;
        }

        /// <summary>This object and everything below it.</summary>
        public List<SceneObject> Hierarchy()
        {
            var all = new List<SceneObject>();
            Collect(self, all);
            return all;
        }
    }

    private static void Collect(SceneObject node, List<SceneObject> all)
    {
        all.Add(node);
        foreach (var child in node.Children)
            Collect(child, all);
    }
}
