/*
 * Keeps a group of free and used copies for each template name. Take frees the oldest used copy
 * when the limit is reached, then reuses or makes one, and HandOut marks it used and activates it.
 * DestroyPoolElement resets a copy and queues it as free; it is called directly, or through the
 * static OnDisabled event a frame after a copy goes inactive.
 */
namespace Verdane.Game.Foundation;

/// <summary>One pool for any number of templates. A copy comes back when it is returned, or a frame after it is switched off.</summary>
public sealed class PrefabPoolController : SceneSingleton<PrefabPoolController>
{
    private const string PoolGroupParentNameSuffix = "_Pool";

    /// <summary>
    /// Filled by template name but also read by copy name, so a copy must keep its template's name;
    /// templates with equal names share a group.
    /// </summary>
    private readonly Dictionary<string, PrefabPoolElementsGroup> prefabPool = [];

    public SceneObject InstantiateFromPool(Template template) => HandOut(Take(template));

    public SceneObject InstantiateFromPool(Template template, Vector3 position, Quaternion rotation, SceneObject? parent = null)
    {
        var element = Take(template);
        // Placed before HandOut activates it, so that enable hooks already see this pose.
        element.Transform.Pose = new Pose(position, rotation);
        var copy = HandOut(element);
        if (parent is not null)
            copy.SetParent(parent);
        return copy;
    }

    public void DestroyPoolElement(SceneObject copy)
    {
        if (!copy.Exists())
            return;
        var element = copy.Require<PrefabPoolElementController>();
        var group = prefabPool[copy.Name];
        // Set before the copy is switched off, or the disable event would schedule a second
        // return.
        element.IsFree = true;
        group.UsedPoolElements.Remove(element);
        copy.SetActive(false);
        copy.SetParent(group.Parent);
        element.ResetElement();
        // A repeated return resets the copy again but does not queue it twice.
        if (!group.FreePoolElements.Contains(element))
            group.FreePoolElements.Enqueue(element);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PrefabPoolElementController.OnDisabled += OnElementDisabled;
    }

    protected override void OnDestroy()
    {
        PrefabPoolElementController.OnDisabled -= OnElementDisabled;
        base.OnDestroy();
    }

    private SceneObject HandOut(PrefabPoolElementController element)
    {
        element.IsFree = false;
        prefabPool[element.Object.Name].UsedPoolElements.Add(element);
        element.Object.SetActive(true);
        return element.Object;
    }

    private PrefabPoolElementController Take(Template template)
    {
        if (!prefabPool.TryGetValue(template.Name, out var group))
            group = prefabPool[template.Name] = new PrefabPoolElementsGroup(Object.Child(template.Name + PoolGroupParentNameSuffix));
        // With mostAtOnce at 3 and three in use, the one taken first joins the free queue, and the
        // new caller gets it if no other copy is waiting.
        if (group.UsedPoolElements is [var oldest, ..] used && used.Count >= oldest.mostAtOnce)
        {
            used.RemoveAt(0);
            DestroyPoolElement(oldest.Object);
        }

        if (group.FreePoolElements.TryDequeue(out var free))
            return free;

        // Made asleep, so that an effect does not play once at the pool before it is placed.
        var element = template.Instantiate(group.Parent, static copy => copy.SetActive(false)).Require<PrefabPoolElementController>();
        // Gathered first, because ResetElement walks this list.
        element.GatherResetables();
        element.ResetElement();
        return element;
    }

    private void OnElementDisabled(PrefabPoolElementController element)
    {
        if (!element.IsFree && Object.IsActiveInHierarchy)
            StartRoutine(ReturnNextFrame(element));
    }

    private IEnumerator<Wait> ReturnNextFrame(PrefabPoolElementController element)
    {
        // A copy switched on again within this frame stays in use.
        yield return Wait.Frame;

        // It may have gone along with what it was put on, or been returned by hand meanwhile and given to someone else.
        if (!element.Exists())
            prefabPool[element.Object.Name].UsedPoolElements.Remove(element);
        else if (!element.Object.IsActiveInHierarchy)
            DestroyPoolElement(element.Object);
    }
}
