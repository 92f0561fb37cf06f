namespace Verdane.Scenarios;

/// <summary>Two friends who tell each other what they see.</summary>
internal static class Comparing
{
    private const int Looks = 12;

    extension(PlayedGame game)
    {
        /// <summary>Both players call this after an act. It ends as soon as they see the same, and fails if that doesn't come to pass.</summary>
        /// <param name="act">A name for what one of them has just done.</param>
        /// <param name="thingInHand">Where hands can hold more than the items that are equipped.</param>
        public async Task SeeTheSame(string act, Sighting.ThingInHand? thingInHand = null)
        {
            List<string> differences = [];
            for (var look = 0; look < Looks; look++)
            {
                await game.Seconds(0.4f);
                var own = Sighting.Take(thingInHand);
                var friends = await game.Meet($"{act}-seen-{look}", own.ToString());
                differences = [.. own.DifferencesFrom(Sighting.Parse(friends))];
                if (differences.Count == 0)
                    return;
            }

            Assert.Fail($"After '{act}' the players see different things:\n{string.Join('\n', differences)}");
        }
    }
}
