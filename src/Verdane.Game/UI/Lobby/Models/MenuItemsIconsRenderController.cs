/*
 * Queues pairs of item and texture, which one routine draws in order. For each it shows the item's
 * model under the studio lights, has the camera draw into the texture and waits for the end of the
 * frame. Models stay hidden in itemsObj by item id, so a later request only reactivates one and
 * renews its skin.
 */
namespace Verdane.Game.UI;

/// <summary>Draws items into textures, one a frame, from models that it makes once.</summary>
public sealed class MenuItemsIconsRenderController : Component
{
    private const int TextureSize = 512;

    [Wired] internal ItemsCollection weaponsList;
    [Wired] internal Camera renderCamera;
    [Wired] internal SceneObject iconLightsContainer;
    internal SceneObject? lightsToDisable;

    private readonly Dictionary<int, SceneObject> itemsObj = [];
    private readonly Queue<(int ItemId, CameraTexture Target)> iconRenderQueue = [];
    private SceneObject? shownItem;
    private Routine? rendering;

    public static CameraTexture NewTexture() => new(TextureSize, TextureSize);

    /// <summary>Returns the texture, a new one if none is given, at once. The picture arrives in its turn.</summary>
    public CameraTexture RenderOfItemIcon(int itemId, CameraTexture? targetTexture = null)
    {
        targetTexture ??= NewTexture();
        iconRenderQueue.Enqueue((itemId, targetTexture));
        // A running routine picks up new requests in its loop; a second one would swap the shown
        // model under the first.
        if (rendering is not { IsRunning: true })
            rendering = StartRoutine(RenderQueue());
        return targetTexture;
    }

    protected override void OnCreate() => renderCamera.Enabled = false;

    private IEnumerator<Wait> RenderQueue()
    {
        SetStudioLights(true);
        yield return Wait.EndOfFrame;
        while (iconRenderQueue.TryDequeue(out var request))
        {
            ShowItem(request.ItemId);
            renderCamera.DrawInto(request.Target);
            yield return Wait.EndOfFrame;
        }

        // An id that the list does not hold makes ShowItem stop after hiding the last model.
        ShowItem(-1);
        SetStudioLights(false);
    }

    private void SetStudioLights(bool areOn)
    {
        iconLightsContainer.SetActive(areOn);
        lightsToDisable?.SetActive(!areOn);
    }

    private void ShowItem(int itemId)
    {
        shownItem?.SetActive(false);
        if (!weaponsList.GetItem(itemId, out var item))
            return;

        // A miss sets shownItem to null, so the new model goes into both the field and the cache.
        if (!itemsObj.TryGetValue(itemId, out shownItem))
            itemsObj[itemId] = shownItem = MakeModel(item);
        shownItem.SetActive(true);
        shownItem.Get<WeaponSkinsEquipper>()?.EquipSkinFromSaveOrDefault();
    }

    /// <summary>The camera frames one metre, and every model is brought to that size before the item's own framing applies.</summary>
    private SceneObject MakeModel(Item item)
    {
        var model = item.Prefab.Instantiate(Object, prepare: copy =>
        {
            copy.Get<ItemBehavior>()?.Enabled = false;
            ShowcaseModel.Prepare(copy, Object);
        });
        var framing = item.IconRenderData;
        model.Transform.LocalEuler = framing.renderIconRotateOffset;
        // Measured after the turn, since rotation changes width and height. With a size of 2 by
        // 0.5 and a factor of 1, the scale is multiplied by 0.5.
        var size = ShowcaseModel.BoundsOf(model).Size;
        model.Transform.LocalScale *= framing.renderIconScaleFactor / MathF.Max(size.X, size.Y);
        // Bounds are taken again because scaling may have moved the centre, which is brought onto
        // this object before the offset is added.
        model.Transform.Position += Transform.Position - ShowcaseModel.BoundsOf(model).Center + framing.modelToZeroPositionOffset;
        return model;
    }
}
