/*
 * Holds the two sides of two exchanges: LayGrenade is played against ThrowFriendsGrenade, and
 * DieWithFullHands against DrinkFromFriend. Both sides of a pair pass the same step names to
 * Compare in the same order, also for steps in which only the other player acts. A step that is
 * added, renamed or moved on one side therefore has to change on the other too. Between these
 * steps each side checks what only it can know, such as its own kills or what it owns.
 */
using Verdane.Game.Pellam;
using static Verdane.Scenarios.SideBySideScenarios;

namespace Verdane.Scenarios;

/// <summary>One player in a headset uses what the other laid down, or let fall on dying.</summary>
internal static class HandingOnSteps
{
    public static async Task LayGrenade(PlayedGame game)
    {
        var kills = game.Character.Stats.ZombieKilled;
        await game.TakeInHand(GameItems.Grenade);
        await Compare(game, "takes a grenade");
        await PutBetween(game);
        await Compare(game, "lays the grenade down");
        await Compare(game, "friend takes the grenade");
        await Compare(game, "friend throws the grenade");
        // The kill belongs to whoever threw the grenade, so the count of the one who brought it
        // must not move, while the thrower's goes up by one.
        Assert.Equal(kills, game.Character.Stats.ZombieKilled);
    }

    public static async Task ThrowFriendsGrenade(PlayedGame game)
    {
        await Compare(game, "takes a grenade");
        await Compare(game, "lays the grenade down");
        await game.RightHand.Take((await game.UntilDropped(GameItems.Grenade)).Require<PLMGrabbable>());
        await Compare(game, "friend takes the grenade");
        var kills = game.Character.Stats.ZombieKilled;
        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 9);
        // Without its aggro the zombie does not come after the player while the grenade is aimed
        // and thrown.
        zombie.Require<AggroController>().Enabled = false;
        zombie.ChangeHealth(1);
        await game.LookAt(zombie);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => !zombie.IsAlive, timeout: 12);
        await Compare(game, "friend throws the grenade");
        Assert.Equal(kills + 1, game.Character.Stats.ZombieKilled);
    }

    /// <summary>With a weapon of one's own in one hand, and in the other a drink that was found, which comes along.</summary>
    public static async Task DieWithFullHands(PlayedGame game)
    {
        await game.TakeInHand(GameItems.Pistol, amount: 0);
        var drink = HandScenarios.Place(GameItems.Soda, game.Position + game.Player.Transform.Forward * 0.6f + Vector3.Up);
        await game.Seconds(0.5f);
        await game.LeftHand.Take(drink);
        await Compare(game, "has full hands");
        // Counted while the found drink is still in the hand and not yet among the player's own.
        // With none owned before, this is 0 and must be 1 after dying.
        var drinks = game.Owned(GameItems.Soda);
        // The blow has to wait until the player can be hurt, or it would not kill.
        await game.Until(() => !game.Player.Health.IsImmortal, timeout: 15);
        game.Player.Health.GiveDamage(new DamageInfo { damage = 9999, damageType = DamageType.Crushing, direction = Vector3.Forward });
        await Compare(game, "dies");
        // The right hand is looked at only if the left is empty, so the result is null just when
        // both are.
        Assert.Null(game.LeftHand.Held ?? game.RightHand.Held);
        Assert.Equal(drinks + 1, game.Owned(GameItems.Soda));
        await game.Until(() => game.Player.IsAlive, timeout: 60);
        // An empty hand gives null here, which does not equal the pistol's id, so the wait goes on
        // until the weapon is back.
        await game.Until(() => game.RightHand.Held?.Get<ItemBehavior>()?.ItemId == GameItems.Pistol.Id, timeout: 3);
        await Compare(game, "comes back");

        // Dropped only after both sides have passed "comes back", since the friend then waits for
        // a drink to appear on the ground.
        game.Drop(GameItems.Soda);
        await Compare(game, "friend takes the drink");
        await Compare(game, "friend has drunk");
    }

    public static async Task DrinkFromFriend(PlayedGame game)
    {
        await Compare(game, "has full hands");
        await Compare(game, "dies");
        game.Screenshot("side-dead");
        await Compare(game, "comes back");
        var drink = (await game.UntilDropped(GameItems.Soda)).Require<PLMGrabbable>();
        await game.TeleportBeside(drink.Transform.Position, 0.8f);
        await game.RightHand.Take(drink);
        await Compare(game, "friend takes the drink");
        await game.UseHeld(3);
        await game.Until(() => game.RightHand.Held is null, timeout: 8);
        await Compare(game, "friend has drunk");
    }
}
