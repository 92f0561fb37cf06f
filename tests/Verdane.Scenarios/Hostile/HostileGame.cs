namespace Verdane.Scenarios;

/// <summary>The modified game. It never enters the island, and tries one attack after another on those who play there.</summary>
public static class HostileGame
{
    public static async Task Play(PlayedGame game)
    {
        await game.ReachMenu();
        var room = await game.Hear(HonestGame.RoomTopic);
        var wanted = game.Setup.Attacks.Split(',');
        var attacks = Attack.All.FindAll(attack => wanted.Any(attack.Name.StartsWith));
        var number = game.Setup.FirstAttack;
        for (; number < attacks.Count; number += game.Setup.AttackStep)
        {
            var attack = attacks[number];
            game.Tell(HonestGame.BegunTopic(number), attack.Name);
            var view = HostileView.Parse(await game.Hear(HonestGame.ViewTopic(number)));
            var crew = new HostileCrew(game, number, room, view, attack.Connections);
            await crew.Join();
            await attack.Play(crew);
            crew.Leave();
            if (attack.Lingers && crew.HasActed)
                game.Tell(HonestGame.LingersTopic(number));
            game.Tell(HonestGame.LeftTopic(number), $"{crew}");
            for (var peer = 0; peer < 2; peer++)
            {
                if (PlayerReport.Parse(await game.Hear(HonestGame.ResultTopic(number, peer))).EndsRoom)
                    return;
            }
        }

        game.Tell(HonestGame.BegunTopic(number));
    }
}
