using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Has food and a skewer go together by touch.</summary>
internal static class Skewers
{
    public static void Add(ItemBehavior skewer, Transform tip)
    {
        var point = tip.Object.Child("Point").OnLayer(LayerType.PlayerSensor);
        skewer.Object.Add(new Skewer
        {
            attachPoint = tip.Object.Child("Skewered").Transform,

            // Its far end, which is solid, touches the food first.
            attachableTrigger = point.AddTrigger(radius: 0.09f),
            triggerEvents = point.Add(new TriggerEvents()),
            itemBehavior = skewer,
            plmGrabbable = skewer.Require<PLMGrabbable>(),
        });
    }

    /// <summary>Called for each item that can be baked.</summary>
    public static void AddTo(CollectableBehavior food, AttachableItem attachable) => food.Object.Add(new AttachableItemProperties
    {
        collectableBehavior = food, attachableItem = attachable, grabbableProperties = food.Require<PLMItemGrabbableProperties>(),
    });
}
