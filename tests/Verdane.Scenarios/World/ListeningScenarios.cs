/*
 * Plays a fight on the desktop and headset builds and checks that battle music starts in time and
 * that shots sound near the player. The scenario rings the player with enemies, then repeats one
 * round: find the nearest living enemy, shoot at it, listen. What the rounds gather is judged
 * after the fight, so a single unheard shot fails nothing.
 */
namespace Verdane.Scenarios;

/// <summary>A fight to listen to: with VERDANE_SOUNDS set to a folder, its tape is left there.</summary>
public class ListeningScenarios
{
    private const int Attackers = 10;

    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Vr)]
    public Task AFightHasItsMusicAndShotsAreHeardWhereTheyFall(BuildKind build) =>
        Scenario.Run(new GameSetup { Build = build, HasRelay = false }, async game =>
    {
        // Far from where the player arrived, as the object that stands for one in a headset stays there.
        await game.PlaySolo();
        await game.EnterArena();
        var pistol = game.Setup.Build == BuildKind.Vr
            ? (FirearmBehavior)game.Player.Inventory.DominantHandItem!
            : await game.DrawPistol();

        game.Tape($"fight-{game.Setup.Build}");
        await game.Seconds(3);
        // Ten enemies at steps of 36 degrees close a circle of 9 units around the player; number
        // 3, for example, stands at yaw 108.
        for (var number = 0; number < Attackers; number++)
            EnemySteps.Summon(EnemyTemplates.Basic, game.Position + Quaternion.FromYaw(number * 36) * Vector3.Forward * 9, level: 4);

        var music = Stage.Find<BackgroundMusicController>()!;
        // Starting from float.MaxValue makes a fight without battle music fail the range check at
        // the end, and the minimum keeps the first moment it was noticed.
        var (start, musicAfter, shots) = (Time.Now, float.MaxValue, 0);
        while (Time.Now < start + 35 && FindNearest(game) is { } enemy)
        {
            await Shoot(game, pistol, enemy);
            shots += IsShotHeard(game.Position) ? 1 : 0;
            if (music.CurrentMusic == MusicCategory.Battle)
                musicAfter = MathF.Min(musicAfter, Time.Now - start);
        }

        Assert.True(shots > 5, $"{shots} shots were heard.");
        Assert.InRange(musicAfter, 3, 6);
    });

    private static EnemyStats? FindNearest(PlayedGame game) =>
        ZombieManager.Instance.Enemies.Where(enemy => enemy.IsAlive).MinBy(game.DistanceTo);

    private static async Task Shoot(PlayedGame game, FirearmBehavior pistol, EnemyStats enemy)
    {
        if (game.Setup.Build == BuildKind.Vr)
        {
            if (pistol.BulletsInMag == 0)
                await game.Hold(Key.R, until: () => pistol.BulletsInMag > 0 && !game.Headset.Left.IsBusy, timeout: 8);
            game.Headset.Head.LookAt(() => enemy.Transform.Position + Vector3.Up * 1.2f);
            await game.Seconds(0.3f);
        }

        await game.UseHeld(0.1f);
    }

    /// <summary>
    /// The clip alone isn't enough: the source must be playing within 2 units of the player, so a
    /// shot left sounding elsewhere doesn't count.
    /// </summary>
    private static bool IsShotHeard(Vector3 player) => Stage.FindAll<SoundSource>().Exists(source =>
        source.IsPlaying && FirearmSounds.Pistol.Contains(source.Clip) && Vector3.Distance(source.Transform.Position, player) < 2);
}
