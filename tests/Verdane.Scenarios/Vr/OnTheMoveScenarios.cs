/*
 * Runs the work that hands do (loading, firing, eating, throwing, drawing a bow) while the player
 * keeps moving. The scenario pairs each act with each gait: TakeNew puts a fresh item in the hand,
 * WhileMoving hooks the gait's step to FrameEnded, and the act waits for its result under a
 * timeout. Feet are released and both hands idle before the next pair starts. Fast turning, a shot
 * between two shells and slow frames follow, the last by way of GameProcess.FrameLength, which
 * stays changed from one step to the next.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;
using Verdane.Headset;

namespace Verdane.Scenarios;

/// <summary>Nobody stands still in a fight, so whatever hands do has to work all the same.</summary>
public class OnTheMoveScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    /// <summary>Each goes on for as long as it is asked for in every frame. The first two start this far to the east.</summary>
    private static readonly (string Name, float Start, Action<PlayedGame> Step)[] Gaits =
    [
        ("backing away", 11, _ => Inputs.Keyboard.Press(Key.S)),
        ("running in a circle", 0, game =>
        {
            Inputs.Keyboard.Press(Key.LeftShift);
            Inputs.Keyboard.Press(Key.W);
            // Scaling by the frame's length keeps the rate at 60 a second, however long a frame
            // lasts.
            game.Headset.Head.Turn(new Vector2(60 * Time.UnscaledDelta, 0));
        }),
        ("looking about", 0, game => game.Headset.Head.Turn(new Vector2((IsEvenTurn ? 120 : -120) * Time.UnscaledDelta, 0))),
        ("ducking", 0, _ => Inputs.Keyboard[Key.LeftCtrl].Write(IsEvenTurn)),
    ];

    /// <summary>
    /// The keys that the gaits hold down. A gait with another key needs it listed here, or it stays
    /// pressed into the next one.
    /// </summary>
    private static readonly Key[] Feet = [Key.S, Key.W, Key.LeftShift, Key.LeftCtrl];

    /// <summary>
    /// Splits the clock into periods of 1.4, true in the first half and false in the second: at 3.0
    /// the remainder is 0.2, so true; at 2.2 it is 0.8, so false. At a rate of 120 the head thus
    /// swings 84 one way and 84 back.
    /// </summary>
    private static bool IsEvenTurn => Time.UnscaledNow % 1.4f < 0.7f;

    [Fact]
    public Task HandsDoTheirWorkWhileThePlayerWalksRunsTurnsAndDucks() => Scenario.Run(Alone, async game =>
    {
        await game.PlayInPeace();
        // Gaits carry the player off, so each pair is sent back to a place measured from here.
        var center = game.Position;
        (Item Item, Func<ItemBehavior, Task> Act)[] acts =
        [
            (GameItems.PumpShotgun, item => LoadAndFire(game, item)),
            (GameItems.HuntingRifle, item => LoadAndFire(game, item)),
            (GameItems.Carbine, item => LoadAndFire(game, item)),
            (GameItems.CannedBeans, item => Eat(game, item)),
            (GameItems.Snowball, _ => Throw(game)),
            (GameItems.HuntingBow, item => ShootFromQuiver(game, item)),
        ];
        foreach (var (item, act) in acts)
        {
            foreach (var gait in Gaits)
            {
                await game.TeleportTo(center + Vector3.Right * gait.Start, facing: center + Vector3.Right * 100);
                await game.LookAt(() => game.Position + new Vector3(20, 1.4f, 0));
                // Null lets go of the point just looked at, leaving the head to the gait.
                game.Headset.Head.LookAt(null);
                var held = await TakeNew(game, item);
                await WhileMoving(game, gait.Step, () => act(held), $"{item}, {gait.Name}");
                // The steps press keys but do not let go of them at the end; without this, backing
                // away would go on into the circle.
                Array.ForEach(Feet, Inputs.Keyboard.Release);
                await game.Until(() => !game.Headset.Left.IsBusy && !game.Headset.Right.IsBusy, timeout: 5);
            }
        }

        // As fast as somebody turns who hears steps behind them.
        var bow = await TakeNew(game, GameItems.HuntingBow);
        await WhileMoving(game, static game => game.Headset.Head.Turn(new Vector2(450 * Time.UnscaledDelta, 0)), () => ShootFromQuiver(game, bow));
        await ShootBetweenTwoShells(game);

        // A frame that lasts as long as a whole throw must neither carry the hand past it nor slow it down.
        await game.TeleportTo(center, facing: center + Vector3.Right * 100);
        await TakeNew(game, GameItems.Snowball);
        // Slowed down once the snowball is in the hand, so that it is the throw that meets the
        // long frames.
        GameProcess.FrameLength = 0.2f;
        await Throw(game);
        GameProcess.FrameLength = 0.1f;
        await PumpInSlowFrames(game);
    });

    /// <summary>Has the player move in every frame until the hands are done.</summary>
    private static async Task WhileMoving(PlayedGame game, Action<PlayedGame> step, Func<Task> act, string description = "turning")
    {
        // Kept in a variable because the same delegate has to be given to the removal below.
        Action<FrameCost> moveOn = _ => step(game);
        game.FrameEnded += moveOn;
        try
        {
            await act();
        }
        catch (TimeoutException late)
        {
            // The wait that ran out knows nothing of the gait, so the item and the gait are put
            // before its message.
            throw new TimeoutException($"{description}: {late.Message}");
        }

        game.FrameEnded -= moveOn;
    }

    private static async Task PumpInSlowFrames(PlayedGame game)
    {
        // Between two slow frames a gun that is swung about can leave its pump half open.
        var shotgun = (await TakeNew(game, GameItems.PumpShotgun)).Require<PLMGunBase>();
        // Each of the four shots below waits for another round to be chambered, so the gun is
        // stocked before the frames get slow.
        await game.Hold(Key.R, until: () => shotgun is { IsBulletChambered: true, Ammo.CurrentCount: > 3 }, timeout: 15);
        await game.Until(() => !game.Headset.Left.IsBusy, timeout: 5);
        GameProcess.FrameLength = 0.125f;
        Inputs.Mouse.Right.Write(true);
        await game.Seconds(1);
        // At 0.125 a frame, a rate of 200 swings the gun by 25 between one frame and the next.
        await WhileMoving(game, static game => game.Headset.Head.Turn(new Vector2((IsEvenTurn ? 200 : -200) * Time.UnscaledDelta, 0)), async () =>
        {
            for (var shot = 0; shot < 4; shot++)
            {
                await game.Press(Inputs.Mouse.Left);
                // The chamber has to be seen empty first, or the next wait would pass at once on
                // the round that was there before the shot.
                await game.Until(() => !shotgun.IsBulletChambered, timeout: 2);
                await game.Until(() => shotgun.IsBulletChambered, timeout: 4);
            }
        });

        // A loaded one stays shut, and a hand that pulls at it all the same is soon free again.
        Inputs.Mouse.Right.Write(false);
        await game.Until(() => !game.Headset.Left.IsBusy, timeout: 2);
        game.Headset.Left.Do(Pulling.Rack(game.Headset.Left, shotgun.CockingHandle!));
        await game.Until(() => !game.Headset.Left.IsBusy, timeout: 5);
    }

    /// <summary>A gun out of the box is empty.</summary>
    private static async Task<ItemBehavior> TakeNew(PlayedGame game, Item item)
    {
        game.Player.Inventory.UnequipItem(true, false);
        // ToArray takes a snapshot, as items are removed while the loop runs.
        foreach (var old in PlayerSaveController.GetAllItemsWithId(item.Id).ToArray())
            BackpackController.Instance.RemoveItem(old);
        // Ammo belongs to an item if both have the same AdditionalType; where none is found,
        // nothing is added.
        var ammo = GameItems.Catalogue.GetItemsByType(ItemType.Ammo).Find(ammo => ammo.AdditionalType == item.AdditionalType);
        if (ammo is not null)
            BackpackController.Instance.AddItem(ammo, 60, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
        return await game.TakeInHand(item);
    }

    private static async Task LoadAndFire(PlayedGame game, ItemBehavior item)
    {
        var gun = item.Require<PLMGunBase>();
        await game.Hold(Key.R, until: () => gun.IsBulletChambered, timeout: 4);
        for (var shot = 0; shot < 2; shot++)
        {
            // Counted anew before each shot, since the shot is recognised by the count falling.
            var owned = item.ItemUsageCount;
            await game.Press(Inputs.Mouse.Left);
            await game.Until(() => item.ItemUsageCount < owned, timeout: 2);
            await game.Until(() => gun.IsBulletChambered, timeout: 3);
            await game.Seconds(0.3f);
        }
    }

    private static async Task ShootFromQuiver(PlayedGame game, ItemBehavior item)
    {
        ReloadByHand();
        var (bow, arrows) = (item.Require<PLMPhysicsBow>(), game.Owned(GameItems.Arrow));
        // Hold lets the button go once the tension passes 0.7, and it is the release that looses
        // the arrow; the shot shows as one arrow fewer owned.
        await game.Hold(Inputs.Mouse.Left, true, () => bow.Tension > 0.7f, timeout: 3);
        await game.Until(() => game.Owned(GameItems.Arrow) < arrows, timeout: 1);
    }

    private static void ReloadByHand()
    {
        UserGameSettings.Settings.weaponReloadType = WeaponReloadMode.Realistic;
        UserGameSettings.Save();
    }

    /// <summary>The shell that is on its way to the gun must not keep the hand from the pump.</summary>
    private static async Task ShootBetweenTwoShells(PlayedGame game)
    {
        ReloadByHand();
        var gun = (await TakeNew(game, GameItems.PumpShotgun)).Require<PLMGunBase>();
        // Stops at the moment when the gun could fire, yet the left hand already holds the next
        // shell.
        await game.Hold(Key.R, until: () =>
            gun.IsBulletChambered && gun.Ammo is { HasAmmo: true } && game.LeftHand.Held?.Get<PLMMagazineController>() is not null);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => !gun.IsBulletChambered, timeout: 2);
        await game.Until(() => gun.IsBulletChambered, timeout: 3);
    }

    private static async Task Eat(PlayedGame game, ItemBehavior food)
    {
        await game.Press(Inputs.Mouse.Left);
        // Food counts as eaten when its object is gone or when none of it is owned any more,
        // whichever is seen first.
        await game.Until(() => !food.Exists() || game.Owned(food.ItemData) == 0, timeout: 4);
    }

    private static async Task Throw(PlayedGame game)
    {
        // Seven ahead along the level part of the gaze, then put on the ground, so looking up or
        // down does not change the distance.
        var target = Island.OnGround(game.Position + game.Headset.Head.LineOfSight.Direction.Flat.Normalized * 7);
        var snowball = game.RightHand.Held!;
        game.Headset.Right.Throw(target);
        await game.Until(() => game.RightHand.Held is null, timeout: 2);
        var last = Vector3.Zero;
        // The snowball may cease to exist on landing, so its last place above the target is noted
        // frame by frame and measured afterwards without height.
        while (snowball.Exists() && snowball.Transform.Position.Y > target.Y + 0.15f)
        {
            last = snowball.Transform.Position;
            await game.Frames();
        }

        Assert.InRange(Vector3.Distance(last.Flat, target.Flat), 0, 1.6f);
    }
}
