/*
 * Plays two solo sessions in the headset build, one with a pistol at a shooting bench and one on
 * the rungs of a lookout. Each starts from the setup Alone, enters the yard, acts through the game
 * helper and reads the outcome from objects in the scene.
 */
using Verdane.Game.Pellam;

namespace Verdane.Scenarios;

/// <summary>What a mouse and a keyboard can have two physics hands do.</summary>
public class HeadsetScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task APlayerAimsAndReloadsWithKeysAlone() => Scenario.Run(Alone, async game =>
    {
        await game.EnterYard();
        var gun = Stage.Find<PLMRayCastPistol>()!;
        var bench = gun.Transform.Position;
        await game.StandBefore(bench);
        await game.RightHand.Take(gun.Grabbable);
        await game.Press(Key.R);
        await game.Until(() => gun.IsBulletChambered, timeout: 3);

        var board = Stage.FindAll<BoxCollider>().First(part => part.Object.Name == "Carriage");
        await game.LookAt(() => board.Bounds.Center);
        Inputs.Mouse.Right.Write(true);
        await game.Seconds(0.6f);
        // Fires until the chamber is empty, so the number of rounds need not be known. The ray is
        // cast anew before each shot, so the aim has to be back within 0.1 of the board's centre.
        while (gun.IsBulletChambered)
        {
            Assert.True(Probe.CastRay(gun.BulletOrigin.Position, gun.BulletOrigin.Forward, out var hit, 30, triggers: false));
            Assert.Same(board, hit.Collider);
            Assert.InRange(Vector3.Distance(board.Bounds.Center, hit.Point), 0, 0.1f);
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(0.3f);
        }

        Inputs.Mouse.Right.Write(false);
        var spare = Stage.FindAll<PLMAmmo>().First(ammo => ammo.HasAmmo && gun.AmmoSocket!.IsValid(ammo.Require<PLMGrabbable>()));
        spare.Require<PLMGrabbable>().ForceRelease();
        await game.Frames(5);
        spare.Transform.Position = bench + new Vector3(-0.15f, 0.05f, 0.1f);
        await game.LookAt(() => bench);
        await game.Seconds(0.5f);
        var start = Time.UnscaledNow;
        await game.Hold(Key.R, until: () => gun.IsBulletChambered, timeout: 5);
        // The hold above would wait 5 seconds, so a reload of 4 seconds gets this far and fails
        // here.
        Assert.InRange(Time.UnscaledNow - start, 0, 3.5f);
    });

    [Fact]
    public Task APlayerClimbsTheLookoutHandOverHand() => Scenario.Run(Alone, async game =>
    {
        await game.EnterYard();
        var rungs = await game.StandAtLookout();
        var ground = game.Position.Y;
        await game.RightHand.Take(rungs[2].Require<PLMGrabbable>());
        var top = rungs[^1].Transform.Position;
        await game.LookAt(() => top + Vector3.Back);
        await game.Hold(Key.W, until: () => game.Position.Y > top.Y, timeout: 12);
        await game.Seconds(1);
        game.Screenshot("vr-lookout");
        await game.Frames();
        // Measured a second after the key is let go, so a player who slips back down fails.
        Assert.InRange(game.Position.Y - ground, 2.7f, 3);
    });
}
