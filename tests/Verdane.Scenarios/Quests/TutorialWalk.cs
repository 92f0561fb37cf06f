/*
 * Drives a player through the first three quests, one method for each, and each relies on the
 * place, items and story progress that the one before leaves behind. Told is the gate between
 * steps: it waits for a lesson's text key, so a lesson that is missing or out of order ends the
 * walk with a timeout. Hold, Use, Consume and Draw carry out a quest step by hand and wait until
 * the story counts it as done. The isTouch field, read once from the game, chooses between lesson
 * texts, gestures and time limits for touch and for other input.
 */
using Verdane.Game.TopDown;
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>Plays the first three quests as the lessons say, waiting for each lesson to appear before obeying it.</summary>
public sealed class TutorialWalk(PlayedGame game)
{
    private readonly bool isTouch = game.IsTouch;

    public async Task Play()
    {
        await OnTheShore(HavenChapter.WashedUp);
        await AtTheBarrel(HavenChapter.Haven);
        await AtTheStall(HavenChapter.FirstPistol);
    }

    private async Task OnTheShore(QuestScript quest)
    {
        Assert.Equal((1, 125), (game.Character.Level, game.Player.Health.MaxHp));
        await Told("Move*");
        await game.WalkTo(Islanders.Stranger.Post.Position, within: 1);
        await game.HearOut();
        await game.PressInteract();
        await game.Seconds(1.5f);
        game.Screenshot("talk");
        await game.Finish(Islanders.Stranger.TalkStep);

        await Told("Vitals");
        // The hole that the overlay leaves must be 4% larger than the stats display in both
        // directions: a display 200 wide needs a hole of about 208. Rounding to two places absorbs
        // small layout differences.
        var frame = Stage.Find<TutorialOverlay>()!.hole.Rect.ScreenArea;
        var vitals = UiRect.Of(MobileGUIManager.Instance.statsDisplay.Object).ScreenArea;
        Assert.Equal((1.04f, 1.04f), (MathF.Round(frame.Width / vitals.Width, 2), MathF.Round(frame.Height / vitals.Height, 2)));
        await Told("Map*");
        await game.Click("OpenMap");
        await game.Click("CloseMenu");
        await game.HearOut();

        await Told("PickUp*");
        // The supply is looked up again on each pass, so the next tomato is sought after the last
        // has been taken.
        for (var picked = 0; picked < 3; picked++)
            await game.PickUpFrom(SupplyOf(GameItems.Tomato));

        await Consume(GameItems.Tomato, "Eat*", quest["Eat"]);
        // Draw waits for a lesson that belongs to this step, so it would time out if the step were
        // already behind the player.
        if (Story.IsQuestStepInProgress(quest["Knife"]))
            await Draw("Knife*", quest["Knife"]);

        await Told("Dummy");

        // Whoever has died on the shore is beside the camp's, which will do as well.
        await game.TeleportBeside((isTouch ? Places.Camp : Places.Shore).Anchor(AnchorKind.Dummy).Position, 1.1f);
        await Told("Strike*");
        // Going back to the tomato must bring the knife lesson up again, and taking the knife must
        // return to the strike lesson. The lessons have to follow what is in the hand, not merely
        // run forwards.
        game.SwitchTo(GameItems.Tomato);
        await Told("Knife*");
        game.SwitchTo(GameItems.Knife);
        await Told("Strike*");
        await Use(quest["Dummy"]);
        await game.WalkTo(Places.Shore.Anchor(AnchorKind.Enemies).Position, within: 4);
        game.Screenshot("passengers");
        // Takes the centre of each marker on the screen and requires that no crowded part of the
        // HUD contains it. Edges may still touch.
        Assert.All(
            Stage.FindAll<SpecificMarker>().Select(pin => UiRect.Of(pin.Object).ToScreen(new Vector2(0.5f))),
            pin => Assert.DoesNotContain(HUDManager.Instance.crowdedParts, part => part.Contains(pin)));
        await game.Slay(quest["Passengers"]);
        await game.WalkTo(Places.Camp.Arrival.Position, within: 8);
        await game.Until(() => quest.Quest.IsCompleted);
        await game.Seconds(1);
        game.Screenshot("first-quest");
    }

    private async Task AtTheBarrel(QuestScript quest)
    {
        await game.Address(Islanders.Camila);
        await game.Finish(Islanders.Camila.TalkStep);
        await LeaveTheQuestReadable(Islanders.Camila);
        await game.TeleportBeside(Places.Camp.Anchor(AnchorKind.WaterBarrel).Position, 1.2f);
        await Told("Fill*");
        await Hold(quest["Fill"], game.HoldInteract);

        // Whoever takes the canteen from the wheel needs no backpack.
        await Told("Backpack*");
        game.SwitchTo(GameItems.Canteen);
        await Consume(GameItems.Canteen, "Drink*", quest["Drink"]);
        await Told("Look*");
        if (isTouch)
            await LookAround();
        // On touch the drag in LookAround has to release the movement lock, so two seconds are
        // enough. Otherwise nothing is pressed here and the lock has up to ten seconds to end by
        // itself.
        await game.Until(() => !game.Player.IsMovementLock, timeout: isTouch ? 2 : 10);
        await game.Address(Islanders.Riley);
        await game.Until(() => NPCTalkController.IsAnyNPCTalking);
        while (NPCTalkController.IsAnyNPCTalking)
            await game.SkipLine();

        await game.UntilSaid("Guide_Survival", timeout: 15);
        await game.CheckScreen("popup-tutorial");
        // Movement is pushed for 0.7 seconds while the guide's window is open, and the player may
        // shift by 0.1 at most. The push is taken back before measuring, or it would carry on into
        // the next steps.
        var reading = game.Position;
        game.Push(-Vector2.UnitY);
        await game.Seconds(0.7f);
        game.Push(default);
        Assert.InRange(Vector3.Distance(reading, game.Position), 0, 0.1f);
    }

    /// <summary>Stands before somebody so that they are right below the quest's panel, at the upper right.</summary>
    private async Task LeaveTheQuestReadable(Islander person)
    {
        // The offset is diagonal, so the player stands about 1.8 from the person (1.3 times the
        // root of 2) and faces them.
        await game.TeleportTo(person.Post.Position + new Vector3(-1.3f, 0, -1.3f), facing: person.Post.Position);
        var badge = UiRect.Of(HUDManager.Instance.NpcBadgeController.Object);
        await game.Until(() => HUDManager.Instance.NpcBadgeController.IsShown, timeout: 5);
        await game.Frames(3);
        game.Screenshot($"name-{person.Name}");
        // A crowded part that has faded out completely may lie over the badge, for it hides
        // nothing; one that is drawn at all may not.
        Assert.DoesNotContain(HUDManager.Instance.crowdedParts, part => part.DrawnAlpha > 0 && part.ScreenArea.Overlaps(badge.ScreenArea));
        await game.Frames(2);
    }

    private async Task AtTheStall(QuestScript quest)
    {
        await game.Address(Islanders.Jack);
        await game.Finish(Islanders.Jack.TalkStep);
        await Told("Trade*");
        await game.PressInteract();
        await Told("Buy");

        // A lesson that went on would have the player buy whatever else is looked at.
        await game.Click(await Cell(GameItems.HuntingBow));
        await Told("ChoosePistol");
        await Choose(GameItems.Pistol);
        await Told("Buy");
        await game.Click(((WeaponShopDescription)Stage.Find<WeaponShopBuyView>()!.itemsDescription).buyButton);
        await game.Until(() => PlayerSaveController.HasUsableItem(GameItems.Pistol.Id));
        await game.Seconds(0.5f);
        await game.Click("WeaponShop/Close");
        await game.HearOut();
        if (Story.IsQuestStepInProgress(quest["Draw"]))
            await Draw("Pistol*", quest["Draw"]);

        Assert.True(PlayerSaveController.IsTutorialCompleted);
        await game.HearOut();
        var line = Places.Camp.Anchor(AnchorKind.FiringLine).Position;
        await game.TeleportTo(line, facing: Stage.Find<ShootingRangeQuestController>()!.Transform.Position);
        game.Screenshot("range");

        // The lesson comes once Jack has had his say.
        await game.Seconds(2);
        await game.HearOut();
        await Use(quest["Range"]);

        await game.Address(Islanders.Jack);
        await game.Click(await Cell(GameItems.Pistol));
        await game.Click("Shop_BuyAmmo");
        await game.Seconds(1);
        Assert.False(NPCTalkController.IsAnyNPCTalking, "Jack speaks behind his shop's window.");
        await game.Click("WeaponShop/Close");
        // Each pass skips one line and then looks at the quest again. The limit of 200 keeps a
        // conversation that does not end from holding the run for ever.
        for (var heard = 0; heard < 200 && !quest.Quest.IsCompleted; heard++)
            await game.SkipLine();
    }

    /// <summary>
    /// Waits until a lesson is on the screen, then takes a picture named after it. A star in the
    /// key marks a lesson with a text of its own for touch: "Eat*" becomes "Lesson_Eat_Touch" there
    /// and "Lesson_Eat" elsewhere, while "Buy" is "Lesson_Buy" for both. The overlay must exist and
    /// a controller's current state must have started with exactly that description.
    /// </summary>
    private async Task Told(string key)
    {
        key = "Lesson_" + key.Replace("*", isTouch ? "_Touch" : "");
        await game.Until(
            () => Stage.Find<TutorialOverlay>() is not null
                && Stage.FindAll<TutorialController>()
                    .Any(lesson => lesson.CurrentState is { tutorialElement.IsStarted: true } state && state.description == key),
            timeout: 20,
            $"{key} is shown");
        await game.Seconds(1.5f);
        game.Screenshot(key);
        await game.Frames(2);
    }

    /// <summary>
    /// The finger goes down 0.4 of the screen's height away from the use button, 432 pixels on a
    /// screen 1080 high, so that the drag turns the view and does not press the button.
    /// </summary>
    private async Task LookAround()
    {
        var thumb = await game.FingerDown(await game.Reach("OnFoot/Use") + new Vector2(0, Display.Height * 0.4f));
        await game.SlideFinger(thumb, new Vector2(-80, 0));
        await game.FingerUp(thumb);
    }

    /// <summary>
    /// Repeats a hold until the step is done, for at most eight tries of seven seconds each, 56
    /// seconds in all. Each hold ends as soon as the step is done, and a step that is done
    /// beforehand needs none. The hold is passed in, so that one loop serves both the interact and
    /// the use control.
    /// </summary>
    private async Task Hold(StoryQuestStep step, Func<Func<bool>, Task> hold)
    {
        // A step counts as done when the story has moved past it, or when its progress is full and
        // the story has not moved on yet.
        bool IsDone() => !Story.IsQuestStepInProgress(step) || Story.GetActiveStepProgress(step) >= step.ProgressToComplete;
        for (var tries = 0; tries < 8 && !IsDone(); tries++)
        {
            var end = Time.Now + 7;
            await hold(() => IsDone() || Time.Now > end);
        }

        Assert.True(IsDone(), $"{step.AssetName} is not done.");
        await game.HearOut();
    }

    private Task Use(StoryQuestStep step) => Hold(step, game.HoldUse);

    /// <summary>
    /// Polls for up to five seconds because a list may fill after its window opens, then looks the
    /// cell up once more. If several cells show the item, the first is returned.
    /// </summary>
    private async Task<ItemCell> Cell(Item item)
    {
        ItemCell? Find() => Stage.FindAll<ItemCell>().FirstOrDefault(cell => cell.Id == item.Id);
        await game.Until(() => Find() is not null, timeout: 5, $"{item.AssetName} is listed");
        return Find()!;
    }

    private async Task Choose(Item item)
    {
        var cell = await Cell(item);
        await game.Seconds(1);
        game.Screenshot($"choose-{item.AssetName}");
        await game.Click(cell);
    }

    /// <summary>
    /// An item that is already in the hand goes straight to its own lesson; otherwise the player is
    /// led through the backpack to fetch it. AtTheBarrel switches to the canteen beforehand and so
    /// skips the backpack.
    /// </summary>
    private async Task Consume(Item item, string key, StoryQuestStep step)
    {
        if (!TutorialProgress.IsHolding(item))
        {
            await Told("Backpack*");
            await game.Click("OpenInventory");
            await Choose(item);
            await Told("TakeInHand");
            await game.Click("Inventory_Use");
        }

        await Told(key);
        await Use(step);
    }

    /// <summary>
    /// Opens the equipment wheel, misses on purpose, then picks the slot that the lesson points at.
    /// The step has to end before the wheel is checked for closing.
    /// </summary>
    private async Task Draw(string key, StoryQuestStep step)
    {
        await Told(key);
        await (isTouch ? game.TapControl("Equipment") : game.Press(Key.Q));
        await Told("Slot*");
        // The target is read from the one lesson element that has started. Single throws if there
        // is none or more than one, so two highlights at once fail here.
        var slot = Stage.FindAll<TutorialElement>().Single(element => element.IsStarted).HolePosition.ToScreen(new Vector2(0.5f));
        // The middle of the screen is no slot. This pick must leave the wheel open and the player
        // locked, otherwise the pick that follows would have nothing to land on.
        await Pick(Display.Size / 2);
        await game.Seconds(0.5f);
        Assert.True(HUDManager.Instance.IsWheelOpened && game.Player.IsMovementLock, "A miss leaves the player at the wheel.");

        await Pick(slot);
        await game.Until(() => !Story.IsQuestStepInProgress(step), timeout: 5);
        await game.Until(() => !HUDManager.Instance.IsWheelOpened, timeout: 5);

        Task Pick(Vector2 pixel) => isTouch ? game.TapAt(pixel) : game.ClickAt(pixel);
    }
}
