/*
 * Plays two solo VR games, one about the view and its settings, the other about the player's body
 * and gear. The steps of a game build on one another. The rifle taken for the run is the one
 * expected after the focus returns, and the board's clicks on movement and dominant hand prepare
 * the teleports and the look at the holster. Settings go through Set, which changes the live
 * object and saves it, so they last into later steps unless set back. Most checks wait for a state
 * with a time limit, while the looks of things are kept as screenshots.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Scenarios;

/// <summary>What a headset's wearer feels of the own body.</summary>
public class ComfortScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    /// <summary>
    /// Asks for the main camera on every use, so a delegate built on it follows the head as it
    /// moves.
    /// </summary>
    private static Transform Eyes => Camera.Main!.Transform;

    [Fact]
    public Task TheViewNarrowsTurnsAndDarkensAsTheSettingsSay() => Scenario.Run(Alone, async game =>
    {
        await game.EnterYard();
        await WalkWithANarrowedView(game);
        await TurnByTheStick(game);
        await PutTheHeadInAWall(game);
        await ChangeSettingsOnTheBoard(game);
        await TeleportNearAndFar(game);
        await LookAtHolsterAndWatch(game);
    });

    [Fact]
    public Task APlayerTiresBleedsAndSeesTheirOwnGear() => Scenario.Run(Alone, async game =>
    {
        await game.EnterYard();
        await RunWithEmptyAndFullHands(game);
        await LeaveTheGameForAMoment(game);
        await BleedAndBurn(game);
        await HangUntilTired(game);
        await SeeBeltAndWatchByDayAndNight(game);
        await DieAndLeaveTheGameForAMoment(game);
    });

    /// <summary>
    /// Runs first with empty hands, where sprinting must cost stamina, then with a rifle, where the
    /// same keys must not make the player sprint.
    /// </summary>
    private static async Task RunWithEmptyAndFullHands(PlayedGame game)
    {
        var stamina = game.Player.PlayerStaminaController;
        var steps = new StepCounter(game.Player);
        stamina.FullyRestore();
        // Six steps have to be heard within 3.2 seconds. From full stamina the run may then have
        // cost between 0.15 and 0.4.
        await game.Hold([Key.W, Key.LeftShift], until: steps.Heard(6), timeout: 3.2f);
        Assert.InRange(stamina.Stamina, 0.6f, 0.85f);
        await game.TakeInHand(GameItems.AssaultRifle);
        await game.Seconds(1);
        Inputs.Keyboard.Press(Key.W);
        Inputs.Keyboard.Press(Key.LeftShift);
        await game.Seconds(0.5f);
        // Asked while both keys are still down, as letting go would end a sprint anyway.
        Assert.False(PLMManager.Current!.PlayerController!.Sprinting);
        Inputs.Keyboard.Release(Key.W);
        Inputs.Keyboard.Release(Key.LeftShift);
    }

    private static async Task LeaveTheGameForAMoment(PlayedGame game)
    {
        // The handler is called directly, so the test does not depend on the real window losing
        // its focus.
        var focus = game.Player.GetInChildren<PlayerOnFocusLostHandler>()!;
        focus.HandleFocus(false);
        await game.Seconds(0.3f);
        // The item must still be there while the player is away, but not live. A missing one fails
        // here as well.
        Assert.False(game.Player.Inventory.DominantHandItem!.IsLive);
        focus.HandleFocus(true);
        await game.Seconds(0.7f);
        Assert.Equal(GameItems.AssaultRifle.Id, game.RightHand.Held?.Get<ItemBehavior>()?.ItemId);
    }

    private static async Task BleedAndBurn(PlayedGame game)
    {
        game.Player.Health.GiveDamage(new DamageInfo { damage = 20, damageType = DamageType.Slashing });
        await game.Seconds(0.2f);
        game.Screenshot("vr-hit");
        await game.Seconds(1.5f);
        // Deals all but 15 of the health that is left. With 80 that is 65, which brings the player
        // close to death for the last picture without asking for more than they have.
        game.Player.Health.GiveDamage(new DamageInfo { damage = game.Player.Health.Hp - 15, damageType = DamageType.Ignite });
        await game.Seconds(0.2f);
        game.Screenshot("vr-burnt");
        await game.Seconds(1.5f);
        game.Screenshot("vr-dying");
        await game.Frames(2);
    }

    /// <summary>
    /// Hangs by the left hand from the third rung, so the lookout needs at least three. Without
    /// stamina the hand must let go by itself within a second.
    /// </summary>
    private static async Task HangUntilTired(PlayedGame game)
    {
        var rungs = await game.StandAtLookout();
        await game.LeftHand.Take(rungs[2].Require<PLMGrabbable>());
        // The rifle was last seen in the right hand, and must be out of it by the time the player
        // hangs.
        Assert.Null(game.Player.Inventory.DominantHandItem);
        await game.Seconds(0.5f);
        game.Screenshot("vr-hanging");
        game.Player.PlayerStaminaController.Deplete();
        await game.Until(() => game.LeftHand.Held is null, timeout: 1);
    }

    private static async Task SeeBeltAndWatchByDayAndNight(PlayedGame game)
    {
        foreach (var (hour, name) in new[] { (14f, "day"), (23f, "night") })
        {
            GameManager.Instance.WorldCycle.CurrentTime = hour;
            // Looks about 73 degrees down. The 0.3 m ahead keeps a heading in the gaze, which the
            // level look further down is built from; straight down there would be none.
            await game.LookAt(() => Eyes.Position + Eyes.Forward.Flat.Normalized * 0.3f + Vector3.Down);
            await game.Seconds(1);
            game.Screenshot($"vr-belt-{name}");
            await game.LookAt(() => Eyes.Position + Eyes.Forward.Flat.Normalized);
            Inputs.Keyboard.Press(Key.Digit0);
            await game.Seconds(1.5f);
            game.Screenshot($"vr-watch-{name}");
            await game.Frames(2);
            // Held until the picture is two frames old, so that the arm does not sink before it is
            // taken.
            Inputs.Keyboard.Release(Key.Digit0);
        }
    }

    /// <summary>
    /// Loses and regains the focus in the same frame as the death. What gives a living player their
    /// rifle back must not put it into a dead hand.
    /// </summary>
    private static async Task DieAndLeaveTheGameForAMoment(PlayedGame game)
    {
        // Taken again, since hanging from the rungs has left the hand empty.
        await game.TakeInHand(GameItems.AssaultRifle);
        game.Player.Health.GiveDamage(new DamageInfo { damage = 9999, damageType = DamageType.Crushing });
        var focus = game.Player.GetInChildren<PlayerOnFocusLostHandler>()!;
        focus.HandleFocus(false);
        focus.HandleFocus(true);
        await game.Seconds(0.7f);
        Assert.Null(game.RightHand.Held);
    }

    private static async Task WalkWithANarrowedView(PlayedGame game)
    {
        // A smaller aperture means a narrower view. Walking must bring it under 0.8, running on to
        // 0.56, and standing still back to 1.
        var tunnel = Stage.Find<MovementTunnelingVision>(includeInactive: true)!;
        Set(settings => settings.vignetteIntencity = 2);
        await game.Hold(Key.W, until: () => tunnel.Aperture < 0.8f, timeout: 2);
        await game.Hold([Key.W, Key.LeftShift], until: () => tunnel.Aperture <= 0.56f, timeout: 2);
        game.Screenshot("vr-vignette");
        await game.Until(() => tunnel.Aperture >= 1, 2);
    }

    private static async Task TurnByTheStick(PlayedGame game)
    {
        var yaw = Eyes.Forward.Yaw;
        await game.Press(Key.Right);
        await game.Seconds(0.3f);
        Assert.Equal(30, Scalar.AngleBetween(yaw, Eyes.Forward.Yaw), 1f);
        Set(settings => settings.rotationSnapType = 2);
        await game.Hold(Key.Right, seconds: 0.5f);
        // Measured from the first yaw, so it holds the 30 degrees of the single press and about 60
        // more from half a second of smooth turning.
        Assert.Equal(90, Scalar.AngleBetween(yaw, Eyes.Forward.Yaw), 8f);

        Set(settings => settings.isRightControllerMovement = true);
        // Kept to undo the walk and turns that follow, so that the next step starts from the same
        // place and heading.
        var (place, facing) = (game.Position, Eyes.Forward.Flat);
        await game.Hold(Key.W, seconds: 1);
        Assert.InRange(Vector3.Distance(place, game.Position), 0.8f, 3);
        yaw = Eyes.Forward.Yaw;
        await game.Hold(Key.Right, seconds: 0.5f);
        // The same half second as before, hence a range around 60 degrees. Walking and turning
        // must both still work with the sticks swapped.
        Assert.InRange(Scalar.AngleBetween(yaw, Eyes.Forward.Yaw), 40, 80);
        Set(settings => settings.isRightControllerMovement = false);
        await game.TeleportTo(place, facing: place + facing);
    }

    /// <summary>A wall that comes to the head is as good as a head that is put into a wall.</summary>
    private static async Task PutTheHeadInAWall(PlayedGame game)
    {
        var wall = new SceneObject("Wall").OnLayer(LayerType.WorldCollision);
        // The cube's middle is 0.1 m before the eyes and its near side about 0.05 m.
        wall.Transform.Position = Eyes.Position + Eyes.Forward * 0.1f;
        wall.Add(new BoxCollider { Size = new(0.1f, 0.1f, 0.1f) });
        var dark = ((PLMCanvasFade)PLMManager.Current!.PlayerController!.ScreenFader!).CanvasGroup;
        await game.Until(() => dark.Alpha == 1, timeout: 1);
        game.Screenshot("vr-in-wall");
        await game.Frames(2);
        wall.Destroy();
        // The darkness must also lift once the wall is gone, or the steps after this would be
        // played blind.
        await game.Until(() => dark.Alpha == 0, timeout: 1);
    }

    private static async Task ChangeSettingsOnTheBoard(PlayedGame game)
    {
        await game.OpenTab(MenuViewType.Settings);
        await game.OpenSettings(SettingsView.SettingsType.Controls);
        await game.Seconds(0.3f);
        game.Screenshot("vr-settings");

        // The board goes along with whoever walks on, but not into a wall, unless that leaves no room for it before their nose.
        var ahead = Eyes.Forward.Flat.Normalized;
        var barrier = new SceneObject("Wall").OnLayer(LayerType.WorldCollision);
        // Turned to face the player's heading, so that its thin side lies along the way they walk.
        barrier.Transform.Pose = new Pose(Eyes.Position + ahead * 1.6f, Quaternion.Look(ahead));
        barrier.Add(new BoxCollider { Size = new(4, 4, 0.1f) });
        await game.Hold(Key.W, seconds: 0.6f);
        game.Screenshot("vr-settings-wall");
        await game.Frames(2);
        var board = UiBoard.Current!;
        // Measures how far the board is on the player's side of the wall's middle. The wall is 0.1
        // m thick, so 0.05 m means just clear of its surface. A board that shows through walls may
        // be up to 0.1 m behind the middle.
        Assert.InRange(Vector3.Dot(barrier.Transform.Position - board.Transform.Position, ahead), board.ShowsThroughWalls ? -0.1f : 0.05f, 0.8f);
        barrier.Destroy();
        await game.Click("Settings_Movement/Previous");
        await game.Click("Settings_DominantHand/Previous");
        game.Screenshot("vr-settings-2");
        await game.Press(Key.Escape);
        await game.Until(() => !game.IsMenuOpen);
        // The click on the movement setting must have turned walking off. The next step moves by
        // teleport.
        Assert.False(PLMManager.Current!.PlayerController!.MovementEnabled);
    }

    /// <summary>
    /// Checks that 3 m cost no stamina and 6 m a quarter of it, and that the view narrows for a
    /// moment on the way.
    /// </summary>
    private static async Task TeleportNearAndFar(PlayedGame game)
    {
        var stamina = game.Player.PlayerStaminaController;
        stamina.FullyRestore();
        await game.TeleportToOpenGround();
        await game.Seconds(2);
        var tunnel = Stage.Find<MovementTunnelingVision>(includeInactive: true)!;
        await Teleport(game, distance: 3);
        await game.Until(() => tunnel.Aperture < 0.95f, timeout: 0.5f);
        await game.Until(() => tunnel.Aperture >= 1, timeout: 1);
        Assert.Equal(1, stamina.Stamina);
        await game.Seconds(2);
        await Teleport(game, distance: 6);
        // Read right after the arrival, before stamina has had time to come back.
        await game.Frames(2);
        Assert.Equal(0.75f, stamina.Stamina, 0.01f);

        // Whoever is slowed waits longer for the next.
        var usual = await Pause(game);
        game.Player.AddSpeedPercent(-0.5f);
        // At half the speed the pause must be about twice as long: for a usual 1 second, between
        // 1.85 and 2.15.
        Assert.Equal(2, await Pause(game) / usual, 0.15f);
        game.Player.AddSpeedPercent(0.5f);
    }

    /// <summary>
    /// Times one cooldown. An earlier one has to run out first, or its remainder would be taken for
    /// the new one. The clock starts once the player has arrived and the cooldown is seen, not when
    /// the key is let go.
    /// </summary>
    private static async Task<float> Pause(PlayedGame game)
    {
        var teleporter = game.Player.GetInChildren<PLMTeleporterWithCooldown>()!;
        // Teleport leaves the gaze on its last spot, and the next spot is measured along the gaze,
        // so it is let go before the player is moved.
        game.Headset.Head.LookAt(null);
        await game.TeleportToOpenGround();
        await game.Until(() => !teleporter.IsOnCooldown, timeout: 10);
        await Teleport(game, distance: 3);
        await game.Until(() => teleporter.IsOnCooldown, timeout: 1);
        var start = Time.Now;
        await game.Until(() => !teleporter.IsOnCooldown, timeout: 10);
        return Time.Now - start;
    }

    private static async Task LookAtHolsterAndWatch(PlayedGame game)
    {
        var holster = game.Player.Object.GetAllInChildren<PlayerItemHolder>().First(place => place.HolderNr == 1);
        // The product is negative to the left of the eyes. The holster must be at least 0.1 m to
        // that side, now that the dominant hand has been changed on the board.
        Assert.True(Vector3.Dot(holster.Transform.Position - Eyes.Position, Eyes.Right) < -0.1f);
        await game.LookAt(() => Eyes.Position + Eyes.Forward.Flat.Normalized * 0.3f + Vector3.Down);
        await game.Seconds(0.5f);
        game.Screenshot("vr-left-handed");

        var window = Stage.Find<WatchDetailedUI>()!;
        await game.LookAt(() => Eyes.Position + Eyes.Forward.Flat);
        await game.Hold(Key.Digit0, until: () => window.IsShown, timeout: 2);
        Assert.True(game.Shows("75%"));
        game.Screenshot("vr-watch");
        await game.Until(() => !window.IsShown, timeout: 1);
    }

    /// <summary>
    /// Aims at the ground the given distance ahead, holds the key and waits for the arrival. The
    /// spot is worked out once, since looking at it changes the gaze it came from.
    /// </summary>
    private static async Task Teleport(PlayedGame game, float distance)
    {
        var spot = Island.OnGround(game.Position + Eyes.Forward.Flat.Normalized * distance);
        await game.LookAt(() => spot);
        await game.Hold(Key.T, seconds: 0.6f);
        await game.Until(() => Vector3.Distance(game.Position, spot) < 0.2f, timeout: 1);
    }

    private static void Set(Action<UserGameSettingsData> change)
    {
        change(UserGameSettings.Settings);
        UserGameSettings.Save();
    }

    /// <summary>Counts how often a foot is heard to come down.</summary>
    private sealed class StepCounter(PlayerController player)
    {
        private readonly List<SoundSource> feet = player.Object.GetInChildren<PlayerFootstepController>(includeInactive: true)!
            .Object.GetAllInChildren<SoundSource>();

        private int wasPlaying;
        private int count;

        /// <summary>
        /// Adds the rise in the number of feet that sound from one call to the next. With 0, 1, 1,
        /// 0, 2 that is three steps. The count belongs to the counter and not to the delegate, so a
        /// second call of Heard would go on from it.
        /// </summary>
        public Func<bool> Heard(int steps) => () =>
        {
            var playing = feet.Count(foot => foot.IsPlaying);
            count += Math.Max(0, playing - wasPlaying);
            wasPlaying = playing;
            return count >= steps;
        };
    }
}
