using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Has the dominant hand use what it points at: chests, doors, signposts, machines.</summary>
internal static class PointingHands
{
    private const float Width = 1.2f;

    /// <summary>Where a window closes behind its player. What is offered is never as far away, or it would shut as it opens.</summary>
    private const float Leaving = 3.4f;
    private const float Surroundings = 2;

    public static void Add(PlayerDraft player)
    {
        var hands = player.Find<HandsController>();
        var own = player.Find<VRPlayerController>().localGameObjectsToSetup;
        own.Add(Add(player, hands.leftHandController, isRight: false));
        own.Add(Add(player, hands.rightHandController, isRight: true));

        var surroundings = player.Walker.Child("Surroundings").Inactive().At(0, 0.8f, 0).OnLayer(LayerType.PlayerSensor);
        surroundings.AddTrigger(Surroundings);
        surroundings.Add(new InteractablesDetector());
        own.Add(surroundings);
    }

    /// <summary>Has a thing that is used where it stands answer to a pointing hand.</summary>
    public static void AddTo(PointerTarget target)
    {
        var place = target.SightPoint.Object;
        MakeFound(place);
        place.Add(new PointedTarget { target = target });
    }

    /// <summary>Has a thing open its window over itself for the hand that points at it.</summary>
    public static OpenUIWindowInteractable AddOpener(WorldUIWindowDisplayer window, SceneObject place, IItemsSetter? storage)
    {
        MakeFound(place);
        var info = window.Require<PointerTargetItemInfo>();
        window.Require<PointerTargetHighlighter>().isTextDisabled = true;
        window.viewTransform = window.Object.Child("View").At(0, info.offset + 0.2f, 0).Transform;
        var opener = place.Add(new OpenUIWindowInteractable { uiWindowDisplayer = window, interactionType = info.interactionType });
        if (storage is not null)
            opener.interactableLocker = place.Add(new StorageItemsProxy { openUIWindowInteractable = opener, itemsSetter = storage });
        return opener;
    }

    private static void MakeFound(SceneObject place)
    {
        if (place.Get<Collider>() is null)
            place.OnLayer(LayerType.Interactable).AddTrigger(radius: 0.35f);
    }

    private static SceneObject Add(PlayerDraft player, Transform controller, bool isRight)
    {
        var root = controller.Object.Child("Pointing").Inactive().OnLayer(LayerType.PlayerSensor);
        var reach = Vector3.Forward * DistanceInteractController.Reach;
        root.Add(new BoxCollider { Center = reach / 2, Size = reach + new Vector3(Width, Width, 0), IsTrigger = true });
        root.Add(new DistanceInteractController
        {
            isRightHand = isRight,
            playerHealth = player.Find<PlayerHealth>(),
            playerInteracter = player.Find<PlayerInteracter>(),
            maxDistanceAllowed = Leaving,
            maxHeightAllowed = 2.4f,
            viewBlockerLayers = LayersConverter.GetLayerMask(LayerType.WorldCollision),
            solidLayers = LayersConverter.GetLayerMask(LayerType.Default, LayerType.WorldCollision, LayerType.Interactable, LayerType.Vehicle),
        });
        return root;
    }
}
