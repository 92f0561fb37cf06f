/*
 * Moves a played game through the story: into it at a chosen quest, through its speeches and
 * windows, and over its talk, fight and pick-up steps. Most of it rests on HearOut, which calls
 * Attend until nothing has asked for attention for a while. Address, Finish, Slay and PickUp call
 * it so that an open window or a speech does not swallow their input. Progress is read from the
 * quest manager and the backpack, so the world must be loaded first, which SkipTo sees to itself.
 */
namespace Verdane.Scenarios;

/// <summary>Talking to people and following the quests.</summary>
public static class StorySteps
{
    private const float LongestSpeech = 300;

    /// <summary>A lesson opens this soon after the last word or press.</summary>
    private const float SecondsToLesson = 0.5f;

    public static QuestsManager Story => QuestsManager.Instance;

    extension(PlayedGame game)
    {
        /// <summary>Enters the game with the story standing at a quest, and with what the ones before it leave in the backpack.</summary>
        public async Task SkipTo(int first)
        {
            await game.ReachMenu();
            // Quests are numbered from 1 here: SkipTo(3) completes the first two scripts and takes
            // the level from index 2.
            var earlier = Campaign.Scripts.Take(first - 1).ToList();
            game.Character.CompletedQuests.AddRange(earlier.Select(script => script.Quest.Id));
            game.Character.Level = Campaign.Scripts[first - 1].Level;
            TutorialProgress.Complete(TutorialProgressionState.EverythingCompleted);
            await (game.PlayerCount > 1 ? game.MeetInRoom(players: game.PlayerCount) : game.PlaySolo());
            await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
            foreach (var entry in earlier.SelectMany(script => script.Quest.QuestSteps))
            {
                // Steps that were skipped never put their finds into the backpack, so the full
                // amount is added here, whatever the backpack's limit.
                if (entry.Step is StoryQuestStepWithItem { StepType: QuestStepType.PickUpItem } found)
                    BackpackController.Instance.AddItem(found.Item, found.ProgressToComplete, RewardModifiers.IgnoreLimit);
                entry.AfterConditionFulfilled();
            }
        }

        /// <summary>Skips films and what is being said, and closes what the story puts in front of the player.</summary>
        public async Task HearOut()
        {
            // Whatever the last action set off gets a few frames to appear before the quiet is
            // measured.
            await game.Frames(3);
            var end = Time.UnscaledNow + LongestSpeech;
            // Everything attended to starts the wait anew: if the last line is skipped at 2.0
            // seconds, the loop ends at 2.5 or later. The limit above runs on its own clock and
            // turns an endless talk into an error.
            for (var quietSince = Time.SteadyNow; Time.SteadyNow < quietSince + SecondsToLesson; await game.Frames(3))
            {
                if (Time.UnscaledNow > end)
                    throw new TimeoutException($"There is no end of: {ScreenSearch.AllWords()}");
                if (await game.Attend())
                    quietSince = Time.SteadyNow;
            }
        }

        /// <summary>False if there is nothing to hear, see or read.</summary>
        private async Task<bool> Attend()
        {
            // One thing is dealt with per call, windows before speech. The button for the next
            // page is used while it is live, and the one that confirms on the last page.
            if (Stage.Find<TutorialWindowController>() is { } window)
                await game.Click(window.nextButton.IsLive ? window.nextButton : window.confirmButton);
            else if (Stage.Find<DailyRewardUIController>() is { } gift)
                await game.Click(gift.claimButton.IsLive ? gift.claimButton : gift.closeButton);
            else if (Stage.Find<CutsceneWindowController>() is not null)
                await (game.IsTouch ? game.HoldFinger(Display.Size / 2, seconds: 1) : game.Hold(Key.O, seconds: 1));
            else if (NPCTalkController.IsAnyNPCTalking)
                await game.SkipLine();
            else
                return false;

            return true;
        }

        public void CannotBeHurt()
        {
            var health = game.Player.Health;
            // The hit is passed by reference, so setting its damage to 0 here changes the hit
            // itself.
            health.OnAditionalProcessDamageInfo += (ref hit) => hit.damage = 0;
            // Refills health that is lost in other ways than through a hit. Both measures hang on
            // this health object, so the player must exist already.
            health.CallEvery(0.2f, () => health.Hp = health.MaxHp);
        }

        public async Task Address(Islander person)
        {
            await game.HearOut();
            // The stop at 5 makes the player come into reach anew, even if they stood beside the
            // person before.
            await game.TeleportBeside(person.Post.Position, 5);
            await game.TeleportBeside(person.Post.Position, 0.8f);
            await game.HearOut();

            // Loot that lies nearer than the person is picked up first.
            var input = game.Player.GetInChildren<PlayerInteracter>();
            for (var tries = 0; tries < 20 && input is { IsOutbid: true } or { IsOfferedLoot: true }; tries++)
            {
                // Each press clears one piece of loot. After 20 tries the loop gives up, and the
                // press below goes out regardless.
                await game.PressInteract();
                await game.Seconds(0.3f);
            }

            await game.PressInteract();
        }

        /// <summary>Waits for a step to be done, hearing out whoever speaks.</summary>
        public async Task Finish(StoryQuestStep step, float timeout = 10)
        {
            // The two defaults differ on purpose. A step that is not active gives -1 here and -2
            // in IsOver, so it counts as over at once. One that stands at index 2 is over when it
            // leaves that index or the quest changes.
            var (quest, index) = (Story.ActiveQuest, Story.ActiveSteps.GetValueOrDefault(step, -1));
            await game.Until(
                () => IsOver() || Story.GetActiveStepProgress(step) >= step.ProgressToComplete, timeout, $"{step.AssetName} is done");
            // A step with full progress can stay open until the talk ends, so the talk is heard
            // out before waiting for it to close.
            await game.HearOut();
            await game.Until(IsOver, timeout, $"{step.AssetName} is closed");

            bool IsOver() => Story.ActiveQuest != quest || Story.ActiveSteps.GetValueOrDefault(step, -2) != index;
        }

        /// <summary>Goes from one enemy to the next with whatever is in hand, until the step has had enough of them.</summary>
        public async Task Slay(StoryQuestStep step)
        {
            // When the minute is up the method returns without an error, so the caller has to
            // check the step.
            var end = Time.Now + 60;
            while (Story.IsQuestStepInProgress(step) && Story.GetActiveStepProgress(step) < step.ProgressToComplete && Time.Now < end)
            {
                if (ZombieManager.Instance.Enemies.Where(enemy => enemy.IsAlive).MinBy(game.DistanceTo) is { } foe)
                    await game.WalkUntil(foe.Transform.Position, () => !foe.IsAlive || game.DistanceTo(foe) < 1.3f);

                // Runs even when no enemy is left, which lets time pass until new ones appear.
                await game.HoldUse(seconds: 1);
            }

            await game.HearOut();
        }

        public async Task PickUpFrom(QuestItemSupply supply)
        {
            await game.Until(() => supply.Lying.Count > 0, timeout: 10, $"{supply.item.AssetName} is laid out");
            await game.PickUp(supply.Lying.First());
        }

        public async Task PickUp(ItemDestroyer item)
        {
            // Read before the first try, because the item may be gone from the world once it has
            // been picked up.
            var id = item.behavior.ItemId;
            var before = BackpackController.Instance.GetAmountOfItem(id);
            for (var side = 0; side < 8 && BackpackController.Instance.GetAmountOfItem(id) == before; side++)
            {
                await game.HearOut();
                var at = item.Transform.Position;
                // Steps of 135 degrees reach all eight sides in eight tries: 0, 135, 270, 45, 180,
                // 315, 90, 225. A blocked side is thus followed by one well away from it.
                await game.TeleportTo(at + Quaternion.FromYaw(side * 135) * Vector3.Back * 0.8f, facing: at);
                await game.Seconds(0.3f);
                await game.PressInteract();
            }

            Assert.True(BackpackController.Instance.GetAmountOfItem(id) > before, $"{item.Object.Name} cannot be picked up.");
        }
    }

    /// <summary>
    /// Several supplies may hold the same item, and the one whose first point is nearest to the
    /// local player wins. The result is null if none holds it, despite the return type.
    /// </summary>
    public static QuestItemSupply SupplyOf(Item item) =>
        Stage.FindAll<QuestItemSupply>().Where(supply => supply.item == item)
            .MinBy(supply => Vector3.Distance(supply.points[0], PlayerIdentity.LocalPlayerInstance!.MovementTransformRoot.Position))!;
}
