/*
 * One long scenario takes a solo VR player from the first start through the menu, the island and
 * back, working each panel by pointing, clicking and key presses. The steps share one running game
 * and lean on what earlier ones left: the gun in hand for the wheel, the canteen that the backpack
 * step swaps for a bandage, the empty hands after the skewer. Most steps end with their panel
 * closed, because the next begins with a key that would otherwise act on it. Picture takes a
 * screenshot at each stage, while the asserts check state and geometry.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Scenarios;

/// <summary>What a player in a headset reads, and works by pointing a hand at it.</summary>
public class PanelScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    private static readonly InteractableWindowType[] Windows =
    [
        InteractableWindowType.Chest, InteractableWindowType.Campfire, InteractableWindowType.WeaponShop,
        InteractableWindowType.OutfitsShop, InteractableWindowType.MerchantShop, InteractableWindowType.PinPad,
    ];

    /// <summary>
    /// Tells waiting from playing by the loading rig: active at start-up and while loading,
    /// inactive in the menu and on the island.
    /// </summary>
    private static bool IsWaiting => LoadingRigController.Instance.rigParent.IsActive;

    [Fact]
    public Task APlayerWorksEveryPanelByHand() => Scenario.Run(Alone, async game =>
    {
        await game.Reach("Terms_Accept", timeout: 60);
        Assert.True(IsWaiting);
        await Picture(game, "start-up");
        await game.ReachMenu();
        await Stroll(game);
        await TypeAName(game);

        await game.Click("Lobby_PlaySolo");
        await game.Seconds(0.5f);
        Assert.True(IsWaiting);
        await Picture(game, "loading");
        await game.UntilOnIsland();
        await game.Until(() => !IsWaiting);
        await game.Seconds(1);
        await Picture(game, "hud");
        await ResizeTheWindow(game);

        await ReadSmallMap(game);
        await PickFromWheel(game);
        await OpenMenu(game);
        await TakeASkewerAndFood(game);
        await ClaimADailyQuest(game);
        await ReadAmongEnemies(game);
        await LeaveAChoice(game);
        await Trade(game);
        await Store(game);
        await Die(game);
        await game.SetTime(23);
        await OpenWindows(game);
        await WatchAFilm(game);

        await game.Press(Key.Escape);
        await game.Click("Menu_Leave");
        await game.Click("ConfirmLeave");
        await game.ReachMenu();
        await game.Until(() => !IsWaiting);
    });

    private static async Task Stroll(PlayedGame game)
    {
        // The camera is read just below, so the loading rig has to be gone first.
        await game.Until(() => !IsWaiting);
        await game.Seconds(0.5f);
        var eyes = Camera.Main!.Transform;
        var (start, view) = (eyes.Position, eyes.Forward);
        Inputs.Keyboard.Press(Key.A);
        await game.Seconds(1);
        Inputs.Keyboard.Release(Key.A);
        // Movement along the camera's right is negative when going left, so this asks for at least
        // 0.8 to the left.
        Assert.True(Vector3.Dot(eyes.Position - start, eyes.Right) < -0.8f);

        // To where a beam ends, and round to the right.
        Inputs.Mouse.MoveTo(new Vector2(Display.Width * 0.35f, Display.Height * 0.05f));
        Inputs.Keyboard.Press(Key.D);
        Inputs.Keyboard.Press(Key.T);
        await game.Seconds(0.6f);
        await Picture(game, "stroll");
        // Taken while T is still down: the jump comes on its release, and more than 1 within 0.2
        // is further than the sideways walk alone is meant to give.
        start = eyes.Position;
        Inputs.Keyboard.Release(Key.T);
        await game.Seconds(0.2f);
        // D is let go after T, so it is still held on arrival and turns the view.
        Inputs.Keyboard.Release(Key.D);
        Assert.True(Vector3.Distance(start, eyes.Position) > 1);
        // The view was noted before the walk to the left, so the whole stroll must add up to a
        // quarter turn, give or take 10 degrees.
        Assert.InRange(Vector3.Angle(view, eyes.Forward), 80, 100);
    }

    private static async Task TypeAName(PlayedGame game)
    {
        await game.Click("Profile");
        await game.Click("Profile_ChangeName");
        await game.Click("Nickname");

        // The keys come back by themselves after a name that is too short.
        await game.Click("Keyboard/j");
        await game.Click("Keyboard/Popup_Ok");
        await game.UntilSaid("Account_NicknameLength");
        await game.Click("Popup_Ok");
        // The name grows to "joh", ArrowLeft takes the h away again and e makes it "joe". The
        // single j refused before must not be left over, or the name would not match.
        foreach (var key in (string[])["j", "o", "h", "ArrowLeft", "e"])
            await game.Click($"Keyboard/{key}");
        await Picture(game, "keyboard");
        await game.Click("Keyboard/Popup_Ok");
        await game.Until(() => PlayerSaveController.Nickname == "joe");
    }

    /// <summary>Whatever its shape, all of the HUD is in it, and a menu that is open goes on working.</summary>
    private static async Task ResizeTheWindow(PlayedGame game)
    {
        var usual = Display.Size;
        // Widths of 1.25, 0.6 and about 2.3 times the height: nearly square, upright and very
        // wide.
        foreach (var size in (Vector2[])[new(900, 720), new(600, 1000), new(1680, 720)])
        {
            Display.Size = size;
            // Gives the layout time to follow the new size before anything is measured.
            await game.Frames(2);
            var texts = Stage.FindAll<VisorLayer>().SelectMany(layer => layer.Object.GetAllInChildren<Label>())
                .Where(label => label.Text.Length > 0 && label.Rect is { Object.IsActiveInHierarchy: true, DrawnAlpha: > 0 }).ToList();
            // The check below passes on an empty list, so this makes sure that there are texts to
            // check.
            Assert.True(texts.Count > 5);
            // Zero and One are opposite corners of a label; with both inside the screen, the text
            // between them is too.
            Assert.All(texts, text => Assert.All([Vector2.Zero, Vector2.One], corner =>
            {
                var pixel = text.Rect.ToScreen(corner);
                Assert.True(pixel is { X: > 0, Y: > 0 } && pixel.X < size.X && pixel.Y < size.Y, $"{text.Text} is at {pixel} of {size}.");
            }));
        }

        await game.Press(Key.Escape);
        await game.Until(() => game.IsMenuOpen);
        // The size changes back while the menu is open, so the click on Resume has to find the
        // button at its new place.
        Display.Size = usual;
        await game.Click("Resume");
        await game.Until(() => !game.IsMenuOpen);
    }

    private static async Task PickFromWheel(PlayedGame game)
    {
        UserGameSettings.Settings.isWeaponHolster = false;
        var inventory = game.Player.Inventory;
        var gun = inventory.DominantHandItem!.ItemData;

        // The mouse was last moved far to a side, to look around.
        Inputs.Mouse.MoveTo(Vector2.One);
        await game.Press(Key.Tab);
        await game.Seconds(1.2f);
        // A mere tap on Tab with the pointer in a corner must not count as a choice, so the gun
        // stays in the hand.
        Assert.Equal(gun, inventory.DominantHandItem?.ItemData);

        await Pick("EmptyHands");
        Assert.Null(inventory.DominantHandItem);
        await Pick("Slot0");
        Assert.Equal(gun, inventory.DominantHandItem?.ItemData);

        // Tab is held before the sector is looked for, because the wheel has to be open for it to
        // be reached; letting go of Tab makes the choice.
        async Task Pick(string sector)
        {
            Inputs.Keyboard.Press(Key.Tab);
            Inputs.Mouse.MoveTo(await game.Reach(sector));
            await game.Seconds(0.6f);
            await Picture(game, $"wheel-{sector}");
            Inputs.Keyboard.Release(Key.Tab);
            await game.Seconds(0.8f);
        }
    }

    private static async Task ReadSmallMap(PlayedGame game)
    {
        await game.LookAt(() => game.Position + new Vector3(1, 0.7f, 0));
        await game.Press(Key.N);
        await game.Seconds(0.3f);
        await Picture(game, "small-map");
        var map = Stage.Find<MiniMapController>()!;
        // Both directions have length one, so 0.99 allows about 8 degrees between the map and the
        // marker on it.
        Assert.True(Vector3.Dot(map.Transform.Forward, map.GetInChildren<PlayerMarker>()!.Transform.Forward) > 0.99f);
        await game.Press(Key.N);
        Assert.False(map.Object.IsActiveInHierarchy);
        game.Headset.Head.LookAt(null);
    }

    private static async Task OpenMenu(PlayedGame game)
    {
        await game.Press(Key.Escape);
        var frame = Stage.Find<MenuFrame>()!;
        // Views without a tab cannot be clicked and are left out.
        foreach (var view in frame.Manager.views.Select(view => view.Type).Where(type => frame.TabOf(type) is not null))
        {
            await game.Click(frame.TabOf(view)!);
            Assert.Equal(view, frame.Manager.CurrentView);
            await Picture(game, $"menu-{view}");
        }

        // Closing a hand on something in the backpack takes it out.
        await game.Click(frame.TabOf(MenuViewType.Inventory)!);
        // The click also leaves the pointer on the cell, which is where the right button is
        // pressed next.
        await game.Click(Stage.FindAll<ItemCell>().First(cell => cell.Id == GameItems.Canteen.Id));
        await game.Press(Inputs.Mouse.Right);
        await game.Click("Resume");
        await game.Until(() => game.Player.Inventory.DominantHandItem?.ItemData == GameItems.Canteen);
        await game.Seconds(1);
        await Picture(game, "canteen");

        // What was in the hand goes back in its place, even if the whole click passes between two slow frames.
        var owned = game.Owned(GameItems.Canteen);
        await game.Press(Key.I);
        await game.Click(Stage.FindAll<ItemCell>().First(cell => cell.Id == GameItems.Bandage.Id));
        var usual = GameProcess.FrameLength;
        // Slowed only around the click and set back before the menu closes, so later steps run at
        // the usual pace.
        GameProcess.FrameLength = 0.25f;
        await game.Frames();
        Inputs.Mouse.Right.Write(true);
        // No frame is awaited between press and release, so both fall between the same two frames
        // and the button is never seen held.
        Inputs.Mouse.Right.Write(false);
        await game.Frames(4);
        GameProcess.FrameLength = usual;
        await game.Press(Key.Escape);
        await game.Until(() => game.Player.Inventory.DominantHandItem?.ItemData == GameItems.Bandage);
        // The canteen was in the hand when it was counted; the same count now means that it went
        // back and was not lost.
        Assert.Equal(owned, game.Owned(GameItems.Canteen));
    }

    /// <summary>What goes together is not traded for each other: each gets a hand of its own.</summary>
    private static async Task TakeASkewerAndFood(PlayedGame game)
    {
        var inventory = game.Player.Inventory;
        game.Give((GameItems.Skewer, 1), (GameItems.RawSteak, 1));
        await game.Press(Key.I);
        foreach (var item in new[] { GameItems.Skewer, GameItems.RawSteak })
        {
            await game.Click(Stage.FindAll<ItemCell>().First(cell => cell.Id == item.Id));
            await game.Press(Inputs.Mouse.Right);
            // Waits for each item to be equipped before the next is clicked, so that the second
            // meets a hand already holding the first.
            await game.Until(() => inventory.GetEquippedItem(item.Id) is not null, timeout: 2);
        }

        await game.Press(Key.Escape);
        // The skewer came first and is still in the dominant hand, so the steak did not push it
        // out.
        Assert.Equal(GameItems.Skewer, inventory.DominantHandItem?.ItemData);
        // Both hands are emptied so that the steps after this one do not start with food in them.
        inventory.UnequipItem(inDominantHand: true, shouldBeVisable: false);
        inventory.UnequipItem(inDominantHand: false, shouldBeVisable: false);
    }

    private static async Task ClaimADailyQuest(PlayedGame game)
    {
        // Daily quests are not open to a new player at first, so experience is added in lots of
        // 1000 until they are.
        while (!PlayerSaveController.IsDailyQuestsAvailable())
            PlayerSaveController.AddFlatExperience(1000);
        var dailies = DailyQuestsController.Instance;
        await game.Until(() => dailies.ActiveQuests.Count > 0);
        var quest = dailies.ActiveQuests.First();
        // Gives the whole of the required progress at once, which leaves the quest finished but
        // unclaimed.
        dailies.UpdateProgress(quest, quest.DailyQuest.ProgressToComplete);
        await game.Seconds(0.5f);
        await Picture(game, "news-in-menu");
        Assert.True(Stage.FindAll<NotificationViewDot>().Exists(dot => dot.Object.Name == "MenuNews"));

        await game.Press(Key.Escape);
        await game.Click("Hud_DailyQuests");
        await game.Click("Hud_Claim");
        await game.UntilSaid("Hud_Claimed");
        await Picture(game, "dailies");
        await game.Click("CloseQuests");
        Assert.True(quest.IsClaimed);
    }

    private static async Task ReadAmongEnemies(PlayedGame game)
    {
        // The enemy stands two steps away for several seconds, so the player must not die of it
        // meanwhile.
        game.Player.Health.SetImmortality(true);
        var eyes = Camera.Main!.Transform;
        var foe = await game.Raise(EnemyTemplates.Basic, game.Position + eyes.Forward.Flat * 2);
        await game.Press(Key.Escape);
        await game.Seconds(4);
        await Picture(game, "menu-among-enemies");
        var chest = foe.GetInChildren<ArmsLength>()!.parts[1];
        // The enemy's chest has to be at least 0.5 further from the eyes than the board, or its
        // body would stick out through the menu.
        Assert.True(Vector3.Distance(chest.Position, eyes.Position) > Vector3.Distance(UiBoard.Current!.Transform.Position, eyes.Position) + 0.5f);
        foe.Object.Destroy();
        game.Player.Health.SetImmortality(false);
        await game.Press(Key.Escape);
    }

    /// <summary>The key that opens the menu closes first what is open.</summary>
    private static async Task LeaveAChoice(PlayedGame game)
    {
        game.Character.Stats[SideActivityType.Climbing] = 1;
        await game.TeleportBeside(Islanders.Mike.Post.Position, 1.6f);
        await game.LookAt(() => Islanders.Mike.Post.Position + Vector3.Up * 1.5f);
        await game.Seconds(1);
        var gaze = Camera.Main!.Transform.Forward;
        await game.Press(Key.F);
        var badge = HUDManager.Instance.NpcBadgeController;
        await game.Until(() => badge.OpenChoice is not null, timeout: 3);
        await game.Seconds(0.5f);
        // Opening the choice must not swing the view: up to 6 degrees from the gaze before the key
        // is allowed.
        Assert.InRange(Vector3.Angle(gaze, Camera.Main!.Transform.Forward), 0, 6);
        await Picture(game, "choice");
        await game.Press(Key.Escape);
        await game.Seconds(0.3f);
        // Escape takes back one step: the choice is gone, the prompt is there again and the menu
        // has not opened.
        Assert.True(badge.OpenChoice is null && badge.Prompt is not null && !game.IsMenuOpen);

        // His name comes up to where the keys are, and they make way.
        await game.LookAt(() => Islanders.Mike.Post.Position + Vector3.Up * 1.25f);
        await game.Seconds(0.3f);
        var keys = Stage.FindAll<Image>().Single(plate => plate.Object is { Name: "Plate", Parent.Name: "Keys" }).Object;
        // The badge covers the place given to the keys, their parent, but not the plate itself,
        // which shows that the plate has moved aside.
        Assert.Equal((true, false), (badge.IsUnder(UiRect.Of(keys.Parent!)), badge.IsUnder(UiRect.Of(keys))));
    }

    private static async Task Trade(PlayedGame game)
    {
        var trader = Stage.FindAll<NpcInteractionsController>().First(npc => npc.uiWindowDisplayer is not null);
        await game.TeleportBeside(trader.Transform.Position, 4);

        // Whoever looks only just past somebody a few steps away walks up to them.
        var beside = Quaternion.FromYaw(90) * (trader.Transform.Position - game.Position).Flat.Normalized * 0.45f;
        await game.LookAt(() => trader.Transform.Position + beside + Vector3.Up * 1.5f);
        await game.Seconds(1);
        await Picture(game, "trader");
        await game.Press(Key.F);
        await game.Until(() => !UiWindow.IsUIClosed());
        await game.Seconds(0.5f);
        await Picture(game, "trade");
        await game.Click("Close");
        await game.Until(UiWindow.IsUIClosed);
        game.Headset.Head.LookAt(null);
    }

    private static async Task Store(PlayedGame game)
    {
        var stash = Stage.Find<StashStorageItemsController>()!;

        // Round the end of the sandbags on the far side of which it stands.
        await game.TeleportTo(new(8.5f, 3.5f, -200), facing: stash.Transform.Position);
        await game.LookAt(stash);

        // A page that is opened on the way there has the hand for itself at once.
        await game.Press(Key.F);
        // StepsTo is set while the hand has the player walk to its goal, so the page below is
        // opened in mid-walk.
        await game.Until(() => game.Headset.Right.StepsTo is not null, timeout: 2);
        await game.Press(Key.M);
        // The short timeout is the point of the check: the hand has to drop the walk at once, not
        // finish it first.
        await game.Until(() => !game.Headset.Right.IsBusy, timeout: 0.3f);
        await game.Press(Key.Escape);
        await game.Until(UiWindow.IsUIClosed);

        // The same walk once more without interruption, so it has to end with the chest open.
        await game.Press(Key.F);
        await game.Until(() => !UiWindow.IsUIClosed(), timeout: 4);
        await game.Press(Key.Escape);
        await game.Until(UiWindow.IsUIClosed, timeout: 3);

        // From behind, where its lid comes up before the player.
        await game.TeleportTo(stash.Transform.Position - stash.Transform.Forward * 1.5f, facing: stash.Transform.Position);
        await game.LookAt(() => stash.Transform.Position + Vector3.Up);
        await game.Seconds(0.7f);
        game.Headset.Head.LookAt(null);
        // The view is noted before the chest opens, to be compared once it is closed again.
        var (eyes, view) = (Camera.Main!.Transform, Camera.Main.Transform.Forward);
        await game.Press(Key.Q);
        await game.Click("Storage_PutAll");
        await game.Until(() => stash.GetItems().Count > 0);
        await Picture(game, "stash");
        // Measured without height: the board has to hang near the chest, neither inside it nor far
        // off.
        Assert.InRange(Vector3.Distance(UiBoard.Current!.Transform.Position.Flat, stash.Transform.Position.Flat), 0.6f, 1.2f);
        await game.Click("Storage_TakeAll");
        await game.Until(() => stash.GetItems().Count == 0);
        await game.Press(Key.Escape);
        await game.Until(UiWindow.IsUIClosed);
        // The Escape that closed the storage must not have opened the menu as well.
        Assert.False(game.IsMenuOpen);
        // Reading the chest may turn the view, but closing it has to bring back the earlier one to
        // within a degree.
        await game.Until(() => Vector3.Angle(view, eyes.Forward) < 1, timeout: 1, "the player looks at the chest again");
    }

    private static async Task Die(PlayedGame game)
    {
        await game.TeleportToOpenGround();
        // Damage has to count here, however large it is, so immortality is switched off first.
        game.Player.Health.SetImmortality(false);
        game.Player.Health.GiveDamage(new DamageInfo { damage = 9999, damageType = DamageType.Hunger });
        await game.UntilSaid("Respawn_AtCamp", timeout: 0.5f);
        await game.Seconds(0.3f);
        await Picture(game, "death");
        await game.Click("DeathPanel/Respawn");
        await game.Until(() => game.Player.IsAlive);
        await game.Seconds(1.5f);
        await Picture(game, "respawned");
        var status = ((VRHUDManager)HUDManager.Instance).statsDisplay;
        // Shortly after respawning the health bar has to wear its debuff colour.
        Assert.Equal(status.hpDebuffColor, status.hpSlider.Filling!.Color);
    }

    private static async Task OpenWindows(PlayedGame game)
    {
        var eyes = Camera.Main!.Transform;
        foreach (var type in Windows)
        {
            // One step ahead of the eyes, wherever the player looks, so that no trader or chest
            // has to be visited.
            UIWindowsController.Instance.ShowWindow(type, eyes.Position + eyes.Forward, default);
            await game.Seconds(0.5f);
            await Picture(game, $"window-{type}");
            // The campfire's close button has a name of its own; the other windows in the list
            // share one.
            await game.Click(type == InteractableWindowType.Campfire ? "CloseCampfire" : "Close");
            await game.Until(() => !UIWindowsController.Instance.IsWindowActive(type));
        }
    }

    /// <summary>No beam lies across it, wherever the hand points.</summary>
    private static async Task WatchAFilm(PlayedGame game)
    {
        HUDManager.Instance.ShowFilm(GameFilms.Intro);
        // Aims at the middle of the screen, where a beam would be most likely to meet the film.
        Inputs.Mouse.MoveTo(Display.Size / 2);
        await game.Seconds(1);
        await Picture(game, "film");
        Assert.All(PLMInputModule.Current!.Pointers, beam => Assert.Null(beam.CurrentUIElement));
        // The condition does the work itself: each check asks to skip the film, until there is
        // nothing left to skip.
        await game.Until(() => !Launch.SkipFilm());
    }

    private static async Task Picture(PlayedGame game, string name)
    {
        game.Screenshot($"panel-{name}");
        // Lets frames pass before the caller changes what is on show.
        await game.Frames(2);
    }
}
