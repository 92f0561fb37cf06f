namespace Verdane.Engine.Scenes;

/// <summary>For a component that caches something about its place in the hierarchy. Only live components are told.</summary>
public interface IHierarchyListener
{
    /// <summary>This object or one above it got another parent.</summary>
    void AncestryChanged() { }

    /// <summary>A direct child was added, removed, reordered, activated or deactivated.</summary>
    void ChildrenChanged() { }

    void LayerChanged() { }
}
