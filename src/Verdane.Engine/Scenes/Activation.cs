namespace Verdane.Engine.Scenes;

/// <summary>Carries a change of activity through a hierarchy: every flag is set first, then the hooks run.</summary>
internal static class Activation
{
    public static void Refresh(params ReadOnlySpan<SceneObject> roots)
    {
        using var changed = ListLease<Component>.Take();
        foreach (var root in roots)
            root.UpdateActivity(changed.List);
        if (changed.List.Count == 0)
            return;

        SortByRunOrder(changed.List);
        foreach (var component in changed.List)
            component.Refresh();
    }

    /// <summary>A stable sort, and a cheap one: nearly all components share order 0, and few orders are in use.</summary>
    public static void SortByRunOrder(List<Component> components)
    {
        using var orders = ListLease<int>.Take();
        foreach (var component in components)
        {
            if (!orders.List.Contains(component.Kind.Order))
                orders.List.Add(component.Kind.Order);
        }

        if (orders.List.Count < 2)
            return;

        using var unsorted = ListLease<Component>.Take();
        unsorted.List.AddRange(components);
        components.Clear();
        orders.List.Sort();
        foreach (var order in orders.List)
        {
            foreach (var component in unsorted.List)
            {
                if (component.Kind.Order == order)
                    components.Add(component);
            }
        }
    }
}
