using Verdane.Game.Pellam;

namespace Verdane.Scenarios;

/// <summary>What a player does on the island with head, feet and hands.</summary>
public class HandScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task APlayerWalksDucksTakesThingsAndThrowsThem() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Seconds(1);
        Assert.Equal(GameItems.Pistol.Id, game.RightHand.Held?.Get<ItemBehavior>()?.ItemId);
        var eyes = Camera.Main!.Transform;
        var start = eyes.Position;
        await game.Hold(Key.W, seconds: 2);
        game.Screenshot("vr-walked");
        await game.Frames();
        Assert.Equal(3.7f, Vector3.Distance(start.Flat, eyes.Position.Flat), 0.5f);

        var height = eyes.Position.Y;
        await game.Hold(Key.LeftCtrl, until: () => eyes.Position.Y < height - 0.55f);
        await game.Until(() => eyes.Position.Y > height - 0.05f);
        await game.Press(Key.C);
        await game.Until(() => eyes.Position.Y < height - 0.9f, timeout: 1.5f);
        await game.Press(Key.C);
        await game.Until(() => eyes.Position.Y > height - 0.05f);

        var can = Place(GameItems.CannedBeans, eyes.Position + eyes.Forward.Flat * 0.6f + Vector3.Down * 0.5f);
        await game.Seconds(0.5f);
        await game.LeftHand.Take(can);
        game.Screenshot("vr-taken");
        await game.Seconds(0.5f);
        Assert.False(can.Require<Body>().IsKinematic, "What is held must not come to rest.");

        // From hand to hand, and not just its lid.
        game.Player.Inventory.UnequipItem(true, false);
        var ahead = eyes.Position + eyes.Forward.Flat.Normalized;
        await game.LookAt(() => ahead);
        await game.Seconds(0.5f);
        await game.Press(Key.E);
        await game.Until(() => game.RightHand.Held == can, timeout: 2);
        var barrel = eyes.Position + eyes.Forward.Flat * 4 + Vector3.Down * 1.5f;
        await game.RightHand.Throw(barrel);
        await game.Seconds(1);
        Assert.InRange(Vector3.Distance(can.Transform.Position.Flat, barrel.Flat), 0, 2);

        // Whoever looks just past what lies at their feet means that.
        var feet = game.Position + eyes.Forward.Flat.Normalized * 0.8f;
        var beside = feet + eyes.Forward.Flat.Normalized * 0.7f + eyes.Right.Flat.Normalized * 0.1f;
        var tin = GameItems.CannedBeans.Prefab!.Instantiate(feet + Vector3.Up * 0.1f, Quaternion.Identity);
        await game.LookAt(() => beside);
        await game.Seconds(0.5f);
        await game.Press(Key.E);
        await game.Until(() => game.RightHand.Held?.Object == tin, timeout: 4);

        // The name hangs over what the key takes, and not over what lies beside it, also for whoever looks a little past it. Nor does the key
        // take what the other hand has.
        var (spot, right) = (game.Position + eyes.Forward.Flat.Normalized * 2.4f, eyes.Right.Flat.Normalized);
        var cloth = GameItems.Cloth.Prefab!.Instantiate(Island.OnGround(spot), Quaternion.Identity);
        GameItems.Firewood.Prefab!.Instantiate(Island.OnGround(spot + right * 0.8f), Quaternion.Identity);
        GameItems.Firewood.Prefab!.Instantiate(Island.OnGround(spot - right * 0.8f), Quaternion.Identity);
        await game.LookAt(() => cloth.Transform.Position + right * 0.3f);
        await game.Until(() => game.Headset.Left.PointedAt?.Object == cloth, timeout: 2);
        game.Screenshot("vr-named");
        await game.Press(Key.Q);
        await game.Until(() => game.LeftHand.Held?.Object == cloth, timeout: 4);
        await game.LookAt(() => ahead);

        // What the backpack lets fall lies in view of who looks straight ahead.
        BackpackController.Instance.AddItem(GameItems.Tomato);
        var tomato = game.Player.Inventory.DropItem(GameItems.Tomato, 1, isInView: true)!;
        await game.Seconds(1);
        Assert.InRange(Vector3.Angle(eyes.Forward.Flat, tomato.Transform.Position - eyes.Position), 0, XrSession.Head.FieldOfView / 2);

        // The soil goes while the plant is still in the hand.
        var plant = Place(GameItems.GreenHerb, eyes.Position + eyes.Forward.Flat * 0.6f + Vector3.Down * 0.5f);
        var others = Stage.FindAll<DecorationDestroyer>();
        plant.Require<ItemDecoration>().SpawnAllDecorations();
        var soil = Stage.FindAll<DecorationDestroyer>().Except(others).Single();
        await game.Seconds(0.5f);
        await game.LeftHand.Take(plant);
        await game.Until(() => !soil.Object.IsActive, timeout: 6);
        Assert.Equal(plant, game.LeftHand.Held);
    });

    /// <summary>Puts an item on a post that stands before the player.</summary>
    internal static PLMGrabbable Place(Item item, Vector3 position)
    {
        new SceneObject("Post").At(position + Vector3.Down * 0.5f).Add(new BoxCollider { Size = new Vector3(0.4f, 1, 0.4f) });
        var thing = item.Prefab!.Instantiate(position + Vector3.Up * 0.02f, Quaternion.Identity);

        // It has lain there for a while when a hand comes for it.
        thing.Require<ItemAfterDropStateChanger>().timeToTurnKinematic = 0.3f;
        return thing.Require<PLMGrabbable>();
    }
}
