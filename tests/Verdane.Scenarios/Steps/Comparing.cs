namespace Verdane.Scenarios;

/// <summary>Two friends who tell each other what they see.</summary>
internal static class Comparing
{
    private const int Looks = 12;

    extension(PlayedGame game)
    {
        /// <summary>Both players call this after an act. It ends as soon as they see the same, and fails if that doesn't come to pass.</summary>
        /// <param name="act">A name for what one of them has just done.</param>
        /// <param name="look">Adds what only their front-end has to what is compared.</param>
        public async Task SeeTheSame(string act, Action<SortedDictionary<string, string>>? look = null)
        {
            List<string> differences = [];
            for (var round = 0; round < Looks; round++)
            {
                await game.Seconds(0.4f);
                var own = Sighting.Take();
                look?.Invoke(own.Facts);
                var friends = await game.Meet($"{act}-seen-{round}", own.ToString());
                differences = [.. own.DifferencesFrom(Sighting.Parse(friends))];
                if (differences.Count == 0)
                    return;
            }

            Assert.Fail($"After '{act}' the players see different things:\n{string.Join('\n', differences)}");
        }
    }
}
