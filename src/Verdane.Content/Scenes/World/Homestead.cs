/*
 * Makes each door of the island's houses usable and sets a water barrel at each barrel anchor. A
 * door has one controller, which the use prompt, the network synchronizer, the enemies' doorway
 * and the sound all share, so that they act on the same state. A barrel is scenery with a
 * collider, to which the current front-end may add a way to fill a canteen.
 */
namespace Verdane.Content.Scenes;

/// <summary>Brings the island's doors and water barrels to life.</summary>
internal static class Homestead
{
    public static void Add(SceneDraft scene, BuiltIsland island)
    {
        foreach (var house in island.Houses)
        {
            foreach (var door in house.Doors)
                AddDoor(door);
        }

        foreach (var anchor in Island.Anchors(AnchorKind.WaterBarrel))
            AddWaterBarrel(scene.Child("WaterBarrel").At(anchor.Pose));
    }

    private static void AddDoor(SceneObject hinge)
    {
        // The hinge must already carry its box collider. Its centre places the prompt and the
        // doorway in the middle of the leaf, not at the hinge.
        var leaf = hinge.Require<BoxCollider>();
        var door = new TopDownDoorController { doorGameObject = hinge.Transform, openAngle = 100, timeToOpen = 0.5f };
        hinge.AddUsable(door, "TopDown_Door", Icons.Home, InteractionType.Doors, height: 1.6f, leaf.Center);
        hinge.Add(new NetObject());
        hinge.Add(new TopDownInteriorSynchronizer
        {
            doorController = door, synchronizeInteriorRotation = true, openOppositeToPlayer = true,
        });
        // A child of its own, because the trigger needs a different layer from the door's.
        var doorway = hinge.Child("Doorway").At(leaf.Center).OnLayer(LayerType.GameLogic);
        doorway.Add(new SphereCollider { Radius = 0.8f, IsTrigger = true });
        doorway.Add(new EnemyDoorway { door = door });
        var sound = hinge.Add(new AudioEmiter());
        door.onSwing.Wire(isOpening => sound.Play(isOpening ? PropSounds.DoorOpen : PropSounds.DoorClose));
    }

    private static void AddWaterBarrel(SceneObject root)
    {
        var model = Goods.WaterBarrel;
        root.OnLayer(LayerType.WorldCollision).Tagged(GameTags.WaterBarrel).Add(model);
        // Taken from the model's bounds, so a new model brings its own collider size; only the X
        // width sets the radius, which suits a round barrel.
        root.Add(new CapsuleCollider { Radius = model.Bounds.HalfSize.X, Height = model.Bounds.Size.Y, Center = model.Bounds.Center });
        root.Child("Water").Add(Goods.BarrelWater).CastsShadows = false;
        var splash = root.Child("Splash").Add(new AudioEmiter());
        var sounds = root.Add(new RandomSoundPlayer { audioEmiter = splash, soundsPool = ItemSounds.FillBottle });
        // A front-end may return null here, and then nothing is wired. The cast keeps the
        // fraction: 3 uses left of 5 show as 0.6, where whole-number division would show 0.
        FrontEnd.Current.Fittings.AddFilling(root, sounds, Goods.BarrelWater.Bounds.Max.Y)?.OnFill += canteen =>
            HUDManager.Instance.ProgressIndicatorController.Open(
                new ConsumableIndicatorDataModel((float)canteen.RemainingUses / canteen.GetUseQuantity(), Icons.Water));
    }
}
