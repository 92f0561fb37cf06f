/*
 * Take reuses an idle icon when there is one and otherwise builds one in the container. Return
 * keeps an icon only while fewer than AmountToPool lie idle, so the limit bounds the idle icons
 * and not those in use.
 */
namespace Verdane.Game.World;

/// <summary>Keeps idle icons in place on the map image, transparent.</summary>
internal sealed class MapIconPool(TagToIcon kind, int sortingIndex, SceneObject container)
{
    private readonly Stack<PoolCanvasGroupObject> idle = new();

    /// <summary>Icons with a lower index are drawn on top.</summary>
    public int SortingIndex => sortingIndex;

    public float Radius => kind.Radius;

    public SceneObject Take()
    {
        var icon = idle.TryPop(out var kept) ? kept : kind.Icon.Instantiate(container).Require<PoolCanvasGroupObject>();
        Show(icon, true);
        return icon.Object;
    }

    public void Return(SceneObject icon)
    {
        if (idle.Count >= kind.AmountToPool)
        {
            icon.Destroy();
            return;
        }

        idle.Push(icon.Require<PoolCanvasGroupObject>());
        Show(idle.Peek(), false);
    }

    private static void Show(PoolCanvasGroupObject icon, bool isShown)
    {
        icon.ShowUI(isShown);
        // Without this an idle, transparent icon would still catch the pointer.
        icon.Require<UiGroup>().BlocksPointer = isShown;
    }
}
