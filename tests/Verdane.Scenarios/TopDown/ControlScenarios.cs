namespace Verdane.Scenarios;

public class ControlScenarios
{
    [Fact]
    public Task KeysAndGamepadWalkSprintAndStrafe() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.TeleportToOpenGround();
        var movement = game.Player.Require<TopDownPlayerMovement>();

        var start = game.Position;
        await game.Hold(Key.D, seconds: 1);
        Assert.InRange(game.Position.X - start.X, 3, 4.5f);
        var released = game.Position;
        await game.Seconds(0.5f);
        Assert.InRange(Vector3.Distance(game.Position, released), 0, 0.6f);

        await game.Hold([Key.A, Key.LeftShift], until: () => movement.MoveMagnitude > 0.59f);
        await game.Until(() => game.Player.PlayerStaminaController.Value < 1);
        await game.WalkTo(start);

        await game.DrawPistol();
        await game.PointAt(Display.Size * new Vector2(0.95f, 0.5f));
        Inputs.Mouse.Right.Write(true);
        await game.Until(() => Camera.Main!.Transform.Position.X > game.Position.X + 2);
        game.Player.RotateTo(Quaternion.Identity);
        await game.Hold(Key.D, until: () => movement.MovementAngle > 80);
        game.Screenshot("strafing");
    });

    [Fact]
    public async Task ThePhoneIsPlayedByTouchAndKeepsItsLayout()
    {
        using var scenario = new Scenario(new GameSetup { Build = BuildKind.Phone, Width = 1600, Height = 720 });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            await game.TeleportToOpenGround();
            await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
            var thumb = await game.FingerDown(new(200, 150));
            await game.SlideFinger(thumb, new(90, 0));
            await game.Until(() => game.Player.Require<TopDownSprintController>().Sprinting);
            await game.FingerUp(thumb);

            var pistol = await game.DrawPistol();
            var rounds = pistol.BulletsInMag;
            thumb = await game.FingerDown(await game.Reach("OnFoot/Use"));
            await game.Until(() => pistol.BulletsInMag < rounds);
            await game.FingerUp(thumb);

            var door = Stage.Find<TopDownDoorController>()!;
            await game.TeleportBeside(door.SightPoint.Position with { Y = door.Transform.Position.Y });
            await game.TapControl("OnFoot/Interact");
            await game.Until(() => !door.IsClosed);
            await game.CheckScreen("phone");

            var fireButton = await game.Reach("OnFoot/Use");
            await game.TapControl("ArrangeControls");
            thumb = await game.FingerDown(fireButton);
            await game.SlideFinger(thumb, new(-400, 200));
            await game.FingerUp(thumb);
            game.Screenshot("phone-arranging");
            await game.TapControl("TopDown_SaveLayout");
        });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            Assert.True((await game.Reach("OnFoot/Use")).X < 1200);
        });
    }
}
