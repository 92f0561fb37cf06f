/*
 * Plays through the lessons by reading the key of the one on screen and acting on it. PlayUntil is
 * the loop: it hears out any talk, then passes a lesson to Obey, or the active story step to
 * FollowQuest when no lesson shows. An action counts as done when the lesson on screen changes,
 * not when its method returns. The list of lessons seen stops a lesson that keeps coming back, and
 * also lets some be done wrongly the first time, so that the way back is played too.
 */
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>Somebody who knows nothing of the game, and does whatever the lesson on the screen says with the keys that it names.</summary>
internal sealed class Pupil(PlayedGame game)
{
    private const float Patience = 20;

    /// <summary>
    /// Holds one entry for each round of PlayUntil that found a lesson, repeats included. TakeOut,
    /// Buy and Load count their own entries to know whether this is the first time.
    /// </summary>
    private readonly List<string> learnt = [];
    /// <summary>
    /// Counts the times FollowQuest found nothing to do. It is not reset, so the fifteenth in a
    /// whole run fails.
    /// </summary>
    private int pauses;

    /// <summary>
    /// Worked out afresh on each read, so it can change across any await. It is null when no
    /// controller has a state whose element is started.
    /// </summary>
    private static string? Lesson => Stage.FindAll<TutorialController>()
        .Select(lesson => lesson.CurrentState).FirstOrDefault(state => state is { tutorialElement.IsStarted: true })?.description;

    /// <summary>
    /// The stop condition is asked between rounds and once more before a quest is followed, but not
    /// in the middle of a lesson.
    /// </summary>
    public async Task PlayUntil(Func<bool> stop)
    {
        while (!stop())
        {
            await game.HearOut();
            if (Lesson is not { } lesson)
            {
                // A short gap between two lessons is no reason to go off after the quest, so the
                // lesson is looked for again after ten frames.
                await game.Frames(10);
                if (Lesson is null && !NPCTalkController.IsAnyNPCTalking && !stop())
                    await FollowQuest(Story.GetFirstActiveStep()!);
                continue;
            }

            learnt.Add(lesson);
            // The entry has just been added, so five rounds of the same lesson pass and the sixth
            // fails.
            Assert.True(learnt.Count(told => told == lesson) < 6, $"{lesson} cannot be done.");
            await game.Seconds(0.8f);
            game.Screenshot($"{learnt.Count:00}-{lesson}");
            await game.Frames(2);
            // One round gives a lesson up to four tries. If it still shows after that, the outer
            // loop enters it in the list again.
            for (var tries = 0; tries < 4 && Lesson == lesson; tries++)
            {
                await Obey(lesson);
                await game.Until(() => !game.Headset.Right.IsBusy && !game.Headset.Left.IsBusy, Patience);
                game.Headset.Head.LookAt(null);
                // Waits up to 1.5 seconds for the lesson to change and goes on at once when it
                // does. Unscaled time keeps this running while the game is paused.
                for (var end = Time.UnscaledNow + 1.5f; Time.UnscaledNow < end && Lesson == lesson;)
                    await game.Frames();
            }
        }
    }

    /// <summary>Between lessons the quest itself says what to do.</summary>
    private async Task FollowQuest(StoryQuestStep step)
    {
        // A step that belongs to somebody's talk is settled first, then the steps known by name.
        // Any other step is only waited on, because it may move on by itself.
        if (Islanders.All.FirstOrDefault(person => person.TalkStep == step) is { } person)
            await Talk(person);
        else if (step == HavenChapter.WashedUp["Passengers"])
            await Slay();
        else if (step == HavenChapter.WashedUp["Camp"])
            await game.StrideTo(Places.Camp.Arrival.Position, within: 8, timeout: 120);
        else
            Assert.True(++pauses < 15, $"Nothing says how {step.AssetName} is done.");
        await game.Seconds(0.5f);
    }

    /// <summary>
    /// Goes after one enemy at a time. While the step stays active, PlayUntil comes back here for
    /// the next, or for one that outlived the twenty seconds.
    /// </summary>
    private async Task Slay()
    {
        if (ZombieManager.Instance.Enemies.Where(enemy => enemy is { IsAlive: true, IsAnimal: false }).MinBy(game.DistanceTo) is not { } foe)
        {
            // The map marks where they are.
            await game.StrideTo(Places.Shore.Anchor(AnchorKind.Enemies).Position, within: 5);
            return;
        }

        await game.StrideTo(foe.Transform.Position, within: 1.5f);
        game.Headset.Head.LookAt(() => foe.Transform.Position + Vector3.Up * 1.35f);
        // Exists is asked before IsAlive, since the enemy's object may be gone between two blows.
        for (var end = Time.UnscaledNow + 20; foe.Exists() && foe.IsAlive && Time.UnscaledNow < end;)
        {
            // The enemy may have moved out of reach since the last blow, so the gap is closed in
            // short steps.
            if (game.DistanceTo(foe) > 1.3f)
                await game.Hold(Key.W, seconds: 0.2f);
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(0.3f);
        }

        game.Screenshot("slain");
        game.Headset.Head.LookAt(null);
    }

    /// <summary>
    /// The key is cut down to its middle: "Lesson_Sheathe_Hands" loses seven characters in front
    /// and six behind and becomes "Sheathe". A lesson without an arm here throws, so a new one has
    /// to be added.
    /// </summary>
    private Task Obey(string lesson) => lesson["Lesson_".Length..^"_Hands".Length] switch
    {
        "Look" => Look(),
        "Move" or "Teleport" => game.StrideTo(Islanders.Stranger.Post.Position, within: 1.4f),
        "Talk" => Talk(Islanders.Stranger),
        "Watch" => game.Hold(Key.Digit0, seconds: 2),
        "Map" => OpenMap(),
        "Sheathe" => Sheathe(),
        "Knife" => game.Press(Key.Digit1),
        "Empty" => game.Press(Key.Digit9),
        "PickUp" => PickUp(Key.E),
        "MorePickUp" => PickUp(Key.Q),
        "Backpack" => game.Press(Key.I),
        "TakeOut" => TakeOut(GameItems.Tomato),
        "Eat" or "Strike" => Click(),
        "Dummy" => game.StrideTo(Places.Shore.Anchor(AnchorKind.Dummy).Position, within: 1.1f),
        "Canteen" or "HangUp" => game.Press(Key.Digit6),
        "Barrel" => game.StrideTo(Places.Camp.Anchor(AnchorKind.WaterBarrel).Position, within: 1),
        "Fill" => LookAndClick(Places.Camp.Anchor(AnchorKind.WaterBarrel).Position + Vector3.Up * 0.8f),
        "Drink" => LookAndClick(game.Position + Quaternion.FromYaw(90) * Vector3.Forward * 3 + Vector3.Up * 1.6f),
        "Trade" or "Ammo" => Talk(Islanders.Jack),
        "Earn" => Earn(),
        "Buy" => Buy(),
        "Pistol" or "PutAway" => game.Press(Key.Digit2),
        "Rounds" => BuyRounds(),
        "Leave" => game.Press(Key.Escape),
        "Load" => Load(),
        "Line" => game.StrideTo(Places.Camp.Anchor(AnchorKind.FiringLine).Position, within: 0.7f),
        "Shoot" => Shoot(),
        _ => throw new NotSupportedException(lesson),
    };

    private async Task Look()
    {
        // The head is let go of any target first, so that the mouse can turn it. The turn is
        // spread over forty frames, 800 units in all.
        game.Headset.Head.LookAt(null);
        for (var step = 0; step < 40; step++)
        {
            Inputs.Mouse.MoveBy(new Vector2(20, 0));
            await game.Frames();
        }
    }

    private async Task Talk(Islander person)
    {
        await game.StrideTo(person.Post.Position, within: 1.4f);
        await game.LookAt(() => person.Post.Position + Vector3.Up * 1.5f);
        await game.Press(Key.F);
    }

    private async Task OpenMap()
    {
        await game.Press(Key.M);
        await game.Seconds(1);
        game.Screenshot("map");
        await game.Press(Key.Escape);
    }

    private async Task Sheathe()
    {
        // Whoever speaks to somebody first has their knife back once all is said.
        if (Story.IsQuestStepInProgress(HavenChapter.WashedUp["Tomatoes"]))
        {
            await Talk(Islanders.Stranger);
            await game.HearOut();
            // Talking interrupts the lesson, so both the thing in hand and the lesson must be back
            // before the key is pressed.
            await game.Until(() => game.RightHand.Held is not null && Lesson == "Lesson_Sheathe_Hands", timeout: 5);
        }

        await game.Press(Key.Digit9);
    }

    private async Task PickUp(Key hand)
    {
        // With nothing lying about, it returns without failing, and PlayUntil tries again.
        if (Lying() is not { } thing)
            return;
        await game.StrideTo(thing.Transform.Position, within: 0.9f);
        await game.LookAt(thing.Transform);
        await game.Seconds(0.3f);
        game.Screenshot($"take-{hand}");
        await game.Press(hand);
        // The hand must have finished taking before the next key empties it.
        await game.Until(() => !game.Headset.Right.IsBusy && !game.Headset.Left.IsBusy, Patience);
        game.Screenshot($"taken-{hand}");
        await game.Press(Key.Digit9);
    }

    /// <summary>
    /// The nearest tomato, or null when none is lying.
    /// </summary>
    private ItemDestroyer? Lying() => SupplyOf(GameItems.Tomato).Lying.MinBy(thing => Vector3.Distance(thing.Transform.Position, game.Position));

    private async Task TakeOut(Item item)
    {
        // Whoever closes the backpack too soon is told to open it again.
        if (learnt.Count(told => told.Contains("TakeOut")) == 1)
        {
            await game.Press(Key.Escape);
            await game.Until(() => Lesson?.Contains("Backpack") == true, timeout: 5);
            return;
        }

        await game.Click(Stage.FindAll<ItemCell>().First(cell => cell.Id == item.Id));
        await game.Seconds(0.5f);
        game.Screenshot("take-out");
        await game.Press(Inputs.Mouse.Right);
        await game.Seconds(0.5f);
        await game.Press(Key.Escape);
    }

    private async Task Click()
    {
        await game.Press(Inputs.Mouse.Left);
        await game.Seconds(0.4f);
        game.Screenshot($"click-{Lesson}");
        await game.Seconds(0.6f);
    }

    private async Task LookAndClick(Vector3 point)
    {
        await game.LookAt(() => point);
        await game.Seconds(0.3f);
        await Click();
    }

    private async Task Earn()
    {
        if (!UiWindow.IsUIClosed())
            await game.Press(Key.Escape);
        // Exactly the price of one pistol, so the purchase that follows can be paid for.
        game.Character.CurrencyBasic = GameItems.Pistol.Price.value;
    }

    private async Task Buy()
    {
        // Whoever has spent their gold is told how to come by more.
        if (learnt.Count(told => told.Contains("Buy")) == 1)
        {
            game.Character.CurrencyBasic = 0;
            await game.Until(() => Lesson?.Contains("Earn") == true, timeout: 5);
            return;
        }

        var view = Stage.Find<WeaponShopBuyView>()!;
        await game.Pick(view.itemListContainter, GameItems.Pistol.GetIcon());
        game.Screenshot("buy");
        await game.Click(((WeaponShopDescription)view.itemsDescription).buyButton);
        // The purchase counts only once the save lists the pistol as usable.
        await game.Until(() => PlayerSaveController.HasUsableItem(GameItems.Pistol.Id));
    }

    private async Task BuyRounds()
    {
        await game.Pick(Stage.Find<WeaponShopBuyView>()!.itemListContainter, GameItems.Pistol.GetIcon());
        await game.Click("Shop_BuyAmmo");
    }

    private async Task Load()
    {
        // Whoever takes up something else is told how to draw the pistol again.
        if (learnt.Count(told => told.Contains("Load")) == 1)
        {
            await game.Press(Key.Digit9);
            await game.Until(() => Lesson?.Contains("Pistol") == true, timeout: 5);
            return;
        }

        await game.Press(Key.R);
    }

    private async Task Shoot()
    {
        var target = Stage.FindAll<ShootingRangeQuestController>().Select(found => found.target).First(found => found.IsLive);
        await game.LookAt(() => target.Transform.Position + Vector3.Up * 1.1f);
        // The right button stays down from aiming until after the shot, so it is written by hand
        // where Press would let it go.
        Inputs.Mouse.Right.Write(true);
        await game.Seconds(0.8f);
        game.Screenshot("aim");
        await game.Press(Inputs.Mouse.Left);
        await game.Seconds(0.5f);
        Inputs.Mouse.Right.Write(false);
    }
}
