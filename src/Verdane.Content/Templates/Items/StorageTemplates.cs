/*
 * Builds two kinds of storage: chests shared over the network, and the player's own stash and
 * safe. Shared and Own both call Openable, which adds the model, collider, label, window opener
 * and lid effect. They differ in what moves the lid: a shared chest hands the effect to its
 * storage, while an own one opens and shuts it with the window. Shared chests also get a
 * controller that removes them after a time.
 */
using Verdane.Protocol;

namespace Verdane.Content.Templates;

/// <summary>The chests that the room shares, and the player's own two storages.</summary>
internal static class StorageTemplates
{
    private const float WindowReach = 3.5f;

    public static readonly Template Chest = Shared("Chest", Chests.Wooden, lifeSeconds: 900);
    public static readonly Template RichChest = Shared("MilitaryCase", Chests.Military, lifeSeconds: 900);
    public static readonly Template AirDrop = Shared("AirDrop", Chests.AirDrop, lifeSeconds: 420);
    public static readonly Template PlayerBag = Shared("PlayerBag", Chests.KitBag, lifeSeconds: 180);

    public static readonly Template Stash = new("Stash", root =>
        Own(root.Tagged(GameTags.PlayerStash), Chests.Stash, InteractionType.Stash, new StashStorageItemsController
        {
            listOfItems = GameItems.Catalogue,
        }));

    public static readonly Template Safe = new("Safe", root =>
        Own(root.Tagged(GameTags.Safe), Chests.Safe, InteractionType.Safe, new PersistentStorageItemsController
        {
            listOfItems = GameItems.Catalogue,
        }));

    /// <summary>
    /// Stash and Safe are left out, as they have no NetObject.
    /// </summary>
    public static IEnumerable<Template> Networked => [Chest, RichChest, AirDrop, PlayerBag];

    private static Template Shared(string name, HingedProp prop, float lifeSeconds) => new(name, root =>
    {
        root.Add(new NetObject { WhenAuthorityLeaves = Succession.Master, Quota = Quotas.Chests });
        var storage = root.Add(new NetworkedStorageItemsController { claim = root.Add(new NetworkClaim()) });
        Openable(root, prop, name, storage, InteractionType.Chest, out _).openableContainer = storage;
        // A child of its own, because Openable has put the root on the interactable layer and this
        // trigger is to meet only the player.
        var neighbourhood = root.Child("Neighbourhood").OnLayer(LayerType.CollideOnlyWithPlayer).AddTrigger(radius: 1);
        // The given life counts for a full chest only; an edited or an empty one gets the same
        // times whatever its kind.
        storage.despawningController = neighbourhood.Object.Add(new NetworkedStorageDespawningController
        {
            storageItemsController = storage,
            playersTrigger = neighbourhood,
            fullDespawningInfo = new DespawningInfo(lifeSeconds, 25),
            editedDespawningInfo = new DespawningInfo(120, 15),
            emptyDespawningInfo = new DespawningInfo(2, 4),
            despawnDelay = 2,
        });
    });

    /// <summary>
    /// T has to be a Component to be added to the root, and an IItemsSetter to be handed to the
    /// opener.
    /// </summary>
    private static void Own<T>(SceneObject root, HingedProp prop, InteractionType kind, T storage) where T : Component, IItemsSetter
    {
        var lid = Openable(root, prop, $"{kind}", root.Add(storage), kind, out var opener);
        // The front-end may return no opener, and then nothing is wired. Otherwise the lid is open
        // for as long as there is an active window.
        opener?.OnActiveWindowChanged += (_, window) => lid.ShowOpen(window is not null);
    }

    private static OpenableContainerEffect Openable(
        SceneObject root, HingedProp prop, string name, IItemsSetter storage, InteractionType kind, out IWindowOpener? opener)
    {
        var model = root.Child("Model");
        var lid = prop.AddTo(model);
        // Taken from the shut prop, so the collider, the label's height and the fall are the same
        // whether the lid is open or not.
        var bounds = prop.Shut.Bounds;

        // The root alone: its sensors reach far, and would make the chest usable from there.
        root.Layer = LayersConverter.GetLayerNr(LayerType.Interactable);
        var solid = root.Add(new BoxCollider { Center = bounds.Center, Size = bounds.Size });
        // Stash and safe share an icon and a window type; the interaction type and the name key
        // tell them apart.
        var isChest = kind == InteractionType.Chest;
        var icon = isChest ? Icons.Chest : Icons.Backpack;

        // The key is made from the name passed in, as in Storage_MilitaryCase, so renaming a
        // shared template changes its key too.
        var label = root.Add(new PointerTargetItemInfo
        {
            icon = icon,
            nameKey = $"Storage_{name}",
            offset = bounds.Max.Y + 0.4f,
            interactionType = kind,
        });
        root.Add(new PointerTargetHighlighter { outline = model.Add(new Outline { Width = 0 }), itemInfo = label });
        opener = FrontEnd.Current.Fittings.AddOpener(
            root.Add(new WorldUIWindowDisplayer { windowType = isChest ? InteractableWindowType.Chest : InteractableWindowType.Stash }),
            root.Child("Top").At(0, bounds.Max.Y, 0).Transform,
            icon,
            root.AddPlayerZone(WindowReach),
            storage);

        // It falls 0.2 further than its height, so the top ends below where the base stood. A
        // chest 0.6 high falls 0.8 at a speed of 0.4, which takes 2 seconds.
        return root.Add(new OpenableContainerEffect
        {
            openableModel = model.Transform,
            animator = model.Add(new MotionPlayer(LidGraph(lid.Name, prop.OpenAngles))),
            collidersToDisable = [solid],
            fallSpeed = bounds.Size.Y / 1.5f,
            fallDistance = bounds.Size.Y + 0.2f,
            source = root.AddSpeaker(),
            openingClip = PropSounds.ChestOpen,
            closingClip = PropSounds.ChestClose,
        });
    }

    /// <summary>
    /// Both clips hold a still pose, so the lid's swing comes wholly from the fades between them.
    /// The lid's name must be that of the part under the model, since the clips turn it by name.
    /// </summary>
    private static MotionGraph LidGraph(string lid, Vector3 openAngles)
    {
        var layer = new MotionLayer("Lid");
        var shut = layer.State("Shut", Held("Shut", Vector3.Zero));
        var open = layer.State("Open", Held("Open", openAngles));
        shut.To(open).When(OpenableContainerEffect.IsOpened).Fade(0.35f);
        open.To(shut).When(!OpenableContainerEffect.IsOpened).Fade(0.25f);
        return new MotionGraph("Lid", layer);

        MotionClip Held(string name, Vector3 angles) => MotionClip.Loop(name, 1, frame => frame.Turn(lid, angles.X, angles.Y, angles.Z));
    }
}
