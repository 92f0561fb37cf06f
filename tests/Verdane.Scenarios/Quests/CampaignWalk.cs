/*
 * Plays the story step by step. PlayUntil takes the first active step, DoStep picks the action
 * that fits its type and staging, and PlayUntil then waits for the story to move on before it
 * takes the next. The quest and step fields hold what is being done, and IsDone, Progress,
 * IsTarget and Bound all read them, so they must be set, by PlayUntil or Mark, before any action
 * runs. The virtual methods let a subclass play with other protection, fighting or menus.
 */
using Verdane.Game.TopDown;
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>Does whatever the marked step asks, as a player who travels by teleport and cannot be hurt.</summary>
public class CampaignWalk(PlayedGame game)
{
    private const float FightTimeout = 240;
    /// <summary>
    /// Compared with the round number in Fight, where rounds spent looking for an enemy count as
    /// well.
    /// </summary>
    private const int RoundsBeforeCheating = 15;

    /// <summary>
    /// Null until PlayUntil or Mark sets it.
    /// </summary>
    private StoryQuestStep step = null!;
    private StoryQuest? quest;

    protected PlayedGame Game => game;

    protected StoryQuestStep Step => step;

    /// <summary>
    /// A step counts as done when its quest has given way to another, when it is no longer in
    /// progress, or when its count is full though the story has not moved on yet. Progress is asked
    /// last, and so only for a step still in progress.
    /// </summary>
    protected bool IsDone => Story.ActiveQuest != quest || !Story.IsQuestStepInProgress(step) || Progress >= step.ProgressToComplete;
    protected int Progress => Story.GetActiveStepProgress(step);

    /// <summary>Takes a step of the running quest as the one to do.</summary>
    protected void Mark(StoryQuestStep next) => (quest, step) = (Story.ActiveQuest, next);

    /// <summary>
    /// The stop condition is asked only between steps, so one that holds for a moment in the middle
    /// of a step goes unnoticed.
    /// </summary>
    public async Task PlayUntil(Func<bool> stop)
    {
        Protect();
        // What the steps gather must not fail for want of room.
        BackpackController.Instance.IsBackpackLimitOn = false;
        await game.HearOut();
        while (!stop())
        {
            // The quest field still holds the former quest while BeginQuest runs, and is null the
            // first time.
            if (Story.ActiveQuest != quest)
                await BeginQuest(Story.ActiveQuest);
            (quest, step) = (Story.ActiveQuest, Story.GetFirstActiveStep()!);
            // Has to come before the lines below, which read from the quest and the step.
            Assert.True(quest is not null, $"The story stalls at level {game.Character.Level}: {Story.GetNoQuestsInfo()}");
            Log.Info(
                $"Story: {quest.AssetName}, {step.AssetName}, at level {game.Character.Level} with {game.Character.CurrencyBasic} gold");
            // Remembered to see the story move: the step is over once its entry has another
            // number, or is gone and reads as -1.
            var index = Story.ActiveSteps[step];
            await DoStep(Campaign.Scripts.Single(script => script.Quest == quest));
            await game.HearOut();
            // Speech and lessons can hold the story up, so they are heard out on every pass. The
            // 15 seconds are unscaled, so that they also run out while game time stands still.
            for (var end = Time.UnscaledNow + 15; Story.ActiveQuest == quest && Story.ActiveSteps.GetValueOrDefault(step, -1) == index;)
            {
                Assert.True(Time.UnscaledNow < end, $"{step.AssetName} stands at {Progress}, and is not done: {ScreenSearch.AllWords()}");
                await game.HearOut();
            }

            await game.HearOut();
        }
    }

    protected virtual void Protect() => game.CannotBeHurt();

    protected virtual Task BeginQuest(StoryQuest? next) => Task.CompletedTask;

    /// <summary>
    /// Enemies from the generic spawner count for any step, the others only if they are tied to
    /// this one.
    /// </summary>
    protected bool IsTarget(EnemyStats enemy) =>
        enemy.IsAlive && (enemy.Require<Enemy>().IsFromGenericQuestSpawner || enemy.Get<QuestKillTarget>()?.questStep == step);

    /// <summary>
    /// Fails if the stage holds no such controller for the step, or more than one.
    /// </summary>
    protected T Bound<T>() where T : QuestStepController => Stage.FindAll<T>().Single(controller => controller.StoryQuestStep == step);

    protected virtual Task DoStep(QuestScript script)
    {
        // Comes before the switch, so a step that is somebody's talk is done by talking, whatever
        // its type.
        if (Islanders.All.FirstOrDefault(person => person.TalkStep == step) is { } speaker)
            return game.Address(speaker);

        // The first matching row wins. Rows that name a step type stand above those that go by
        // staging alone, and so take precedence. Where a type is paired with a Signpost, both have
        // to match. A combination without a row throws, naming the step.
        return (step.StepType, script.Stagings.Find(entry => entry.Step == step).Staging) switch
        {
            (QuestStepType.CraftItem, _) => Craft(),
            (QuestStepType.HaveSkill, _) => Learn(),
            (QuestStepType.LevelUpWeapon, _) => Upgrade(),
            (QuestStepType.BakeItem, Signpost fire) => Bake(fire.Place.Position),
            (QuestStepType.PickUpItem, Signpost bank) => Fish(bank.Place.Anchor.Pose),
            (_, Supply supply) => Gather(supply.Item),
            (_, LostItem) =>
                game.PickUp(Stage.FindAll<QuestStepItemContainer>().Single(found => found.StoryQuestStep == step).questItemsToGather[0]),
            (_, Destination place) => game.TeleportTo(place.Place.Position),
            (_, HuntingGround) => Fight([.. GenericKillQuestController.TargetSpawners.Select(area => area.centerSpawnPoint)]),
            (_, Ambush ambush) => Fight([ambush.Place.Position]),
            (_, NestToBurn nest) => Burn(nest.Place.Position),
            (_, ShortCircuit board) => Snowball(board.Place.Anchor.Pose),
            (_, Refuelling or StartUpGenerator) => Use(Bound<QuestStepController>().Require<PointerTarget>()),
            (_, Device) => Use(Bound<TopDownInteractQuestStepController>().target),
            (_, Cache) => Use(Bound<ItemStashQuestController>().Require<PointerTarget>()),
            (_, Ascent) => Use(Stage.Find<ClimbingRoute>()!.holds),
            (_, LeverBank) => ThrowLevers(),
            (_, CodeLock keypad) => Unlock(keypad.Code),
            (_, ChapelBell or Trapper) => PressBeside(Bound<QuestStepController>().Transform.Position),
            (_, DropOff ring) => Drop(ring),
            var unknown => throw new NotSupportedException($"{step.AssetName}: {unknown}"),
        };
    }

    private async Task Gather(Item item)
    {
        // Asked again after each pick, so it takes just as many as are still missing.
        while (!IsDone)
            await game.PickUpFrom(SupplyOf(item));
    }

    private async Task PressBeside(Vector3 position)
    {
        await game.TeleportBeside(position, 1.3f);
        game.Screenshot(step.AssetName);
        await game.Press(Key.F);
    }

    /// <summary>Tries every side, since loot that lies about can take the selection.</summary>
    private async Task Reach(PointerTarget target)
    {
        var at = target.Transform.Position;
        // Steps of 135 degrees go 0, 135, 270, 45 and so on, which covers eight directions in
        // eight tries while jumping well away from the last one. The next eight repeat them from
        // 0.7 instead of 1.1 units. The first pass runs even if the target is already selected, so
        // that the player always stands beside it.
        for (var side = 0; side < 16 && (side == 0 || game.SelectedTarget != target); side++)
        {
            await game.TeleportTo(at + Quaternion.FromYaw(side * 135) * target.Transform.Forward * (side < 8 ? 1.1f : 0.7f), facing: at);
            // Gives the selection time to follow the new position before it is read.
            await game.Seconds(0.3f);
        }

        game.Screenshot(step.AssetName);
        Assert.True(game.SelectedTarget == target, $"{step.AssetName}: {game.SelectedTarget?.Object.Name} is selected instead.");
        await game.Press(Key.F);
    }

    private async Task Use(PointerTarget target)
    {
        await Reach(target);
        await game.Until(() => IsDone, timeout: 6, step.AssetName);
    }

    private async Task ThrowLevers()
    {
        var levers = Bound<TopDownLeverQuestStepController>().leverStateControllers;
        // The first lever is thrown and put back, to see progress go to 1 and down to 0 again.
        // With a single lever the first throw could already finish the step.
        if (levers.Count > 1)
        {
            await Flip(levers[0]);
            Assert.Equal(1, Progress);
            await Flip(levers[0]);
            Assert.Equal(0, Progress);
        }

        foreach (var lever in levers)
            await Flip(lever);
    }

    private async Task Flip(TopDownLeverController lever)
    {
        // Waiting for a change from this state makes the method work in both directions.
        var wasOn = lever.IsActivated;
        await Reach(lever.target);
        await game.Until(() => lever.IsActivated != wasOn, timeout: 5);
    }

    /// <summary>
    /// Enters a wrong code first and expects it to be refused. The display must be back at its four
    /// stars before the right one is typed.
    /// </summary>
    private async Task Unlock(string code)
    {
        await Reach(Bound<TopDownKeyPadQuestController>().interactionController);

        // A gamepad leaves the text, which is there for keys.
        await game.PressByGamepad("Key1");
        await game.Press(GamepadButton.South);
        await game.PressByGamepad("Check");
        await game.UntilSaid("RoomPassword_Wrong");
        await game.Until(() => Nearby.Nearest<Keypad>(game.Position).displayTextField!.Text == "****");
        await Enter(code);
        await game.Until(() => Nearby.Nearest<Keypad>(game.Position).displayTextField!.Text == "OK");

        async Task Enter(string digits)
        {
            foreach (var digit in digits)
                await game.Click($"Key{digit}");

            await game.Click("Check");
        }
    }

    /// <summary>
    /// Ammunition is added before every fight, but the rifle only if none is owned, so later fights
    /// reuse it at the highest rank of its rarity.
    /// </summary>
    private async Task Arm()
    {
        BackpackController.Instance.AddItem(GameItems.RifleAmmo, 600, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
        if (!PlayerSaveController.HasUsableItem(GameItems.AssaultRifle.Id))
        {
            BackpackController.Instance.AddItem(
                GameItems.AssaultRifle, out var rifle, 1, RewardModifiers.IgnoreLimit, RarityType.Legendary);
            rifle!.Rank = GameItems.AssaultRifle.WeaponData.GetUpgradePatern(RarityType.Legendary).MaxRank;
        }

        await game.TakeInHand(GameItems.AssaultRifle, amount: 0);
    }

    protected virtual async Task Fight(List<Vector3> grounds)
    {
        await Arm();
        var end = Time.Now + FightTimeout;
        // The round number serves twice: it picks the ground to search and decides when to stop
        // fighting fairly.
        for (var round = 0; !IsDone; round++)
        {
            Assert.True(Time.Now < end,
                $"{step.AssetName} stands at {Progress} after {FightTimeout} s, "
                + $"among: {string.Join(", ", ZombieManager.Instance.Enemies)}");
            var foe =
                ZombieManager.Instance.Enemies.Where(IsTarget).MinBy(enemy => Vector3.Distance(enemy.Transform.Position, game.Position));
            if (foe is null)
            {
                // Halving the round gives each ground two visits in a row: with three grounds,
                // rounds 0 and 1 go to the first, 2 and 3 to the second, 4 and 5 to the third, and
                // 6 to the first again.
                await game.TeleportTo(grounds[round / 2 % grounds.Count]);
                await game.Seconds(2);
                continue;
            }

            await game.TeleportBeside(foe.Transform.Position, 3.5f);

            // A friend may have dealt with the last one meanwhile.
            if (!IsDone && Progress == 0)
                game.Screenshot(step.AssetName);

            var giveUp = Time.Now + 4;
            // Fires for at most 4 seconds, after which the nearest target is chosen anew. Exists
            // is asked first, since the enemy may have been removed from the stage by then.
            await game.Hold(Key.K, until: () => !foe.Exists() || !foe.IsAlive || Time.Now > giveUp);

            // This walker never flanks, so a shield would hold it off for ever.
            if (foe.Exists() && foe.IsAlive && round >= RoundsBeforeCheating)
            {
                // Rounds count from 0, so this happens from the sixteenth on.
                Log.Info($"Story: {foe.Object.Name} is struck down");
                game.Strike(foe, 1);
            }
        }
    }

    protected static void FellEnemies()
    {
        // Works on a copy of the list, as a death may change the list while it is walked through.
        foreach (var enemy in ZombieManager.Instance.Enemies.ToList())
            enemy.GiveDamage(new DamageInfo { damage = enemy.MaxHp * 10 });
    }

    private async Task Throw(Item item, Vector3 target, Vector3 from)
    {
        if (!BackpackController.Instance.HasItem(item.Id))
            await game.PickUpFrom(SupplyOf(item));

        await game.TeleportTo(from, facing: target);
        await game.TakeInHand(item, amount: 0);

        // A throw goes to the nearest enemy, if there is one.
        FellEnemies();
        await game.Seconds(0.5f);
        // Aims from where the player stands now, which need not be quite the spot teleported to.
        game.Player.RotateTo(Quaternion.FromYaw((target - game.Position).Yaw));
        await game.Hold(Key.K, seconds: 0.8f);
        // Lets the throw land before the caller looks at the nest or the step to decide on
        // another.
        await game.Seconds(2.5f);
        game.Screenshot(step.AssetName);
    }

    private async Task Burn(Vector3 position)
    {
        var nest = Bound<ZombieNestQuestStepController>().enemyNestController;
        while (!IsDone)
        {
            await game.HearOut();
            // Throws from sides 60 degrees apart, at distances of 6 to 11 units, until the nest
            // loses its first health. If it is already damaged, no more are thrown and only the
            // fire is waited for.
            for (var tries = 0; tries < 6 && nest.Hp == nest.MaxHp; tries++)
                await Throw(GameItems.Molotov, position, position + Quaternion.FromYaw(tries * 60) * Vector3.Back * (6 + tries));
            await StayByFire(nest);
        }

        await game.Until(() => !nest.IsLive, timeout: 5);
    }

    /// <summary>Waits for the step, which is done while the nest still burns.</summary>
    protected virtual async Task StayByFire(EnemyNestController nest)
    {
        // A lesson ends the wait as well. Burn then finds the step undone, hears the lesson out
        // and comes back here.
        await game.Until(() => IsDone || Stage.Find<TutorialWindowController>() is not null, timeout: 40, "the nest burns down");
        Assert.True(nest.IsLive);
    }

    private async Task Snowball(Pose board)
    {
        // Twelve tries in front of the board, at 3 to 8 units and then the same distances again.
        for (var tries = 0; tries < 12 && !IsDone; tries++)
            await Throw(GameItems.Snowball, board.Position, board.Position + board.Forward * (3 + tries % 6));

        // Also catches the case where all tries have missed, and one where the deed is counted
        // twice.
        Assert.Equal(1, game.Character.Stats[SideActivityType.ShortCircuitSwitchboard]);
    }

    protected virtual async Task OpenPage(string tab)
    {
        // With somebody about, a click on the button would shoot.
        await game.HearOut();
        await game.Press(Key.Escape);

        // A lesson may just have opened over it.
        await game.HearOut();
        await game.Click(tab);
    }

    private async Task Craft()
    {
        var product = ((StoryQuestStepWithItem)step).Item;
        // Goes by the product, and takes the first recipe that makes it.
        var recipe = GameRecipes.All.GetAllRecipes().Find(known => known.ItemToCraft == product)!;
        await OpenPage("Menu_Crafting");
        // The tab is found by its translated caption and the recipe by the product's icon, so both
        // follow the game's own texts and pictures.
        await game.Click(LocalizationController.Text($"Crafting_{recipe.RecipeType}"));
        await game.Pick(Stage.Find<CraftingView>()!.recipeList, product.GetIcon());
        await game.Click("Crafting_Craft");
        await game.Until(() => IsDone);
        await game.Click("CloseMenu");
    }

    private async Task Learn()
    {
        // Who has no point to spend is taught for nothing.
        if (game.Character.Skills.AvailablePoints == 0)
        {
            await game.Until(() => IsDone);
            return;
        }

        await OpenPage("Menu_Skills");
        // The button bears the name of the skill type. Nothing here waits for the step, as
        // PlayUntil does so afterwards.
        await game.Click($"{((StoryQuestStepWithSkill)step).SkillType}");
        await game.Click(Stage.Find<SkillDescriptionView>()!.GetInChildren<Button>()!);
        await game.Click("CloseMenu");
    }

    private async Task Upgrade()
    {
        await game.Address(Islanders.Jack);
        // Talking to him may lead straight to the shop. The trade option is chosen only if it has
        // not.
        if (Stage.Find<WeaponShopBuyView>() is null)
            await game.Click("Npc_Action_Trade");

        // It opens on the pistol that the step asks for.
        await game.Click("Shop_UpgradeTab");
        await game.Click(Stage.Find<WeaponLevelUpView>()!.upgradeButton);
        await game.Until(() => IsDone, timeout: 5);
        await game.Press(Key.Escape);
    }

    private async Task Drop(DropOff ring)
    {
        if (!BackpackController.Instance.HasItem(ring.Item.Id))
            await game.PickUpFrom(SupplyOf(ring.Item));

        await game.TeleportTo(ring.Place.Position);
        await OpenPage("Menu_Inventory");
        await game.Click(LocalizationController.Text("Inventory_Materials"));
        await game.Pick(Stage.Find<InventoryView>()!.itemList, ring.Item.GetIcon());
        await game.Click("Drop");
        await game.Until(() => IsDone, timeout: 5);
        // The menu may have closed by itself once the step was done, and then there is no button
        // to click.
        if (MainMenuManager.Instance.IsMenuShown)
            await game.Click("CloseMenu");
    }

    private async Task Fish(Pose bank)
    {
        await game.TeleportTo(bank.Position, facing: bank.Position + bank.Forward);
        var rod = (await game.TakeInHand(GameItems.FishingRod, amount: 0)).Require<TopDownFishingRodController>();
        await game.HearOut();
        await game.Press(Key.K);
        await game.Until(() => rod.CanPullOutFish, timeout: 60);
        // The first press is made before the wait and this one when a fish can be pulled out,
        // which starts the game of landing it.
        await game.Press(Key.K);
        var view = Stage.Find<FishingGameViewController>()!;
        // PlayFish is itself the condition, so it is called at every check until it returns true.
        await game.Until(() => Angling.PlayFish(game, view), timeout: 60);
        await game.Seconds(2);
        // If the catch has not counted by now, it lies nearby and has to be picked up.
        if (!IsDone)
            await game.PickUp(Nearby.Nearest<Fish>(game.Position).Require<ItemDestroyer>());
    }

    private async Task Bake(Vector3 fire)
    {
        // Whoever is attacked gets up again.
        for (var tries = 0; tries < 4 && !game.TopDown.BakingController.CanStartBake; tries++)
        {
            // A new try first leaves whatever the last one opened, then clears the enemies and
            // takes the fire again.
            if (tries > 0)
                await game.Press(Key.Escape);
            FellEnemies();
            await Reach(Nearby.Nearest<TopDownCampfireBakingTargetSetter>(fire).Require<PointerTarget>());
            // Waits up to 8 seconds, frame by frame, and stops as soon as baking is possible.
            for (var end = Time.Now + 8; Time.Now < end && !game.TopDown.BakingController.CanStartBake;)
                await game.Frames();
        }

        await game.Click("Campfire_Bake");
        await game.Until(() => IsDone, timeout: 30);
        await game.Seconds(3);
        await game.Press(Key.Escape);
        await game.TeleportTo(fire + Vector3.Back * 4);
    }
}
