namespace Verdane.Scenarios;

/// <summary>What the player's own scenarios listen to and arrange.</summary>
internal static class PlayerSteps
{
    extension(PlayedGame game)
    {
        public PlayerController Other => NetworkPool.Instance.PlayerControllers.Single(player => !player.IsMine);

        public bool Hears(params IReadOnlyList<SoundClip> clips) =>
            Stage.FindAll<SoundSource>().Exists(source => source.IsPlaying && clips.Contains(source.Clip));

        /// <summary>Arranges for the day's quests to include the one for walking.</summary>
        public DailyQuestProgress TakeTravelQuest()
        {
            game.RaiseLevelTo(GameBalance.Project.minimumLevelToDailyQuests);
            DailyQuestsController.Instance.NumberOfAdditionalQuests = DailyQuests.All.Count;
            return DailyQuestsController.Instance.ActiveQuests.Single(
                quest => quest.DailyQuest.DailyQuestType == DailyQuestType.TravelDistance);
        }
    }
}
