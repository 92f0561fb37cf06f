/*
 * Passes a crowded room from one player to another and checks that nothing gets lost. Host, Heir
 * and Drop are three roles that run side by side and are ordered by messages alone. Drop fills the
 * room over many lines and leaves once the host has seen everything, and "full" then lets the heir
 * in. After "joined" the host adds enemies, chests and falling things, sends its count with
 * "leaving" and goes. The heir becomes master, lets things settle and compares its own count with
 * that one.
 */
using System.Net;
using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>
/// Somebody joins a host in a room where hundreds of things lie about that others have left. Then the host leaves too, and all that is on the
/// island passes to the newcomer: enemies, chests, bags, and things that are still falling.
/// </summary>
public static class FullIsland
{
    public const int Players = 3;

    private const int Droppers = 30;
    private const int DroppedByEach = 15;
    private const int Enemies = 40;
    private const int Chests = 15;
    private const int Falling = 10;
    private const float Settling = 15;

    public static string ResultTopic(int peer) => $"island-{peer}";

    public static async Task Host(PlayedGame game)
    {
        await game.MeetInRoom(players: 1);
        EnemySteps.Quieten();
        await game.TeleportTo(TownHorde.Square);
        game.CannotBeHurt();
        var gauge = new GameGauge(game);
        game.Drop(GameItems.Gears);
        await game.Seconds(1);
        game.Tell("view", HostileView.Take(game).ToString());
        game.Tell("room", game.Player.Runner.RoomInfo!.Name);
        gauge.Begin();
        await game.Hear("dropped");
        // The droppers make 30 * 15 = 450 things. Asking for more than that includes the one the
        // host has dropped itself.
        await game.Until(() => Stage.FindAll<NetworkItemController>().Count > Droppers * DroppedByEach, timeout: 60);
        game.Tell("seen");
        // The droppers have to be gone before the heir is let in, so that what lies about has been
        // left by others.
        await game.Until(() => game.Player.Runner.Players.Count == 1, timeout: 60);
        await game.Seconds(2);
        game.Tell("full");
        await game.Hear("joined");

        Fill(game);
        await game.Seconds(2);
        // They start 20 to 29 units up and get only 0.3 seconds, so they are still in the air when
        // the host counts and leaves.
        for (var thing = 0; thing < Falling; thing++)
            ItemPrefabsCollection.Instance.InstantiateContainerForObject(GameItems.Ruby.Id, 1, new Pose(game.Position + Vector3.Up * (20 + thing)));
        await game.Seconds(0.3f);
        gauge.End();
        game.Tell(ResultTopic(0), gauge.Report(game.Player.Runner).ToString());
        game.Tell("leaving", Count().ToString());
        LobbyManager.Instance.LeaveSession();
        await game.Hear(ResultTopic(1));
    }

    public static async Task Heir(PlayedGame game)
    {
        await game.ReachMenu();
        await game.Hear("full");
        await game.MeetInRoom();
        EnemySteps.Quieten();
        game.CannotBeHurt();
        await game.TeleportTo(TownHorde.Square);
        var gauge = new GameGauge(game);
        gauge.Begin();
        await game.Until(() => Stage.FindAll<NetworkItemController>().Count > Droppers * DroppedByEach, timeout: 60);
        game.Tell("joined");
        var before = await game.Hear("leaving");
        await game.Until(() => game.Player.Runner.IsMaster, timeout: 60);
        // Gives the falling things time to land under the new master before they are counted.
        await game.Seconds(Settling);
        gauge.End();
        // The counts are compared as text, since that is how the host sends them, for instance
        // (40, 15, 461), with 461 = 450 + 1 + 10.
        List<string> losses = [.. before == Count().ToString() ? [] : new[] { $"{before} became {Count()}" }];
        game.Tell(ResultTopic(1), gauge.Report(game.Player.Runner, losses: losses).ToString());
    }

    /// <summary>Stands in for many who have each dropped as much as anybody can.</summary>
    public static async Task Drop(PlayedGame game)
    {
        await game.ReachMenu();
        var view = HostileView.Parse(await game.Hear("view"));
        var room = await game.Hear("room");
        var container = new ForeignTemplate(NetSettings.Templates.All.Single(static template => template.Name == "ItemContainer"));
        var lines = new List<HostileLine>();
        for (var dropper = 0; dropper < Droppers; dropper++)
        {
            // Set before the line is made, so that each dropper has an address of its own.
            game.Line!.Source = new IPAddress([127, 0, 3, (byte)(dropper + 1)]);
            var line = new HostileLine(room);
            lines.Add(line);
            // The earlier lines are updated along with the new one, or they would fall silent
            // while it connects.
            await game.Until(() =>
            {
                lines.ForEach(static line => line.Update());
                return line.Player != 0;
            });
            // Thirty droppers 12 degrees apart make a full circle, each with a row from 5 to 33
            // units out, so no two things share a spot.
            for (var thing = 0; thing < DroppedByEach; thing++)
                container.Spawn(line, view, view.Spot + Quaternion.FromYaw(dropper * 12) * Vector3.Forward * (5 + thing * 2));
        }

        game.Tell("dropped");
        await game.Until(() =>
        {
            lines.ForEach(static line => line.Update());
            return game.HasHeard("seen");
        });
        foreach (var line in lines)
        {
            line.Dispose();
            await game.Seconds(0.2f);
        }
    }

    private static void Fill(PlayedGame game)
    {
        var area = Nearby.Nearest<RandomEnemySpawner>(game.Position);
        for (var enemy = 0; enemy < Enemies; enemy++)
        {
            var spot = game.Position + Quaternion.FromYaw(enemy * 9) * Vector3.Forward * 13;
            // Where no ground is found the enemy is left out. There may be fewer than 40, which
            // does no harm because only the counts before and after are compared.
            if (WalkWorld.TryNearest(spot, radius: 6, out var ground))
                new EnemySpawnRecord(5, ground, ground, Radius: 100) { Spawner = area }.Spawn(game.Player.Runner, EnemyTemplates.Basic.Get<Enemy>());
        }

        for (var chest = 0; chest < Chests; chest++)
        {
            // Even numbers are chests and odd ones bags, so 15 make 8 and 7.
            var template = chest % 2 == 0 ? StorageTemplates.Chest : StorageTemplates.PlayerBag;
            var place = game.Position + Quaternion.FromYaw(chest * 24) * Vector3.Forward * 10;
            game.Player.Runner.Spawn(
                template.Get<NetworkedStorageItemsController>(),
                place,
                beforeSpawn: bag => bag.InitNetworkState([new(GameItems.Emerald.Id, 1, RarityType.Rare)], 0, place, Quaternion.Identity));
        }
    }

    /// <summary>
    /// Used by both host and heir, so that the two counts follow the same rule: only living enemies
    /// and spawned chests, but all things found.
    /// </summary>
    private static (int Enemies, int Chests, int Things) Count() => (
        ZombieManager.Instance.Enemies.Count(static enemy => enemy.IsAlive),
        Stage.FindAll<NetworkedStorageItemsController>().Count(static chest => chest.IsSpawned),
        Stage.FindAll<NetworkItemController>().Count);
}
