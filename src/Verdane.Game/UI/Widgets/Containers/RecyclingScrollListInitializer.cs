namespace Verdane.Game.UI;

/// <summary>Gives each list that has no source yet the nearest one on or above it.</summary>
public sealed class RecyclingScrollListInitializer : Component
{
    protected override void OnStart()
    {
        foreach (var list in Stage.FindAll<RecyclingList>(includeInactive: true))
        {
            if (list.Source is null && list.GetInParents<IListSource>(includeInactive: true) is { } source)
                list.Reload(source);
        }
    }
}
