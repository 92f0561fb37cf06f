using System.Net;

namespace Verdane.Scenarios;

/// <summary>The modified game. It never enters the island, and tries one attack after another on those who play there.</summary>
public static class HostileGame
{
    /// <summary>How much longer an attack may go on while it has a friend's game send more than the relay forgives for long.</summary>
    private const int Patience = 10;

    public static async Task Play(PlayedGame game)
    {
        await game.ReachMenu();
        var room = await game.Hear(HonestGame.RoomTopic);
        var attacks = Attack.All;
        var setup = game.Setup;
        if (setup.Attacks.Length > 0)
            attacks = attacks.FindAll(attack => setup.Attacks.Split(',').Any(attack.Name.Contains));

        var number = setup.FirstAttack;
        for (; number < attacks.Count; number += setup.AttackStep)
        {
            game.Tell(HonestGame.BegunTopic(number), attacks[number].Name);
            var view = HostileView.Parse(await game.Hear(HonestGame.ViewTopic(number)));
            game.Line!.Source = setup.SharesAddress ? GameProcess.AddressOf(0) : new IPAddress([127, 0, 2, (byte)(1 + number % 250)]);
            using (var crew = new HostileCrew(room, view, elapsed => IsOver(game, number, elapsed)))
            {
                await crew.Join();
                await attacks[number].Play(crew);
            }

            game.Tell(HonestGame.LeftTopic(number));
            for (var peer = 0; peer < 2; peer++)
            {
                if (AttackResult.Parse(await game.Hear(HonestGame.ResultTopic(number, peer))).ThrownOut is not null)
                    return;
            }
        }

        game.Tell(HonestGame.BegunTopic(number));
    }

    private static bool IsOver(PlayedGame game, int number, float elapsed) =>
        elapsed > game.Setup.PlaySeconds * (game.HasHeard(HonestGame.StrainedTopic(number)) ? Patience : 1);
}
