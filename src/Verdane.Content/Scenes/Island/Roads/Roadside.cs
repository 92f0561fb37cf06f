namespace Verdane.Content.Scenes;

/// <summary>Lines the ring road with lamps, poles, fences and what was abandoned on the way out.</summary>
internal static class Roadside
{
    private static readonly Model[] Clutter = [StreetProps.Luggage, StreetProps.TrafficCones, Goods.Tyres, StreetProps.RubbishBags];

    public static void Dress(Site site)
    {
        var road = Roads.Loop;
        for (var i = 0; i < road.Course.Length - 1; i++)
        {
            var heading = road.HeadingAt(i).OnGround().Yaw;
            void Put(Model model, float offset, float turn, float room)
            {
                var spot = road.Beside(i, offset);
                if (Places.At(spot.OnGround()) is null && site.IsFree(spot.X, spot.Y, room))
                    site.Lay(model, spot.X, spot.Y, heading + turn);
            }

            // Periods that share no factor keep the pattern from repeating on the way round.
            var side = Hash.Unit(i, 1) < 0.5f ? 1 : -1;
            if (i % 12 == 0)
                Put(StreetProps.LampPost, 5.2f, -90, 0.3f);
            else if (i % 12 == 6)
                Put(StreetProps.TelegraphPole, -5.8f, 0, 0.3f);
            else if (i % 13 == 3)
                Put(Cars.Wrecks[i / 13 % Cars.Wrecks.Length], side * 7.2f, Hash.Unit(i, 2) * 50 - 25, 2);
            else if (i % 11 == 5)
                Put(Clutter[i / 11 % Clutter.Length], side * 5.6f, i * 40, 0.5f);

            if (i / 5 % 4 == 0)
                Put(i / 20 % 2 == 0 ? Fences.Rail : Fences.DryStone, i / 20 % 3 == 0 ? 7.5f : -7.5f, 90, 0.2f);
        }
    }
}
