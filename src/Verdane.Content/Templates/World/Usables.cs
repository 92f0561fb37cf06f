namespace Verdane.Content.Templates;

/// <summary>Makes things in the world usable.</summary>
public static class Usables
{
    extension(SceneObject root)
    {
        /// <summary>
        /// Adds a target with an outline, a panel that names it, an icon for the interact button, and a volume to be found by.
        /// </summary>
        public T AddUsable<T>(T target, string nameKey, Sprite icon, InteractionType type, float height = 1, Vector3? center = null)
            where T : PointerTarget
        {
            return AddTarget(root, target, root.Add(Label(nameKey, icon, type, height)), height, center ?? Vector3.Up * (height / 2));
        }

        /// <summary>Makes the object usable to open a window, which closes once the player has left its reach.</summary>
        public void AddOpener(
            InteractableWindowType window, string nameKey, Sprite icon, InteractionType type, float height, LocalPlayerTriggerEvents reach)
        {
            var place = AddSurface(root, root.Add(Label(nameKey, icon, type, height)), height, Vector3.Up * (height / 2));
            FrontEnd.Current.Fittings.AddOpener(root.Add(new WorldUIWindowDisplayer { windowType = window }), place, icon, reach);
        }

        /// <summary>Adds a target for something small that lies on the ground, and is labelled as low as loot is.</summary>
        public PointerTarget AddPickUp(string nameKey, Sprite icon)
        {
            var label = root.Add(new CustomItemDisplayableData
            {
                nameLocalizationKey = nameKey,
                icon = icon,
                interactionType = InteractionType.PickUp,
            });
            return AddTarget(root, new PointerTarget(), root.Add(new ItemInfo { itemDisplayable = label }), 1, Vector3.Up / 2);
        }

        /// <summary>Adds a zone to interact in, which names the object and outlines it meanwhile.</summary>
        public InteractController AddPromptingZone(string nameKey, Sprite icon, InteractionType type, float height)
        {
            var zone = root.AddPlayerZone(radius: 2.5f);
            var offer = zone.Object.Add(new InteractController { localTriggerEvents = zone, interactionType = type });
            zone.Object.Add(new InteractionPrompt
            {
                zone = offer,
                highlighter = root.Add(new PointerTargetHighlighter
                {
                    outline = root.Add(new Outline { Enabled = false }),
                    itemInfo = root.Add(Label(nameKey, icon, type, height)),
                }),
            });
            return offer;
        }

        /// <summary>Adds a ball that tells when the local player comes and goes.</summary>
        public LocalPlayerTriggerEvents AddPlayerZone(float radius) => AddZone(root, new SphereCollider { Radius = radius });

        /// <summary>Adds a box that tells when the local player comes and goes.</summary>
        public LocalPlayerTriggerEvents AddPlayerZone(Bounds box) =>
            AddZone(root, new BoxCollider { Center = box.Center, Size = box.Size });
    }

    /// <summary>Acts as the player uses the target, and not once more as they let go of the key.</summary>
    public static void WhenUsed(this PointerTarget target, Action act) => target.OnInteractEvent += isPressed =>
    {
        if (isPressed)
            act();
    };

    private static PointerTargetItemInfo Label(string nameKey, Sprite icon, InteractionType type, float height) =>
        new() { nameKey = nameKey, icon = icon, interactionType = type, offset = height + 0.4f };

    private static LocalPlayerTriggerEvents AddZone(SceneObject root, Collider shape)
    {
        var zone = root.Child("Zone").OnLayer(LayerType.CollideOnlyWithPlayer);
        shape.IsTrigger = true;
        zone.Add(shape);
        return zone.Add(new LocalPlayerTriggerEvents());
    }

    private static T AddTarget<T>(SceneObject root, T target, IItemInfoDisplayable info, float height, Vector3 center)
        where T : PointerTarget
    {
        var place = AddSurface(root, info, height, center);
        target.customTransform ??= place;
        root.Add(target);
        FrontEnd.Current.Fittings.AddToTarget(target, info.GetInfo()?.GetIcon());
        return target;
    }

    /// <returns>The volume in which it is found.</returns>
    private static Transform AddSurface(SceneObject root, IItemInfoDisplayable info, float height, Vector3 center)
    {
        var volume = root.Child("Usable").At(center).OnLayer(LayerType.Interactable);
        volume.Add(new SphereCollider { Radius = Scalar.Clamp(height / 2, 0.35f, 0.6f), IsTrigger = true });
        root.Add(new PointerTargetHighlighter { outline = root.Add(new Outline { Enabled = false }), itemInfo = info });
        return volume.Transform;
    }
}
