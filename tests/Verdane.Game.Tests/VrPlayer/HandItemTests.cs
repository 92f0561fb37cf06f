/*
 * Tests held items made from the game's real prefabs: food that leaves a skewer, and the cap of a
 * canteen that is holstered. The prefabs are created for the VR front end, which is static state,
 * so the constructor selects it and Dispose puts the PC one back for the tests that follow.
 */
using Verdane.Game.Pellam;
using Verdane.Game.Tests.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.Tests.VrPlayer;

public class HandItemTests : EngineTest
{
    public HandItemTests() => FrontEnd.Current = FrontEnd.Of(BuildKind.Vr);

    public override void Dispose()
    {
        // The scene is torn down first, while the front end is still the one that its objects were
        // made under.
        base.Dispose();
        FrontEnd.Current = FrontEnd.Of(BuildKind.Pc);
    }

    [Fact]
    public void FoodThatComesOffASkewerIsForWhoeverHoldsItNext()
    {
        var player = new SceneObject("Player").Inactive();
        player.Add(new NetObject());
        var skewer = GameItems.Skewer.Prefab.Instantiate().Require<Skewer>();
        // The skewer has an owner and is held, so there is somebody whom the food could wrongly
        // keep as its consumer.
        skewer.itemBehavior.OwnersPlayerController = player.Add(new PlayerController { inventory = new InventoryController() });
        BenchHand.Make(PLMHandSide.Right).TryGrab(skewer.plmGrabbable);

        // The steak appears right at the attach point, and the wait lasts until the skewer has
        // taken it on.
        var food = GameItems.RawSteak.Prefab.Instantiate(skewer.AttachPoint.Position, Quaternion.Identity).Require<EdibleItem>();
        food.Require<PLMGrabbable>().CanBeGrabbed = false;
        RunUntil(() => skewer.AttachedItem?.Object == food.Object);
        skewer.Object.SetActive(false);
        Assert.Null(food.Consumer);
    }

    [Fact]
    public void ACapThatHasComeOffStaysSolidWhileItsCanteenHangsOnTheBelt()
    {
        var canteen = GameItems.Canteen.Prefab.Instantiate();
        var cap = canteen.GetInChildren<ObjectDetacher>()!;
        cap.DetachObject();
        // The constructor does the work, so its result is dropped. Holstering treats the canteen,
        // but must leave alone the colliders of the cap detached before it.
        _ = new HolsteredItem(canteen.Require<ItemBehavior>(), canteen.Require<PLMGrabbable>(), HandType.Both);
        Assert.All(cap.objectColliders, static collider => Assert.False(collider.IsTrigger));
    }
}
