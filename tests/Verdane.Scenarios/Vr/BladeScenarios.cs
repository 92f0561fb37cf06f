/*
 * Plays one solo VR game through a row of close fights and checks that blows land, that the weapon
 * stays in the hand and that a player who steps back in time is not hurt. The helpers write to the
 * shared mouse and keyboard state, let frames pass, and count what damage and attack events
 * report. Input stays down until it is written up again, so a helper lets go of its keys before
 * the next begins. Foes come from Face, which also turns the player to them. The shield is beaten
 * with the bat taken at the start, so that must come first.
 */
using Verdane.Headset;

namespace Verdane.Scenarios;

/// <summary>A fight at arm's length is fair to whoever sees it from their own eyes.</summary>
public class BladeScenarios
{
    /// <summary>
    /// Seconds between the start of a foe's attack and the first step back, as if the player needed
    /// that long to notice it.
    /// </summary>
    private const float Reaction = 0.25f;

    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task EveryBlowCountsAndWhoeverStepsBackInTimeIsNotHit() => Scenario.Run(Alone, async game =>
    {
        await game.PlayInPeace();
        await game.Toughen();
        await game.TakeInHand(GameItems.SpikedBat);
        await BeatAShield(game);
        await StrikeInPassing(game);
        await StrikeBesideAPump(game);
        await StrikeInSlowFrames(game);
        foreach (var kind in new[] { EnemyTemplates.Basic, EnemyTemplates.Sprinter, EnemyTemplates.Colossus })
            await StepBackFrom(game, kind);
    });

    /// <summary>For as long as the button is held. The bat may neither beat the air nor stay behind in the shield.</summary>
    private static async Task BeatAShield(PlayedGame game)
    {
        var (foe, hand, bat) = (await Face(game, EnemyTemplates.Armored), game.Headset.Right, game.RightHand.Held);
        // A blow is counted when the hand turns from idle to busy. Idle, busy, busy, idle, busy
        // makes two. That is why wasBusy is set in the loop's last clause, after the count.
        var (blows, hits, wasBusy) = (0, 0, false);
        foe.OnReceiveDamage += _ => hits++;
        Inputs.Mouse.Left.Write(true);
        for (var end = Time.UnscaledNow + 12; Time.UnscaledNow < end; wasBusy = hand.IsBusy)
        {
            // Written anew in each pass, so the player closes up again if the foe gets farther off
            // than 1.3 m, and otherwise stands still.
            Inputs.Keyboard[Key.W].Write(game.DistanceTo(foe) > 1.3f);
            await game.Frames();
            blows += hand.IsBusy && !wasBusy ? 1 : 0;
        }

        Inputs.Mouse.Left.Write(false);
        Inputs.Keyboard.Release(Key.W);
        Assert.Same(bat, game.RightHand.Held);
        // In 12 seconds this means a blow every 0.86 to 1.33 seconds.
        Assert.InRange(blows, 9, 14);
        // Of 10 blows, 7 to 10 must hit. The upper bound also fails a swing that hurts the foe
        // twice.
        Assert.InRange(hits, 0.7f * blows, blows);
        foe.Object.Destroy();
    }

    /// <summary>What a blade is caught on as the player walks on does not take it away.</summary>
    private static async Task StrikeInPassing(PlayedGame game)
    {
        foreach (var item in new[] { GameItems.Knife, GameItems.Machete, GameItems.FireAxe })
        {
            await game.TeleportToOpenGround();
            await game.TakeInHand(item);
            var doorpost = new SceneObject("Doorpost") { Layer = Layers.IndexOf(nameof(LayerType.WorldCollision)) };
            // The post is 3 m high and its middle is 1.5 m up, so it stands at the player's own
            // level, 1.25 m away. Walking sideways then drags the blade across it.
            doorpost.Transform.Position = game.Position + new Vector3(1.25f, 1.5f, 0);
            doorpost.Add(new BoxCollider { Size = new(0.2f, 3, 0.15f) });
            await game.LookAt(() => doorpost.Transform.Position);
            await Strike(game, Key.A, Key.D);
            doorpost.Destroy();

            var shield = await Face(game, EnemyTemplates.Armored);
            await game.Hold(Key.W, until: () => game.DistanceTo(shield) < 1.3f, timeout: 8);
            await Strike(game, Key.W, Key.S);
            shield.Object.Destroy();
        }
    }

    /// <summary>It leaves no room to swing from the side, and must not catch the bat.</summary>
    private static async Task StrikeBesideAPump(PlayedGame game)
    {
        await game.TeleportToOpenGround();
        await game.TakeInHand(GameItems.SpikedBat);
        var (foe, hand) = (await Face(game, EnemyTemplates.Basic), game.Headset.Right);
        await game.Hold(Key.W, until: () => game.DistanceTo(foe) < 1.2f, timeout: 8);
        var way = (foe.Transform.Position - game.Position).Flat.Normalized;
        var pump = new SceneObject("Pump") { Layer = Layers.IndexOf(nameof(LayerType.WorldCollision)) };
        // The middle is 0.45 m ahead and 0.45 m to the side. With half a width of 0.25 m, the box
        // begins 0.2 m from the player's middle in both directions.
        pump.Transform.Position = game.Position + way * 0.45f + Quaternion.FromYaw(90) * way * 0.45f + Vector3.Up * 0.85f;
        pump.Add(new BoxCollider { Size = new(0.5f, 1.7f, 0.5f) });
        var (hits, caughtFor, longest) = (0, 0f, 0f);
        foe.OnReceiveDamage += _ => hits++;
        Inputs.Mouse.Left.Write(true);
        for (var end = Time.Now + 4; Time.Now < end; await game.Frames())
        {
            var astray = Vector3.Distance(hand.Grabber!.Transform.Position, PlaySpace.ToWorld(hand.Pose.Position));
            // Sums up the time for which the held grip is over 0.3 m from where the tracked hand
            // is, and starts again at zero once they meet. Short lags therefore do not add up to
            // one long catch.
            caughtFor = astray > 0.3f ? caughtFor + Time.Delta : 0;
            longest = MathF.Max(longest, caughtFor);
        }

        Inputs.Mouse.Left.Write(false);
        pump.Destroy();
        foe.Object.Destroy();
        Assert.True(hits >= 3 && longest < 0.3f, $"{hits} blows hit, and the bat was caught for {longest} s.");
    }

    /// <summary>Over and over, while the player walks to and fro.</summary>
    private static async Task Strike(PlayedGame game, Key there, Key back)
    {
        var blade = game.RightHand.Held;
        Inputs.Mouse.Left.Write(true);
        for (var start = Time.UnscaledNow; Time.UnscaledNow < start + 4;)
        {
            // A round takes 1.4 seconds, half there and half back. At 1.0 s the player is on the
            // way back, at 1.5 s on the way there again.
            var isOnWayBack = (Time.UnscaledNow - start) % 1.4f > 0.7f;
            Inputs.Keyboard[there].Write(!isOnWayBack);
            Inputs.Keyboard[back].Write(isOnWayBack);
            await game.Frames();
            // Checked after every frame, so that a blade which is dropped and picked up again does
            // not pass.
            Assert.Same(blade, game.RightHand.Held);
        }

        Inputs.Mouse.Left.Write(false);
        Inputs.Keyboard.Release(there);
        Inputs.Keyboard.Release(back);
    }

    /// <summary>Whoever steps up to strike stops at arm's length, and not in the other's face. Their blows are as hard as ever.</summary>
    private static async Task StrikeInSlowFrames(PlayedGame game)
    {
        var knife = (WeaponBehavior)await game.TakeInHand(GameItems.Knife);
        var (victim, blows) = (Stage.Find<TargetDummyHealth>()!, new List<int>());
        var dummy = victim.Transform;
        victim.OnReceiveDamage += hit => blows.Add(hit.damage);
        // Starts beyond the 1.1 m allowed at the end, so that the blows themselves have to bring
        // the player closer.
        await game.TeleportBeside(dummy.Position, 2.2f);
        await game.LookAt(() => dummy.Position + Vector3.Up * 1.6f);
        var usual = GameProcess.FrameLength;
        GameProcess.FrameLength = 1 / 8f;
        for (var blow = 0; blow < 4; blow++)
        {
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(1.5f);
        }

        // Put back before the checks, so that one that fails here does not leave the frames long.
        GameProcess.FrameLength = usual;
        Assert.InRange(Vector3.Distance(Camera.Main!.Transform.Position.Flat, dummy.Position.Flat), 0.7f, 1.1f);
        // Blows that miss add nothing to the list, and averaging an empty list throws, so a knife
        // that hits nothing fails too. With a base damage of 40 the average must be above 34.
        Assert.True(blows.Average() > 0.85f * knife.WeaponStats.BaseDamage, $"Blows do {string.Join(", ", blows)}.");
    }

    /// <summary>
    /// Lets the foe strike while Dodge, asked again and again by the wait, works the keys. The
    /// start of a fourth blow ends it, since by then three have run their course.
    /// </summary>
    private static async Task StepBackFrom(PlayedGame game, Template kind)
    {
        await game.TeleportToOpenGround();
        var foe = await Face(game, kind);
        var attack = foe.Require<Enemy>().enemyAttack;
        // hasLanded starts as true, or the player would step back from a blow that has not begun.
        var (begun, hasLanded, blows, hurts) = (0f, true, 0, 0);
        attack.OnAttackStart.Wire(() => (begun, hasLanded, blows) = (Time.Now, false, blows + 1));
        attack.OnAttackEffect.Wire(() => hasLanded = true);
        game.Player.Health.OnReceiveDamage += _ => hurts++;
        await game.Until(Dodge, timeout: 30, $"the {kind} has struck three times");
        Inputs.Keyboard.Release(Key.S);
        Inputs.Keyboard.Release(Key.W);
        foe.Object.Destroy();
        Assert.Equal(0, hurts);

        bool Dodge()
        {
            // A blow at somebody who is gone already never lands.
            var seesIt = !hasLanded && Time.Now > begun + Reaction && Time.Now < begun + 1.5f;
            // For a blow begun at 10.0 s the player backs off from 10.25 s until it lands, or
            // until 11.5 s at the latest.
            Inputs.Keyboard[Key.S].Write(seesIt);
            // Forward needs seesIt to be false, so the two keys are not down together. The
            // Colossus is met from farther off.
            Inputs.Keyboard[Key.W].Write(!seesIt && game.DistanceTo(foe) > (kind == EnemyTemplates.Colossus ? 1.55f : 1.25f));
            return blows > 3;
        }
    }

    /// <summary>
    /// Raises a foe 5 m away with so much health that it outlasts the blows, provokes it with a
    /// tiny one and looks at it from there on.
    /// </summary>
    private static async Task<EnemyStats> Face(PlayedGame game, Template kind)
    {
        var foe = await game.Raise(kind, game.Position + Vector3.Right * 5);
        foe.MaxHp = foe.Hp = 100_000;

        // So close to the camp they mind nobody who leaves them alone.
        game.Strike(foe, share: 0.0001f);
        await game.LookAt(() => foe.Transform.Position + Vector3.Up * 1.45f);
        return foe;
    }
}
