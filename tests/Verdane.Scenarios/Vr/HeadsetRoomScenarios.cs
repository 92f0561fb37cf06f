/*
 * Runs pairs of scripts, one for each of two VR players in the same room, and checks that voice,
 * chat, fights and held things outlast a player who leaves, crashes or loses the line. The scripts
 * keep in step through words: one side calls Tell, the other waits in Hear, so each word and its
 * place must match in both. RunsTheMap says whether this player has authority over the map, which
 * passes to the friend when the headset comes off or its holder crashes. The helpers for filling
 * hands, shooting and attacking are shared between the scripts.
 */
using Verdane.Game.Pellam;

namespace Verdane.Scenarios;

/// <summary>Two players in headsets share a room, whoever of them runs its map.</summary>
public class HeadsetRoomScenarios
{
    /// <summary>
    /// Told just before a player goes down, because nothing can be told afterwards. CrashOnFriend
    /// also uses it to recognise its own second run.
    /// </summary>
    private const string Crashed = "crashed";

    private static readonly GameSetup Headsets = new() { Build = BuildKind.Vr };

    private static bool RunsTheMap => GameManager.Instance.MasterTimeoutController.HasAuthority;

    [Fact]
    public Task FriendsTalkAndFightOnWhenTheMasterTakesTheHeadsetOffOrCrashes() => Scenario.Run(Headsets, StayWithFriend, CrashOnFriend);

    [Fact]
    public Task ADuelGoesOnWhenItsMasterCrashes() => Scenario.Run(Headsets, Duel, LoseDuel);

    [Fact]
    public Task WhatIsInHandGoesWithWhoeverLeavesOrLosesTheLine() => Scenario.Run(Headsets, LoseLineWithFullHands, LeaveWithFullHands);

    private static async Task Meet(PlayedGame game, bool pvp = false)
    {
        await game.MeetInRoom(pvp);
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
    }

    /// <summary>What was found is the player's own, and the other thing the room's.</summary>
    private static async Task LoseLineWithFullHands(PlayedGame game)
    {
        await Meet(game);
        await game.TeleportToOpenGround();
        game.Drop(GameItems.CannedMeat);
        game.Tell("dropped");
        await game.Hear("left");
        // The friend took the can along, so none may be left lying here. The check also holds when
        // there are no items at all.
        await game.Until(() => Stage.FindAll<ItemBehavior>().All(item => item.ItemData != GameItems.CannedMeat), timeout: 10);
        Assert.True(game.Lay(GameItems.CannedMeat).Require<PLMGrabbable>().CanBeGrabbed, "The next one is locked.");

        var owned = await FillHands(game, game.Drop(GameItems.Apple));
        // Both messages are announced before the relay stops, as losing the line is what brings
        // them about. The friend is back in the lobby by then and is not cut off.
        game.ExpectError("Disconnected from server");
        game.ExpectError("The runner shut down");
        game.StopRelay();
        await game.Until(() => Stage.Find<LobbyMainView>() is not null, timeout: 90);
        // The herb in the left hand was not counted by FillHands and must have been added on the
        // way to the lobby, so 0 becomes 1.
        Assert.Equal(owned + 1, game.Owned(GameItems.GreenHerb));
    }

    private static async Task LeaveWithFullHands(PlayedGame game)
    {
        await Meet(game);
        await game.Hear("dropped");
        var meat = await game.UntilDropped(GameItems.CannedMeat);
        await game.TeleportBeside(meat.Transform.Position, 0.8f);
        // The cans are counted after FillHands has run, when the meat is already in the hand but
        // not yet owned. Leaving must then add one to both counts.
        var (herbs, cans) = (await FillHands(game, meat), game.Owned(GameItems.CannedMeat));
        LobbyManager.Instance.LeaveSession();
        await game.Until(() => Stage.Find<LobbyMainView>() is not null, timeout: 60);
        Assert.Equal((herbs + 1, cans + 1), (game.Owned(GameItems.GreenHerb), game.Owned(GameItems.CannedMeat)));
        // Told only from the lobby, since the friend checks for leftovers and stops the relay on
        // hearing it.
        game.Tell("left");
    }

    /// <returns>How many herbs the player has beside the one in the left hand.</returns>
    private static async Task<int> FillHands(PlayedGame game, ItemBehavior dropped)
    {
        // The right hand has to be empty before it can take what was dropped.
        game.Player.Inventory.UnequipItem(true, false);
        await game.Seconds(1);
        await game.RightHand.Take(dropped.Require<PLMGrabbable>());
        var eyes = Camera.Main!.Transform;
        // Only the level part of the view direction counts, so the herb appears within reach, 0.6
        // ahead and 0.5 below the eyes, even if the player looks up or down.
        var herb = HandScenarios.Place(GameItems.GreenHerb, eyes.Position + eyes.Forward.Flat.Normalized * 0.6f + Vector3.Down * 0.5f);
        await game.Seconds(0.5f);
        await game.LeftHand.Take(herb);
        return game.Owned(GameItems.GreenHerb);
    }

    /// <summary>
    /// Plays the one who runs the map at first, gives it away by taking the headset off, and gets
    /// it back when the friend crashes. CrashOnFriend is the other side.
    /// </summary>
    private static async Task StayWithFriend(PlayedGame game)
    {
        await Meet(game);
        EnemySteps.KeepOnly(null);
        await game.TeleportToOpenGround();
        game.Tell("placed");
        var friend = game.Other;
        await game.Hear("beside");
        await game.LookAt(() => friend.MovementTransformRoot.Position + Vector3.Up * 1.4f);
        await game.Until(() => friend.Require<NetVoice>() is { IsSpeaking: true, Source.IsPlaying: true }, timeout: 60);
        await game.Until(() => Stage.Find<PlayerInfoAboveHeadUI>() is { voiceChatIndicator.Alpha: 1 });
        await game.Seconds(0.5f);
        game.Screenshot("room-voice");
        // The friend holds the talk key until this word, so it comes only after the voice, the
        // sign above the head and the picture are done.
        game.Tell("heard");
        await game.UntilShown("hi", timeout: 60);
        await game.SpeakBelow(Stage.Find<RelayChatUI>()!.newsText.Rect, "room-chat-read");
        await game.Press(Key.Enter);
        await game.Seconds(0.5f);
        Inputs.Keyboard.Type("yes");
        await game.Frames(2);
        await game.Press(Key.Enter);
        // The colon tells the sent line from the bare word in the input, which would not match.
        await game.UntilShown(": yes");
        await game.Press(Key.Escape);
        game.Tell("answered");

        // Or the friend would run the map while they still talk.
        await game.Hear("talked");
        await game.Seconds(2);
        Assert.True(RunsTheMap, "Whoever wears a headset is never quite still.");
        game.Headset.SetWorn(false);
        await game.Until(() => !RunsTheMap);
        // Worn again only once the friend has the map, and before the friend is told to go on and
        // crash.
        game.Headset.SetWorn(true);
        game.Tell("handed over");

        await game.Hear(Crashed);
        await game.Until(() => RunsTheMap, timeout: 60);
        await ShootAZombie(game);
        await SteadyARifle(game);
        // The friend's game has to start again and join anew, hence the long limit.
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == 2, timeout: 240);
        game.Tell("together");
        await game.Hear("seen again");
    }

    /// <summary>
    /// Leaves the right mouse button down on purpose: the left hand must still be on the rifle when
    /// the friend comes back and looks.
    /// </summary>
    private static async Task SteadyARifle(PlayedGame game)
    {
        game.Give((GameItems.RifleAmmo, 60));
        var rifle = (await game.TakeInHand(GameItems.AssaultRifle)).Require<PLMGunBase>();
        await game.Hold(Key.R, until: () => rifle.IsBulletChambered, timeout: 8);
        Inputs.Mouse.Right.Write(true);
        await game.Until(() => game.LeftHand.Held == rifle.StabilizerGrabbable);
    }

    /// <summary>
    /// Runs twice. The first time it talks, takes over the map and kills its own game; the
    /// relaunched game starts again from the top, finds the word it left behind and only checks
    /// what a latecomer sees.
    /// </summary>
    private static async Task CrashOnFriend(PlayedGame game)
    {
        var isBack = game.HasHeard(Crashed);
        await Meet(game);
        // StayWithFriend tells this once, so in the second run the word is an old one and the wait
        // ends at once.
        await game.Hear("placed");
        var friend = game.Other.MovementTransformRoot;
        await game.TeleportTo(friend.Position + Vector3.Right * 3, facing: friend.Position);
        await game.LookAt(() => friend.Position + Vector3.Up * 1.2f);
        if (isBack)
        {
            await game.Hear("together");

            // Who comes late still sees both hands on the rifle.
            await game.Until(() => game.Other.Inventory.DominantHandItem?.ItemId == GameItems.AssaultRifle.Id);
            var steadying = game.Other.Object.GetAllInChildren<PLMHandGrabber>().Single(hand => hand.HandSide == PLMHandSide.Left);
            // The hand holds a part of the rifle, so the item is looked up among the parents of
            // what is grabbed. The line above has made sure that there is an item, so two nulls
            // cannot match here.
            await game.Until(() => steadying.GrabbedTarget?.GetInParents<ItemBehavior>() == game.Other.Inventory.DominantHandItem);
            await game.Seconds(2);
            game.Screenshot("room-back");
            await game.Frames(2);
            game.Tell("seen again");
            return;
        }

        game.Tell("beside");
        // The hum stands in for a voice and has to be there before the talk key goes down.
        Microphone.Device = new Hum();
        await game.Hold(Key.V, until: () => game.HasHeard("heard"), timeout: 120);
        Assert.False(game.IsMenuOpen);
        game.Screenshot("room-speaker");
        await SayByHand(game);
        game.Tell("talked");
        await game.Hear("handed over");
        // The crash shows something only if it hits the one who runs the map, so authority must
        // have arrived first.
        await game.Until(() => RunsTheMap);
        game.Tell(Crashed);
        game.KillAndRelaunch();
    }

    /// <summary>
    /// Writes and sends "hi" with the keyboard on the board, then a ready-made greeting, and stays
    /// in the chat until the friend's answer shows.
    /// </summary>
    private static async Task SayByHand(PlayedGame game)
    {
        await game.Press(Key.Escape);
        await game.Seconds(0.5f);
        await game.Click("Chat_Title");
        await game.Click("Chat_RoomPlaceholder");
        await game.Click("Keyboard/h");
        await game.Click("Keyboard/i");
        await game.Click("Keyboard/Popup_Ok");
        await game.UntilShown("hi");
        await game.Click("QuickChat");
        await game.Click("SayHello");
        await game.UntilSaid("Chat_Hello_Message");
        game.Screenshot("room-chat");
        await game.Frames(2);
        await game.Hear("answered");
        await game.UntilShown(": yes");
        await game.Press(Key.Escape);
        // A missing board does not match the pattern, so the wait ends only with a board that is
        // there and hidden.
        await game.Until(() => !HUDManager.Instance.IsChatOpened && UiBoard.Current is { IsShowing: false });
        Assert.False(game.IsMenuOpen);
    }

    private static async Task Duel(PlayedGame game)
    {
        await Meet(game, pvp: true);
        Assert.Null(game.LeftHand.Held);
        await game.TeleportToOpenGround();
        game.Tell("placed");
        // The rival tells this once it can be hurt and will not respawn too soon; hits before that
        // would prove nothing.
        await game.Hear("ready");
        await HitByArrow(game, game.Other);
        await HitByKnife(game, game.Other);
        // The target is read anew at each look, so the aim follows a rival who moves.
        await ShootAt(game, () => game.Other.MovementTransformRoot.Position + Vector3.Up * 1.1f, () => !game.Other.IsAlive);
        await game.UntilShown("You killed");
        game.Screenshot("duel-won");
        await game.Frames(2);
        game.Tell(Crashed);
        game.Crash();
    }

    /// <summary>Bodies are solid in a duel, and the archer's own must not stop what it holds and shoots.</summary>
    private static async Task HitByArrow(PlayedGame game, PlayerController rival)
    {
        game.Give((GameItems.Arrow, 5));
        // The point opposite the rival: with the player at 10 and the rival at 15 it is 5. The bow
        // is thus taken in hand facing away, and the archer has to turn round with it to shoot.
        var behind = 2 * game.Position - rival.MovementTransformRoot.Position;
        await game.LookAt(() => behind);
        await game.RightHand.UseHolster(0);
        // Using the holster must have put the weapon away, so that the bow finds this hand free.
        Assert.Null(game.Player.Inventory.DominantHandItem);
        await game.TakeInHand(GameItems.HuntingBow);
        await AttackUntilHurt(game, rival);
        game.Player.Inventory.UnequipItem(false, false);
    }

    private static async Task HitByKnife(PlayedGame game, PlayerController rival)
    {
        await game.TakeInHand(GameItems.Knife);
        await game.TeleportBeside(rival.MovementTransformRoot.Position);
        await AttackUntilHurt(game, rival);
    }

    /// <summary>
    /// Attacks up to four times and stops at the first loss of health. If health is 100 and the
    /// second attack leaves 80, there is no third; if it is still 100 after four, the check at the
    /// end fails.
    /// </summary>
    private static async Task AttackUntilHurt(PlayedGame game, PlayerController rival)
    {
        var health = rival.Health.Hp;
        for (var attack = 0; attack < 4 && rival.Health.Hp >= health; attack++)
        {
            // The eyes stay on the target until the hands are done, however long that takes.
            await game.LookAt(() => rival.MovementTransformRoot.Position + Vector3.Up * 1.2f);
            await game.Press(Inputs.Mouse.Left);
            await game.Until(() => !game.Headset.Left.IsBusy && !game.Headset.Right.IsBusy);
            await game.Seconds(1);
        }

        Assert.True(rival.Health.Hp < health);
    }

    private static async Task LoseDuel(PlayedGame game)
    {
        await Meet(game, pvp: true);
        await game.Hear("placed");
        var rival = game.Other.MovementTransformRoot;
        await game.TeleportTo(rival.Position + Vector3.Right * 5, facing: rival.Position);
        // The transform is kept, not its position, so the eyes follow the rival about.
        await game.LookAt(() => rival.Position + Vector3.Up * 1.2f);
        await game.Until(() => !game.Player.Health.IsImmortal);

        // It takes a while until a crash is noticed, and nobody is to come back by themselves before that.
        game.Player.playerDeathController.respawnTime = new(story: 60, pvp: 60);
        game.Tell("ready");
        // The limit covers all of the rival's attacks, with arrow, knife and pistol.
        await game.Until(() => !game.Player.IsAlive, timeout: 120);
        await game.Seconds(1);
        game.Screenshot("duel-lost");
        await game.Hear(Crashed);
        // Respawning is tried only after the map has passed to this player, so it must work
        // without the one who crashed.
        await game.Until(() => RunsTheMap, timeout: 60);
        await game.Click("DeathPanel/Respawn");
        await game.Until(() => game.Player.IsAlive);
        await game.TeleportToOpenGround();
        // Raising an enemy and killing it shows that the map still runs under its new master.
        await ShootAZombie(game);
    }

    private static async Task ShootAZombie(PlayedGame game)
    {
        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Forward * 7);
        await ShootAt(game, () => zombie.Transform.Position + Vector3.Up * 1.2f, () => !zombie.IsAlive);
    }

    /// <summary>
    /// Fires single aimed shots, twelve at most, and asks before each whether the target is down,
    /// so one that falls to the third gets no fourth. Both functions are called again as needed,
    /// since target and state change during the fight.
    /// </summary>
    private static async Task ShootAt(PlayedGame game, Func<Vector3> target, Func<bool> isDown)
    {
        var pistol = (await game.TakeInHand(GameItems.Pistol)).Require<PLMGunBase>();
        await game.Hold(Key.R, until: () => pistol.IsBulletChambered, timeout: 8);
        await game.LookAt(target);
        Inputs.Mouse.Right.Write(true);
        await game.Seconds(0.6f);
        for (var shot = 0; shot < 12 && !isDown(); shot++)
        {
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(0.4f);
        }

        // Let go before the last wait, so that aiming does not carry over into the caller's next
        // step. The wait fails the scenario if the shots were not enough.
        Inputs.Mouse.Right.Write(false);
        await game.Until(isDown);
    }
}
