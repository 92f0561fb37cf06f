/*
 * StrideTo walks a headset player by holding W and steering with the head: IsThere plans the route
 * anew at each check and moves the corner that the head looks at.
 */
namespace Verdane.Scenarios;

/// <summary>Walking as one does in a headset: the way one looks.</summary>
internal static class OnFoot
{
    private const float CornerRadius = 0.5f;
    private const float Eyes = 1.5f;

    extension(PlayedGame game)
    {
        /// <summary>Walks there round whatever is in the way.</summary>
        public async Task StrideTo(Vector3 destination, float within = 1.2f, float timeout = 60)
        {
            var route = new Route();
            var corner = destination;
            // The lambda reads the captured corner, so the head turns whenever IsThere picks
            // another one.
            game.Headset.Head.LookAt(() => corner + Vector3.Up * Eyes);
            while (!IsThere())
            {
                // Whoever reads stands still.
                await game.HearOut();
                await game.Hold(Key.W, until: () => IsThere() || IsToldSomething(), timeout, $"the walk towards {destination} ends");
            }

            game.Headset.Head.LookAt(() => destination + Vector3.Up);

            static bool IsToldSomething() => Stage.Find<TutorialWindowController>() is not null;

            bool IsThere()
            {
                var here = game.Position;
                corner = destination;
                if (WalkWorld.FindRoute(here, destination, route) != RouteStatus.Invalid)
                {
                    // Going from the far end to the near one leaves the nearest corner outside the
                    // radius: with corners 0.3, 2 and 6 away, the one at 2.
                    for (var index = route.CornerCount - 1; index >= 0; index--)
                    {
                        if ((route[index] - here).Flat.Length() > CornerRadius)
                            corner = route[index];
                    }
                }

                return (destination - here).Flat.Length() <= within;
            }
        }
    }
}
