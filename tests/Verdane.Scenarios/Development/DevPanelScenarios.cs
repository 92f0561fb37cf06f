/*
 * Plays whole games in which scripts click through the developer panel and check the game's state
 * after the commands. A script runs in a process of its own and cannot capture variables, so what
 * the scripts share is static. The long scenario opens the panel once in play and hands the same
 * game from one Try method to the next, which makes their order matter: the gun that TryItems
 * equips is fired in TryGunOutside. Two further scenarios repeat parts in a headset and between
 * two players, and the last presses buttons wholesale, looking just for logged errors.
 */
using Verdane.Development;

namespace Verdane.Scenarios;

/// <summary>The panel of developer tools, and what its commands do to the game.</summary>
public class DevPanelScenarios
{
    private static readonly GameSetup Alone = new() { IsDevelopmentBuild = true, HasRelay = false };

    /// <summary>
    /// Each title does double duty: it is the text of the button that opens the page, and with "
    /// page" after it the name of the page's object. "Account" is left out because in play it
    /// answers with a notice instead of a page that could be photographed.
    /// </summary>
    private static readonly string[] Pages =
        ["Player", "Travel", "World", "Game", "Quests", "Items", "Weapons", "Skills", "Rewards", "Growth"];

    /// <summary>They end the game, log an error on purpose, or hide the body together with the gun in its hand.</summary>
    private static readonly string[] Unpressed = ["Log the save", "Log by number", "New account", "Show or hide"];

    /// <summary>
    /// The account page is looked at first, in the lobby, since the same button is refused once the
    /// player is on the island. The Try methods then expect an open panel and leave it open for the
    /// next, except for the last, which closes it.
    /// </summary>
    [Fact]
    public Task ADeveloperTunesTheCharacterAndTheWorld() => Scenario.Run(Alone, async game =>
    {
        await game.ReachMenu();
        await game.Click("Developer tools");
        await game.Click("Account");
        await game.CheckScreen("dev-lobby");
        await game.Press(Key.Escape);
        await game.Click("Lobby_PlaySolo");
        await game.UntilOnIsland();
        await game.Seconds(2);

        await game.Press(Key.F1);
        foreach (var page in Pages)
        {
            await game.Click(page);
            await game.CheckScreen($"dev-{page}");
        }

        await game.Click("Account");
        await game.UntilShown("You need to be in lobby scene");
        await game.Click("OK");

        await TryBody(game);
        await TryItems(game);
        await TryGrowth(game);
        await TryRewards(game);
        await TryGunOutside(game);
    });

    [Fact]
    public Task InAHeadsetThePanelIsABoardInTheWorld() => Scenario.Run(Alone with { Build = BuildKind.Vr }, async game =>
    {
        await game.PlaySolo();
        await game.Seconds(2);
        await game.Press(Key.F1);
        await game.Seconds(0.5f);
        game.Screenshot("dev-vr-player");
        await game.Click("God mode");
        Assert.True(game.Player.Health.MaxHp > 99999);
        await game.Click("Run like a car");

        await game.Click("Headset");
        await game.Click("MixedMovement");
        await game.Click("Rewards");
        await game.Click("+5x");
        await game.Click("Weapons");
        await game.Click("Equip the gun");
        await game.Seconds(0.5f);
        game.Screenshot("dev-vr-gun");
        await game.Click("DevPages/Slot1");
        await game.Press(Key.F1);
        await game.Seconds(1);
        game.Screenshot("dev-vr-play");
        // More than 4 units in half a second means over 8 a second, which shows that the faster
        // run is still in force after the panel is closed.
        var start = game.Position;
        await game.Hold(Key.W, seconds: 0.5f);
        Assert.True(Vector3.Distance(start, game.Position) > 4);
    });

    /// <summary>
    /// The two games keep step by messages: "rain" once the weather is set, "wet" once the friend
    /// has it too, "looked" once the master's screen is checked. The friend waits for the last one
    /// so as not to leave the room while the master is still looking.
    /// </summary>
    [Fact]
    public Task TheRoomsMasterSetsTheWeatherForEverybody() => Scenario.Run(
        new GameSetup { IsDevelopmentBuild = true },
        async master =>
        {
            await master.MeetInRoom();
            await master.Press(Key.F1);
            await master.Click("World");
            await master.UntilShown("MasterClient");
            await master.Click("Noon");
            WeatherTo(WeatherType.Rain);
            await master.Click("Set Weather");
            master.Tell("rain");
            await master.Hear("wet");
            await master.CheckScreen("dev-rain");
            master.Tell("looked");
        },
        async friend =>
        {
            await friend.MeetInRoom();
            await friend.Hear("rain");
            var clock = GameManager.Instance.WorldCycle;
            // Noon is 12, but the clock may be slightly behind or have run on by the time the
            // friend looks, so 11.9 to 13 will do. Time and weather must both have arrived.
            await friend.Until(() => clock.CurrentTime is > 11.9f and < 13 && clock.CurrentWeatherType == WeatherType.Rain);
            await friend.Press(Key.F1);
            await friend.Click("World");
            await friend.UntilShown("Shared 'client'");
            await friend.CheckScreen("dev-friend");
            friend.Tell("wet");
            await friend.Hear("looked");
        });

    [Fact]
    public Task EveryCommandGoesWithoutAnError() => Scenario.Run(Alone, async game =>
    {
        // Expected errors have to be announced before the first button is pressed, because the
        // driver looks for unexpected ones after each frame and ends the game on the first it
        // finds.
        game.ExpectError("You have to equip dev gun first!");
        game.ExpectError("devtool is not avaible");

        // The list of quests is logged as errors.
        game.ExpectError("]: ");
        await game.PlaySolo();
        await game.Press(Key.F1);
        foreach (var title in Pages.Append("Account"))
        {
            // Pages are found by name and switched on directly, not by a click, and switched off
            // again afterwards. A renamed page gives null here, and the scenario fails on the next
            // line.
            var page = DevPanelInGame.Instance.optionsPanel.Object.Find($"{title} page")!;
            page.SetActive(true);
            await game.Seconds(0.5f);
            foreach (var command in page.GetAllInChildren<Button>().FindAll(button => !Unpressed.Contains(button.Object.Name)))
            {
                // When a game fails, the driver prints the last lines of its log, so the last name
                // written here tells which command was to blame.
                Log.Info($"Pressing {command.Object.Name}");
                command.Submit();
                // A few frames let an error that comes late show up before the next button is
                // pressed and its name is logged.
                await game.Frames(3);
            }

            page.SetActive(false);
        }

        // Commands may have started something that goes on for a while, and its errors should
        // still fail this scenario.
        await game.Seconds(10);
    });

    /// <summary>
    /// Chooses the weather in the dropdown without applying it, which is left to "Set Weather". The
    /// enum's value serves as the index, so the dropdown has to list the weathers in the enum's
    /// order.
    /// </summary>
    private static void WeatherTo(WeatherType weather) => Stage.Find<DevWorldCycle>()!.weatherTypes.Index = (int)weather;

    /// <summary>
    /// Goes from hunger and god mode to death and respawn, then hides the HUD. What it switches it
    /// switches back, so that the later steps find a visible body, a HUD and an open panel.
    /// </summary>
    private static async Task TryBody(PlayedGame game)
    {
        var health = game.Player.Health;
        var plain = health.MaxHp;
        await game.Click("Player");
        await game.Click("Starve");
        await game.Until(() => game.Player.PlayerNeedsController.GetController(PlayerStatType.Hunger)!.Value <= 0.01f);
        await game.Click("God mode");
        // Experience is added while god mode is on, and the wait below then demands the huge
        // maximum and full health in spite of 500 damage.
        game.Character.Experience += LevelFunction.GetExpForLevel(game.Character.Level);
        health.GiveDamage(new DamageInfo { damage = 500 });
        await game.Until(() => health.Hp == health.MaxHp && health.MaxHp > 99999);
        await game.Click("God mode");
        // The maximum need not be exactly the old one, as experience was gained in between. From a
        // plain 100, anything from 100 to 200 passes, while what god mode gave, over 99999, does
        // not.
        Assert.InRange(health.MaxHp, plain, plain * 2);

        await game.Click("Movement");
        var portrait = Stage.Find<PlayerStatusUI>()!.playerAvatar!;
        var old = portrait.Sprite;
        await game.Click("Man or woman");
        // The portrait is compared by reference and without waiting, so the new sprite has to be
        // in place as soon as the click is done.
        Assert.NotSame(old, portrait.Sprite);
        await game.Click("Show or hide");
        await game.Click("Show or hide");
        await game.Press(Key.F1);
        await game.TeleportToOpenGround();
        // Damage given during immortality would not kill, and the click on the respawn button
        // would then wait in vain.
        await game.Until(() => !health.IsImmortal);
        health.GiveDamage(new DamageInfo { damage = 9999 });
        await game.Click("DeathPanel/Respawn", timeout: 30);
        await game.Until(() => game.Player.IsAlive);
        await game.Press(Key.F1);
        await game.Click("Game");
        await game.Click("The HUD");
        await game.Press(Key.F1);
        await game.Seconds(1);
        game.Screenshot("dev-no-hud");
        await game.Press(Key.F1);
        await game.Click("The HUD");
    }

    /// <summary>
    /// Needs the open panel. The gun has to be equipped before "Most" and "Automatic fire" are
    /// clicked, for they work on the gun in hand.
    /// </summary>
    private static async Task TryItems(PlayedGame game)
    {
        await game.Click("Weapons");
        await game.Click("Equip the gun");
        await game.CheckScreen("dev-gun-slot");
        await game.Click("DevPages/Slot1");
        await game.Click("Most");
        await game.Click("Automatic fire");
        var gun = (FirearmBehavior)game.Player.Inventory.CachedItems.Find(item => item.AdditionalType == WeaponTypes.DEV)!;
        Assert.Equal(2000, gun.WeaponStats.BaseDamage);
        game.Screenshot("dev-gun");

        await game.Click("Give Weapon");
        var given = PlayerSaveController.GetAllItemsWithId(GameItems.Knife.Id);
        // Counts different rarities and not knives, so several knives of one rarity would count
        // once. Exactly three rarities have to be there.
        Assert.Equal(3, given.Select(item => item.Rarity).Distinct().Count());
    }

    private static async Task TryGrowth(PlayedGame game)
    {
        await game.Click("Growth");
        // Read just before the click, since the check is for an exact gain of 2500.
        var gold = game.Character.CurrencyBasic;
        await game.Click("+2500 gold");
        Assert.Equal(gold + 2500, game.Character.CurrencyBasic);
        await game.Click("Make me rich");
        Assert.True(game.Character is { Level: >= 95, CurrencyBasic: > 666000, CurrencyPremium: >= 60000 });
        await game.Click("A level down");
        game.Screenshot("dev-rich");
    }

    private static async Task TryRewards(PlayedGame game)
    {
        // Spending is reported straight to the character, with three different amounts, so that
        // the graph has something to show without a visit to a shop.
        game.Character.ReportSpentCurrency(SpendingType.weapon, 300);
        game.Character.ReportSpentCurrency(SpendingType.ammo, 120);
        game.Character.ReportSpentCurrency(SpendingType.lootBox, 40);
        await game.Click("Spending");
        await game.PointAt(Stage.Find<DevGraphDisplay>()!.barsHolder.ToScreen(new Vector2(0.5f)));
        await game.CheckScreen("dev-spending");

        await game.Click("Rewards");
        await game.Click("+60x");
        // The bonus is added to the ordinary factor of 1, hence 1 + 60 = 61. Another experience
        // bonus running at the same time would upset the sum.
        Assert.Equal(61, PlayerBonusesController.Instance.BonusMultiplier(BonusType.Exp));
        await game.UntilShown("Daily reward added", timeout: 21);
        game.Screenshot("dev-bonuses");
        await game.Click("Stop the bonuses");

        await game.Click("Start");
        await game.Seconds(2);
        await game.Click("End");
        await game.CheckScreen("dev-progress");
        // Nothing is killed between "Start" and "End", so the report has to begin with a count of
        // 0. If no report was written, reading it throws.
        Assert.StartsWith("Zombies equivalent killed:, 0", File.ReadAllText(Path.Combine(App.DataFolder, InGameProgressTest.ReportFile)));
    }

    private static async Task TryGunOutside(PlayedGame game)
    {
        await game.Click("Travel");
        // The place's position in Places.All is used as the dropdown's index, so both have to keep
        // the same order. First throws if the farm is not among the places.
        Stage.Find<DevTravelTools>()!.teleportPlacesDropdown.Index = Places.All.Index().First(place => place.Item == Places.Farm).Index;
        await game.Click("Go Place");
        await game.Press(Key.F1);
        Assert.False(DevPanelInGame.Instance.optionsPanel.Object.IsActive);
        Assert.Equal(Places.Farm, Places.At(game.Position));

        game.SwitchTo(DevGun.Item);
        var gun = (FirearmBehavior)game.Player.Inventory.DominantHandItem!;
        // The magazine has to be full before the fight, or the comparison after the kill would say
        // nothing about whether shots use up bullets.
        await game.Until(() => gun.BulletsInMag == gun.WeaponStats.BulletsPerMag);
        await game.Kill(await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 4, level: 40), timeout: 5);
        Assert.Equal(gun.WeaponStats.BulletsPerMag, gun.BulletsInMag);

        // With the wheel open, a key changes the weapon that is pointed at.
        Inputs.Keyboard.Press(Key.Q);
        Inputs.Mouse.MoveTo(await game.Reach("Slot0"));
        await game.Seconds(0.3f);
        await game.Press(Key.F2);
        Assert.Equal(GameItems.Revolver.Id, PlayerSaveController.GetItemFromEquipmentSlot(0)!.Id);
        game.Screenshot("dev-wheel");
        // A screenshot is taken in a later step of the game, so Q stays down for one more frame to
        // keep the wheel in the picture.
        await game.Frames();
        Inputs.Keyboard.Release(Key.Q);
    }
}
