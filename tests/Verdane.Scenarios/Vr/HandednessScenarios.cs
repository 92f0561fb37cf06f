/*
 * Plays one player alone in VR whose dominant hand is switched from right to left in the middle of
 * the game. What both hands hold must change sides, and the hip holster, the reload, two-handed
 * aiming and the bow must then work mirrored. The steps build on each other: the rifle that is
 * loaded here is the one Kick fires, first with one hand and then with both.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Scenarios;

/// <summary>What the stronger hand does, and how the other one helps it, for those who are left-handed too.</summary>
public class HandednessScenarios
{
    private const int RightHip = 1;

    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task ALeftHandedPlayerHasEverythingOnTheOtherSide() => Scenario.Run(Alone, async game =>
    {
        await game.PlayInPeace();
        await game.LookAt(() => game.Position + new Vector3(8, 1.2f, 0));
        await game.Seconds(0.5f);
        var pistol = game.RightHand.Held!;
        game.Give((GameItems.Knife, 1));
        game.Player.EquipItem(PlayerSaveController.GetFirstItemSaveDataById(GameItems.Knife.Id)!, false);
        await game.Seconds(0.5f);
        var knife = game.LeftHand.Held!;
        UserGameSettings.Settings.isRightHandDominant = false;
        UserGameSettings.Save();
        // Saving the setting is enough to make the held things change sides, so the same pistol
        // object is awaited in the other hand, not a new one.
        await game.Until(() => game.LeftHand.Held == pistol, timeout: 2);
        await game.Seconds(0.5f);
        Assert.Equal(knife, game.RightHand.Held);
        game.Player.Inventory.UnequipItem(false, false);
        game.Screenshot("vr-left-handed");

        // The first use puts the pistol into the holster and the second draws it again, which is
        // why the hand is checked in between.
        await game.LeftHand.UseHolster(RightHip);
        Assert.Null(game.LeftHand.Held);
        await game.LeftHand.UseHolster(RightHip);
        Assert.Equal(pistol, game.LeftHand.Held);

        var rifle = (await game.TakeInHand(GameItems.AssaultRifle)).Require<PLMGunBase>();

        // Ammunition that turns up while the empty gun is in hand can be loaded at once.
        game.Give((GameItems.RifleAmmo, 60));
        await game.Hold(Key.R, until: () => rifle.IsBulletChambered, timeout: 8);
        // For a left-handed player the right hand does the helping, so it has to be done with the
        // reload before the kick of one hand alone is measured.
        await game.Until(() => !game.Headset.Right.IsBusy);
        var alone = await Kick();
        Inputs.Mouse.Right.Write(true);
        await game.Until(() => game.Player.Object.Require<BothHandsWeaponHoldingController>().IsHoldingInOffhand, timeout: 3);
        await game.Seconds(0.5f);
        game.Screenshot("vr-left-handed-aim");
        // With the second hand on the rifle the muzzle may turn at most half as far: if it rose 6
        // degrees before, 3 still pass.
        Assert.InRange(await Kick(), 0, alone / 2);
        Inputs.Mouse.Right.Write(false);
        await ShootArrowAfterArrow(game);

        Inputs.Keyboard.Press(Key.Tab);
        await game.Until(() => HUDManager.Instance.IsWheelOpened, timeout: 2);
        game.Screenshot("vr-left-handed-wheel");

        // Fires for 0.4 seconds and returns the widest angle, in degrees, between the muzzle's
        // direction before the shots and in any later frame. The pause at the end lets the rifle
        // settle, as the next call takes its starting direction from wherever the muzzle then
        // points.
        async Task<float> Kick()
        {
            var (muzzle, most) = (rifle.BulletOrigin!, 0f);
            var start = muzzle.Forward;
            Inputs.Mouse.Left.Write(true);
            for (var end = Time.Now + 0.4f; Time.Now < end; most = MathF.Max(most, Vector3.Angle(start, muzzle.Forward)))
                await game.Frames();
            Inputs.Mouse.Left.Write(false);
            await game.Seconds(0.7f);
            return most;
        }
    });

    /// <summary>A click that comes before the hand is back from the last shot is not lost.</summary>
    private static async Task ShootArrowAfterArrow(PlayedGame game)
    {
        game.Give((GameItems.Arrow, 3));
        var weapon = await game.TakeInHand(GameItems.HuntingBow);
        var (bow, arrows) = (weapon.Require<PLMPhysicsBow>(), weapon.ItemUsageCount);
        for (var shot = 0; shot < 3; shot++)
        {
            // The next press follows as soon as the string is let go, so the short limits hold
            // only if the hand goes straight back to the string and draws it.
            Inputs.Mouse.Left.Write(true);
            await game.Until(() => bow is { NockGrabbable.IsHandGrabbed: true, Tension: > 0.85f }, timeout: 1.3f);
            await game.Seconds(0.3f);
            Inputs.Mouse.Left.Write(false);
            await game.Until(() => !bow.NockGrabbable.IsHandGrabbed, timeout: 0.2f);
        }

        // One arrow must be gone for each click, so a count of 10 at the start has to end at 7.
        await game.Until(() => weapon.ItemUsageCount == arrows - 3, timeout: 1);
    }
}
