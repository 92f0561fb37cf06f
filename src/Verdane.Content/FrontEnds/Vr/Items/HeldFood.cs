/*
 * Equips food and drink to be eaten, opened and refilled by hand. Add leaves FoodNotEdible with a
 * trigger action alone; other items get their closure, a marker to taste them by and, if they can
 * be filled, two tagged markers and a gauge. AddMouth puts an ItemConsumer on the player's head,
 * and AddFilling gives a barrel its water.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Eating, drinking and filling up by hand.</summary>
internal static class HeldFood
{
    private const float MarkerRadius = 0.02f;
    private const float WaterDepth = 0.3f;

    public static void Add(EdibleItem food)
    {
        var root = food.Object;
        if (food.ItemBehavior.ItemData.Type == ItemType.FoodNotEdible)
        {
            // Nobody puts a first-aid box into their mouth. The hand that holds it pulls the trigger.
            root.Require<PLMGrabbable>().Activated.Wire(() =>
            {
                // Stands for lifting the item to the mouth, so it precedes the consuming.
                food.SetToMouth(true);
                food.StartConsuming();
            });
            return;
        }

        // Has to run before the box is read: it shrinks the box to the opened container, and the
        // markers would otherwise sit at the height of the closed top.
        AddClosure(food);
        var solid = root.Require<BoxCollider>();
        var top = solid.Center + Vector3.Up * (solid.Size.Y / 2);
        // Something taller than wide is tasted at its top, anything else at its middle.
        food.eatingTrigger = Marker("Taste", solid.Size.Y > solid.Size.X ? top : solid.Center);
        if (!food.CanBeFilled)
            return;

        Marker("Spout", top).Object.Tagged(GameTags.RefilledTop);
        Marker("Foot", solid.Center).Object.Tagged(GameTags.RefilledBottom);
        HandedItems.AddGauge(food);

        SphereCollider Marker(string name, Vector3 place) => root.Child(name).At(place).OnLayer(LayerType.Item)
            .Add(new SphereCollider { Radius = MarkerRadius, IsTrigger = true });
    }

    private static void AddClosure(EdibleItem food)
    {
        var shown = food.itemModel.Require<MeshVisual>();
        // Looked up by the closed mesh, so this must precede the swap below. Items without a
        // closure keep their mesh and box.
        if (Closure.Of(Model.Of(shown.Mesh!)) is not { } closure)
            return;

        // The box sits on the unscaled root, while the model's bounds are unscaled too, hence the
        // factor. Only X is read, which takes the scale to be even.
        var scale = food.itemModel.Transform.LocalScale.X;
        Preparations.Add(food.ItemBehavior, closure.Top, closure.Place, scale, closure.Opening);
        shown.Mesh = closure.Open.Mesh;

        // The top has colliders of its own.
        var solid = food.Require<BoxCollider>();
        (solid.Center, solid.Size) = (closure.Open.Bounds.Center * scale, closure.Open.Bounds.Size * scale);
    }

    /// <summary>The mouth, below the eyes.</summary>
    public static void AddMouth(PlayerDraft player)
    {
        var mouth = player.Find<PLMCamera>().Object.Child("Mouth").At(0, -0.08f, 0.03f);
        mouth.Layer = VrLayers.Hand;
        mouth.Add(new SphereCollider { Radius = 0.07f, IsTrigger = true });
        mouth.Add(new ItemConsumer { inventoryController = player.Find<InventoryController>() });
    }

    public static IEdibleFiller AddFilling(SceneObject barrel, RandomSoundPlayer sounds, float waterHeight)
    {
        // A canteen has to get under the water, which the barrel is solid up to.
        var cask = barrel.Require<CapsuleCollider>();
        // With water at 0.9 the cask is solid from 0 to 0.6, and the trigger below fills 0.6 to
        // 0.9. The water has to stand higher than WaterDepth, or no solid height is left.
        cask.Height = waterHeight - WaterDepth;
        cask.Center = Vector3.Up * (cask.Height / 2);
        var surface = barrel.Child("Surface").At(0, waterHeight, 0);
        var water = barrel.Child("Depth").At(0, waterHeight - WaterDepth / 2, 0).OnLayer(LayerType.GameLogic);
        water.Add(new BoxCollider { Size = new(0.6f, WaterDepth, 0.6f), IsTrigger = true });
        return water.Add(new WaterBarrelController
        {
            fillAudioEmiter = sounds.audioEmiter,
            fillSoundsPlayer = sounds,
            refillParticles = WorldEffects.WaterSplash(surface.Child("Splash"), 0.25f).StartingByItself(false),
            surfaceTopCenter = surface.Transform,
        });
    }
}
