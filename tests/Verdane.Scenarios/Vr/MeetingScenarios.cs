using Verdane.Game.Pellam;
using Verdane.Scenarios.Player;

namespace Verdane.Scenarios.Vr;

/// <summary>What two players in headsets see of each other.</summary>
public class MeetingScenarios
{
    private static readonly GameSetup Headsets = new() { Build = BuildKind.Vr };

    [Fact]
    public Task AFriendSeesHowThePlayerMovesAndWhatTheyHold() => Scenario.Run(Headsets, Perform, Watch);

    [Fact]
    public Task Probe1() => Scenario.Run(new GameSetup { Build = BuildKind.Vr, HasRelay = false }, async game =>
    {
        await game.PlaySolo();
        await game.Seconds(1);
        await game.TeleportToOpenGround();
        await game.Seconds(1);
        var eyes = Camera.Main!.Transform;
        var ahead = eyes.Position + eyes.Forward.Flat * 9;
        game.Screenshot("own-1");
        await game.Seconds(0.5f);
        await game.LookAt(() => eyes.Position + eyes.Forward.Flat.Normalized * 0.5f + Vector3.Down);
        await game.Seconds(0.5f);
        game.Screenshot("own-2");
        await game.Seconds(0.5f);
        await game.LookAt(() => ahead);
        await game.Hold(Key.W, seconds: 1);
        await game.TakeInHand(GameItems.AssaultRifle);
        await game.Seconds(1);
        game.Screenshot("own-3");
        Inputs.Mouse.Right.Write(true);
        await game.Seconds(2);
        game.Screenshot("own-4");
        await game.Seconds(0.1f);
        Inputs.Mouse.Right.Write(false);
        Inputs.Keyboard.Press(Key.LeftCtrl);
        await game.LookAt(() => eyes.Position + eyes.Forward.Flat.Normalized * 0.9f + Vector3.Down);
        await game.Seconds(1);
        game.Screenshot("own-5");
        await game.Seconds(0.5f);
        Inputs.Keyboard.Release(Key.LeftCtrl);
        await game.TakeInHand(GameItems.SpikedBat);
        await game.Seconds(1);
        game.Screenshot("own-6");
        await game.Seconds(0.5f);
    });

    private static async Task Perform(PlayedGame game)
    {
        await game.MeetInRoom();
        EnemySteps.KeepOnly(null);
        await game.TeleportToOpenGround();
        await game.Meet("placed");
        await game.Meet("watching");
        var ahead = game.Position + Vector3.Right * 8 + Vector3.Up * 1.4f;
        await game.LookAt(() => ahead);
        await game.Seconds(0.5f);
        await game.Meet("stands");

        game.Tell("walks");
        await game.Hold(Key.W, seconds: 1.6f);
        await game.Meet("walked");

        Inputs.Keyboard.Press(Key.LeftCtrl);
        await game.Seconds(0.8f);
        await game.Meet("ducks");
        Inputs.Keyboard.Release(Key.LeftCtrl);
        await game.Seconds(0.8f);

        Inputs.Mouse.Right.Write(true);
        await game.Seconds(1);
        game.Screenshot("friends-own-aims");
        await game.Meet("aims");
        Inputs.Mouse.Right.Write(false);

        await game.TakeInHand(GameItems.AssaultRifle);
        await game.Seconds(1);
        await game.Meet("rifle");
        Inputs.Mouse.Right.Write(true);
        await game.Seconds(1);
        game.Screenshot("friends-own-rifle");
        await game.Meet("rifle up");
        Inputs.Mouse.Right.Write(false);
    }

    private static async Task Watch(PlayedGame game)
    {
        await game.MeetInRoom();
        EnemySteps.KeepOnly(null);
        var friend = game.Other;
        await game.Meet("placed");
        await game.Seconds(1);
        game.Player.Inventory.UnequipItem(true, false);
        await game.TeleportTo(friend.MovementTransformRoot.Position + new Vector3(1.4f, 0, 2.2f), friend.MovementTransformRoot.Position);
        await game.Seconds(1);
        await game.LookAt(() => friend.MovementTransformRoot.Position + Vector3.Up * 1.1f);
        await game.Meet("watching");

        await See("stands");
        await game.Hear("walks");
        await game.Seconds(0.6f);
        game.Screenshot("friends-walks-1");
        await game.Seconds(0.25f);
        game.Screenshot("friends-walks-2");
        await See("walked");
        await See("ducks");
        await See("aims");
        await See("rifle");
        await See("rifle up");

        async Task See(string pose)
        {
            await game.Hear($"{pose}-0");
            await game.Seconds(0.4f);
            game.Screenshot($"friends-{pose}");
            await game.Frames(2);
            await game.Meet(pose);
        }
    }
}
