using Verdane.Game.Pellam;

namespace Verdane.Scenarios;

/// <summary>What a player does on the island with head, feet and hands.</summary>
public class HandScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    private static Transform Eyes => Camera.Main!.Transform;

    private static Vector3 Ahead => Eyes.Forward.Flat.Normalized;

    [Fact]
    public Task APlayerWalksDucksTakesThingsAndThrowsThem() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Seconds(1);
        Assert.Equal(GameItems.Pistol.Id, game.RightHand.Held?.Get<ItemBehavior>()?.ItemId);
        await WalkAndDuck(game);
        await PassOnAndThrow(game);
        await TakeWhatIsMeant(game);
        await DropIntoView(game);
        await PullUpAPlant(game);
        await StepUpToWhatTheHandCannotSee(game);
        await AddressSomebodyFarAway(game);
        await MoveAChair(game);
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

    private static async Task WalkAndDuck(PlayedGame game)
    {
        var start = Eyes.Position;
        await game.Hold(Key.W, seconds: 2);
        game.Screenshot("vr-walked");
        await game.Frames();
        Assert.Equal(3.7f, Vector3.Distance(start.Flat, Eyes.Position.Flat), 0.5f);

        var height = Eyes.Position.Y;
        await game.Hold(Key.LeftCtrl, until: () => Eyes.Position.Y < height - 0.55f);
        await game.Until(() => Eyes.Position.Y > height - 0.05f);
        await game.Press(Key.C);
        await game.Until(() => Eyes.Position.Y < height - 0.9f, timeout: 1.5f);
        await game.Press(Key.C);
        await game.Until(() => Eyes.Position.Y > height - 0.05f);
    }

    private static async Task PassOnAndThrow(PlayedGame game)
    {
        var can = Place(GameItems.CannedBeans, Eyes.Position + Eyes.Forward.Flat * 0.6f + Vector3.Down * 0.5f);
        await game.Seconds(0.5f);
        await game.LeftHand.Take(can);
        game.Screenshot("vr-taken");
        await game.Seconds(0.5f);
        Assert.False(can.Require<Body>().IsKinematic, "What is held must not come to rest.");

        // From hand to hand, and not just its lid.
        game.Player.Inventory.UnequipItem(true, false);
        await LookAhead(game);
        await game.Seconds(0.5f);
        await game.Press(Key.E);
        await game.Until(() => game.RightHand.Held == can, timeout: 2);
        var barrel = Eyes.Position + Eyes.Forward.Flat * 4 + Vector3.Down * 1.5f;
        await game.RightHand.Throw(barrel);
        await game.Seconds(1);
        Assert.InRange(Vector3.Distance(can.Transform.Position.Flat, barrel.Flat), 0, 2);

        // What lies too far off for a hand to call is not overlooked.
        can.Object.Destroy();
        var distant = Place(GameItems.CannedBeans, Eyes.Position + Ahead * 8 + Vector3.Down * 0.4f);
        await game.LookAt(() => distant.ModelBounds.Center);
        await game.Seconds(0.3f);
        game.Screenshot("vr-distant");
        await game.Press(Key.E);
        await game.Until(() => game.Headset.Right.Refusal == Headset.Refusal.OutOfReach, timeout: 2);
    }

    private static async Task TakeWhatIsMeant(PlayedGame game)
    {
        // Whoever looks just past what lies at their feet means that.
        var feet = game.Position + Ahead * 0.8f;
        var beside = feet + Ahead * 0.7f + Eyes.Right.Flat.Normalized * 0.1f;
        var tin = GameItems.CannedBeans.Prefab!.Instantiate(feet + Vector3.Up * 0.1f, Quaternion.Identity);
        await game.LookAt(() => beside);
        await game.Seconds(0.5f);
        await game.Press(Key.E);
        await game.Until(() => game.RightHand.Held?.Object == tin, timeout: 4);

        // The name hangs over what the key takes, and not over what lies beside it, also for whoever looks a little past it. Nor does the key
        // take what the other hand has.
        var (spot, right) = (game.Position + Ahead * 2.4f, Eyes.Right.Flat.Normalized);
        var cloth = GameItems.Cloth.Prefab!.Instantiate(Island.OnGround(spot), Quaternion.Identity);
        GameItems.Firewood.Prefab!.Instantiate(Island.OnGround(spot + right * 0.8f), Quaternion.Identity);
        GameItems.Firewood.Prefab!.Instantiate(Island.OnGround(spot - right * 0.8f), Quaternion.Identity);
        await game.LookAt(() => cloth.Transform.Position + right * 0.3f);
        await game.Until(() => game.Headset.Left.PointedAt?.Object == cloth, timeout: 2);
        game.Screenshot("vr-named");
        await game.Press(Key.Q);
        await game.Until(() => game.LeftHand.Held?.Object == cloth, timeout: 4);
    }

    /// <summary>What the backpack lets fall lies in view of who looks straight ahead.</summary>
    private static async Task DropIntoView(PlayedGame game)
    {
        await LookAhead(game);
        BackpackController.Instance.AddItem(GameItems.Tomato);
        var tomato = game.Player.Inventory.DropItem(GameItems.Tomato, 1, isInView: true)!;
        await game.Seconds(1);
        Assert.InRange(Vector3.Angle(Eyes.Forward.Flat, tomato.Transform.Position - Eyes.Position), 0, XrSession.Head.FieldOfView / 2);
    }

    /// <summary>The soil goes while the plant is still in the hand.</summary>
    private static async Task PullUpAPlant(PlayedGame game)
    {
        var plant = Place(GameItems.GreenHerb, Eyes.Position + Eyes.Forward.Flat * 0.6f + Vector3.Down * 0.5f);
        var others = Stage.FindAll<DecorationDestroyer>();
        plant.Require<ItemDecoration>().SpawnAllDecorations();
        var soil = Stage.FindAll<DecorationDestroyer>().Except(others).Single();
        await game.Seconds(0.5f);
        await game.LeftHand.Take(plant);
        await game.Until(() => !soil.Object.IsActive, timeout: 6);
        Assert.Equal(plant, game.LeftHand.Held);
    }

    /// <summary>The man on the shore stands between it and the hand, but the eyes look past him.</summary>
    private static async Task StepUpToWhatTheHandCannotSee(PlayedGame game)
    {
        await game.LeftHand.Stash();
        await game.RightHand.Stash();
        var man = Islanders.Stranger.Post.Position;
        var tomato = StorySteps.SupplyOf(GameItems.Tomato).Lying.MinBy(thing => Vector3.Distance(thing.Transform.Position, man))!;
        var place = tomato.Transform.Position;
        var beside = man + Quaternion.FromYaw(90) * (man - place).Flat.Normalized * 0.4f;
        await game.TeleportTo(place + (beside - place).Flat.Normalized * 5.6f, facing: place);
        await game.LookAt(() => place);
        await game.Seconds(1);
        Assert.Null(game.Headset.Right.PointedAt);
        await game.Press(Key.E);
        await game.Until(() => game.RightHand.Held?.Object == tomato.Object, timeout: 6);
    }

    /// <summary>Nobody walks that far of their own accord, so the player is told.</summary>
    private static async Task AddressSomebodyFarAway(PlayedGame game)
    {
        await game.RightHand.Stash();
        var man = Stage.FindAll<NpcInteractionsController>().MinBy(man => Vector3.Distance(man.Transform.Position, game.Position))!.Transform;
        await game.TeleportTo(man.Position + (game.Position - man.Position).Flat.Normalized * 9, facing: man.Position);
        await game.LookAt(() => man.Position + Vector3.Up * 1.3f);
        await game.Press(Key.F);
        await game.Until(() => game.Headset.Right.Refusal == Headset.Refusal.OutOfReach, timeout: 2);
        game.Screenshot("vr-far-away");
    }

    private static Task LookAhead(PlayedGame game)
    {
        var ahead = Eyes.Position + Ahead;
        return game.LookAt(() => ahead);
    }

    /// <summary>It stands still wherever it is, until somebody moves it, and flies to where that player looks.</summary>
    private static async Task MoveAChair(PlayedGame game)
    {
        var chair = Stage.Find<InteriorSynchronizer>()!;
        var start = chair.Transform.Position;
        await game.StandBefore(start);
        await game.RightHand.Take(chair.Require<PLMGrabbable>());
        await LookAhead(game);
        await game.Hold(Key.S, seconds: 1);
        await game.Seconds(0.5f);
        game.Screenshot("vr-chair");
        await game.RightHand.PutDown();
        await game.Hold(Key.S, seconds: 1);
        await game.Until(() => chair.Require<Body>().IsKinematic, timeout: 5);
        Assert.True(Vector3.Distance(chair.Transform.Position, start) > 1);
        Assert.InRange(chair.Transform.Position.Y - Island.OnGround(chair.Transform.Position).Y, -0.1f, 0.5f);
        game.Screenshot("vr-chair-moved");

        await game.RightHand.Take(chair.Require<PLMGrabbable>());
        var (place, way) = (game.Position, Ahead);
        await game.LookAt(() => Island.OnGround(place + way * 6));
        await game.RightHand.Throw(game.Headset.Sight.Point);
        await game.Seconds(1.2f);
        Assert.InRange(Vector3.Dot(chair.Transform.Position - place, way), 4, 9);
        game.Screenshot("vr-chair-thrown");
    }
}
