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
            game.Tell(HonestGame.BegunTopic(number), attacks[number].Name);
            var view = HostileView.Parse(await game.Hear(HonestGame.ViewTopic(number)));
            var crew = new HostileCrew(game, number, room, view);
            await crew.Join();
            await attacks[number].Play(crew);
            crew.Leave();
            game.Tell(HonestGame.LeftTopic(number), $"{crew}");
            for (var peer = 0; peer < 2; peer++)
            {
                if (PlayerReport.Parse(await game.Hear(HonestGame.ResultTopic(number, peer))).ThrownOut is not null)
                    return;
            }
        }

        game.Tell(HonestGame.BegunTopic(number));
    }
}
