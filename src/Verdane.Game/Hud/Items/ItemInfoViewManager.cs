/*
 * Keeps one panel for each shown Transform in itemsInfo, taken from a pool chosen by interaction
 * type. ShowItemInfo takes a panel on the first call for a Transform and refills that same panel
 * on later calls. RemoveItemInfo drops the entry and hands the panel back to the pool stored with
 * it, so until it is called the panel stays out and IsShowing stays true.
 */
namespace Verdane.Game.Hud;

/// <summary>Floats a pooled info panel over each thing that the player points at.</summary>
public sealed class ItemInfoViewManager : SceneSingleton<ItemInfoViewManager>
{
    internal List<InteractionPrefab> interactionPrefabs = [];
    internal int itemsInfoPoolAmount = 10;
    internal float defaultOffset = 0.2f;

    /// <summary>Less where things are shown in their true size.</summary>
    internal float offsetScale = 1;

    private readonly Dictionary<Transform, ItemInfoPanel> itemsInfo = [];

    /// <summary>
    /// Built on first use, so later changes to interactionPrefabs or itemsInfoPoolAmount have no
    /// effect. Two entries with the same Interaction would make ToDictionary throw.
    /// </summary>
    private Dictionary<InteractionType, PoolWrapper> Pools => field ??= interactionPrefabs.ToDictionary(
        entry => entry.Interaction,
        entry => new PoolWrapper(entry.Template, itemsInfoPoolAmount, itemsInfoPoolAmount, Object));

    public bool IsShowing => itemsInfo.Count > 0;

    public void ShowItemInfo(Transform itemTransform, IInGameItemDisplayable item, bool canInteract)
    {
        if (!itemsInfo.TryGetValue(itemTransform, out var info))
            info = itemsInfo[itemTransform] = TakePanel(item.InteractionType);
        info.GripInfo.SetData(item, canInteract);
        info.Place.hoveredOverObject = itemTransform;
        // An item without an offset of its own, at a scale of 0.5, gets 0.2 * 0.5 = 0.1 upwards.
        info.Place.interactionUIPosition = Vector3.Up * (item.GetOffset() ?? defaultOffset) * offsetScale;
        info.Place.EnableInteractionUI();
        info.Panel.SetActive(true);
    }

    public void RemoveItemInfo(Transform itemTransform, IInGameItemDisplayable? item)
    {
        // The entry goes even when its panel no longer exists, as there is then nothing to hide or
        // return.
        if (!itemsInfo.Remove(itemTransform, out var info) || !info.Panel.Exists())
            return;
        info.Place.DisableInteractionUI();
        info.Panel.SetActive(false);
        info.Pool.ReturnToPool(info.Panel);
    }

    private ItemInfoPanel TakePanel(InteractionType type)
    {
        if (!Pools.TryGetValue(type, out var pool))
        {
            Log.Error($"There is no info prefab pool for {type} interaction type, using {InteractionType.PickUp}", Object);
            // The fallback needs a PickUp entry in interactionPrefabs, since the indexer throws
            // without one.
            pool = Pools[InteractionType.PickUp];
        }

        var panel = pool.GetFromPool();
        return new ItemInfoPanel(
            panel,
            pool,
            panel.Require<InteractionUIPositionSetter>(),
            panel.GetInChildren<ItemGripInfo>(includeInactive: true)!);
    }

    public sealed record InteractionPrefab(InteractionType Interaction, Template Template);

    private readonly record struct ItemInfoPanel(
        SceneObject Panel, PoolWrapper Pool, InteractionUIPositionSetter Place, ItemGripInfo GripInfo);
}
