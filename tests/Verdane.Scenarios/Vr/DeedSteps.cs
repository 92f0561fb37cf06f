using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>Coming to the things that hands can work.</summary>
internal static class DeedSteps
{
    extension(PlayedGame game)
    {
        /// <summary>Stands within reach of something, looking at it.</summary>
        public async Task StandBy(Transform thing, float distance, bool inFront = false)
        {
            if (inFront)
                await game.TeleportTo(Island.OnGround(thing.Position + thing.Forward.Flat.Normalized * distance), facing: thing.Position);
            else
                await game.TeleportBeside(thing.Position, distance);
            await game.LookAt(thing);
            await game.Seconds(0.5f);
        }

        /// <summary>Comes to the front of something on foot.</summary>
        public async Task WalkUpTo(Transform thing, float distance)
        {
            await game.StandBy(thing, distance + 0.5f, inFront: true);
            var eyes = Camera.Main!.Transform;
            await game.Hold(Key.W, until: () => Vector3.Distance(eyes.Position.Flat, thing.Position.Flat) < distance, timeout: 4);
        }

        /// <summary>Stands on the lake's bank, where perch alone will bite.</summary>
        /// <returns>Where that is, facing the water.</returns>
        public async Task<Pose> GoFishing()
        {
            FishingSpawnChanceController.Instance.SetSpawnChance([new(GameItems.RawPerch, 1)]);
            var bank = Places.Lake.Anchors(AnchorKind.Fishing).First().Pose;
            await game.TeleportTo(bank.Position, facing: bank.Position + bank.Forward);
            return bank;
        }

        public Task LookAt(Transform thing) => game.LookAt(() => thing.Position);

        /// <summary>Makes a step of the running quest the one to do.</summary>
        public async Task<StoryQuestStep> Begin(QuestScript script, string name)
        {
            var step = script[name];
            await game.HearOut();
            Assert.Equal(script.Quest, Story.ActiveQuest);
            foreach (var (index, entry) in script.Quest.QuestSteps.TakeWhile(entry => entry.Step != step).Index())
                game.Character.SetStepProgress(script.Quest.Id, index, entry.Step.ProgressToComplete);
            Story.RefreshSteps(script.Quest.Id);
            await game.HearOut();
            await game.Until(() => Story.IsQuestStepInProgress(step), timeout: 10);
            return step;
        }
    }
}
