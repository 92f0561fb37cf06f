namespace Verdane.Scenarios;

/// <summary>Getting about the practice yard.</summary>
internal static class YardSteps
{
    private const float ArmsLength = 0.6f;

    extension(PlayedGame game)
    {
        /// <summary>Starts a game with both hands free.</summary>
        public async Task EnterYard()
        {
            await game.PlaySolo();
            await game.FreeHands();
        }

        /// <summary>Has both hands free as soon as they can be.</summary>
        public async Task FreeHands()
        {
            await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
            await game.Seconds(0.5f);
            game.Player.Inventory.UnequipItem(true, false);
        }

        /// <summary>Stands south of something, within reach of it.</summary>
        public async Task StandBefore(Vector3 thing)
        {
            await game.TeleportTo(Island.OnGround(thing + Vector3.Forward * ArmsLength), facing: thing);
            await game.Seconds(1.2f);
        }
    }
}
