namespace Verdane.Scenarios;

/// <summary>Getting the local player about the island.</summary>
public static class Travel
{
    private const float CornerRadius = 0.5f;

    private static readonly Vector3 Chest = Vector3.Up * 1.3f;

    extension(PlayedGame game)
    {
        public Vector3 Position => game.Player.MovementTransformRoot.Position;

        /// <summary>Puts the player on the nearest walkable ground, and waits for the triggers there to notice.</summary>
        public async Task TeleportTo(Vector3 position, Vector3? facing = null)
        {
            Assert.True(WalkWorld.TryNearest(position, radius: 6, out var ground), $"There is no ground near {position}.");
            await game.Until(() => game.Player.characterController.IsLive);
            game.Player.MoveToPosition(ground + Vector3.Up * 0.05f);
            if (facing is { } point)
                game.Player.RotateTo(Quaternion.FromYaw((point - ground).Yaw));
            await game.Seconds(0.25f);
        }

        /// <summary>A quiet stretch of level ground, clear for twelve metres to the east and to the west. Faces east.</summary>
        public Task TeleportToOpenGround()
        {
            var spot = Island.ClearSpots(Places.Camp.Center, radius: 70, count: 400).First(IsQuietAndOpen);
            return game.TeleportTo(spot, facing: spot + Vector3.Right);
        }

        /// <summary>Stands this far from something, on a side with a clear way to it, facing it.</summary>
        public Task TeleportBeside(Vector3 target, float distance = 1.2f)
        {
            var sides = Enumerable.Range(0, 12).Select(step => target + Quaternion.FromYaw(step * 30) * Vector3.Back * distance);
            return game.TeleportTo(sides.FirstOrDefault(side => IsOpen(side, target), target + Vector3.Back * distance), target);
        }

        /// <summary>Walks there with the stick, round whatever is in the way.</summary>
        public Task WalkTo(Vector3 destination, float within = 1, float timeout = 90) =>
            game.WalkUntil(destination, () => (destination - game.Position).Flat.Length() <= within, timeout);

        /// <summary>Pushes the stick towards the next corner of the way there, and leaves it so.</summary>
        public void Head(Vector3 destination) => Steer(game, new Route(), destination);

        public async Task WalkUntil(Vector3 destination, Func<bool> isDone, float timeout = 90)
        {
            var route = new Route();
            await game.Until(Step, timeout, $"the walk towards {destination} ends");
            game.Push(default);
            await game.Frames(2);

            bool Step()
            {
                Steer(game, route, destination);
                return isDone();
            }
        }
    }

    private static bool IsQuietAndOpen(Vector3 spot) =>
        Vector3.Distance(spot, Places.Camp.Center) > Places.Camp.Radius + 16
        && Island.Anchors(AnchorKind.Enemies).All(area => Vector3.Distance(area.Position, spot) > area.Radius + 25)
        && Enumerable.Range(-12, 25).Select(step => spot + Vector3.Right * step)
            .All(point => Island.IsClear(point) && MathF.Abs(Island.OnGround(point).Y - spot.Y) < 0.6f);

    private static bool IsOpen(Vector3 side, Vector3 target) =>
        WalkWorld.TryNearest(side, radius: 1.5f, out var ground)
        && (ground - side).Flat.Length() < 0.2f
        && !Probe.CastLine(ground + Chest, Vector3.Lerp(side, target, 0.7f) + Chest, out _, CollisionLayers.Scenery, false);

    private static void Steer(PlayedGame game, Route route, Vector3 destination)
    {
        var here = game.Position;
        var corner = destination;
        if (WalkWorld.FindRoute(here, destination, route) != RouteStatus.Invalid)
        {
            var corners = Enumerable.Range(0, route.CornerCount).Select(index => route[index]);
            corner = corners.FirstOrDefault(point => (point - here).Flat.Length() > CornerRadius, destination);
        }

        // Up on the screen is foreshortened by the camera's pitch.
        var view = Camera.Main!.Transform;
        var way = (corner - here).Flat;
        var up = view.Up.Flat;
        game.Push(new Vector2(Vector3.Dot(way, view.Right), Vector3.Dot(way, up) / up.LengthSquared()).Normalized);
    }
}
