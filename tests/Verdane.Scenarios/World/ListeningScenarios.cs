namespace Verdane.Scenarios;

/// <summary>Games to listen to: with VERDANE_SOUNDS set to a folder they leave their tapes there.</summary>
public class ListeningScenarios
{
    private const int Attackers = 10;

    private static BackgroundMusicController Music => Stage.Find<BackgroundMusicController>()!;

    /// <summary>Far from where the player arrived, where a headset's player object stays.</summary>
    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Phone)]
    [InlineData(BuildKind.Vr)]
    public Task AFightHasItsMusicAndShotsAreHeardWhereTheyFall(BuildKind build) => Scenario.Run(Alone(build), async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        await game.Until(() => Vector3.Distance(game.Position, EnemySteps.Arena) < 6);
        var gun = game.Setup.Build == BuildKind.Vr
            ? (FirearmBehavior)game.Player.Inventory.DominantHandItem!
            : await game.DrawPistol();

        game.Tape($"fight-{game.Setup.Build}");
        await game.Seconds(3);
        for (var number = 0; number < Attackers; number++)
            EnemySteps.Summon(EnemyTemplates.Basic, game.Position + Quaternion.FromYaw(number * 36) * Vector3.Forward * 9, level: 4);

        var (end, shots, musicBegan) = (Time.Now + 35, 0, 0f);
        var begin = Time.Now;
        while (Time.Now < end && ZombieManager.Instance.Enemies.Any(enemy => enemy.IsAlive))
        {
            await Shoot(game, gun);
            shots += IsShotHeard() ? 1 : 0;
            if (musicBegan == 0 && Music.CurrentMusic == MusicCategory.Battle)
                musicBegan = Time.Now - begin;
        }

        Assert.True(shots > 5, $"{shots} shots were heard.");
        Assert.InRange(musicBegan, 3, 8);
        game.Tape("rest");
    });

    private static async Task Shoot(PlayedGame game, FirearmBehavior gun)
    {
        if (game.Setup.Build != BuildKind.Vr)
        {
            await game.HoldUse(0.4f);
            return;
        }

        if (gun.BulletsInMag == 0)
            await game.Hold(Key.R, until: () => gun.BulletsInMag > 0 && !game.Headset.Left.IsBusy, timeout: 8);
        var nearest = ZombieManager.Instance.Enemies.Where(enemy => enemy.IsAlive).MinBy(game.DistanceTo);
        if (nearest is null)
            return;
        game.Headset.Head.LookAt(() => nearest.Transform.Position + Vector3.Up * 1.2f);
        await game.Seconds(0.3f);
        await game.Press(Inputs.Mouse.Left);
    }

    private static bool IsShotHeard() => Stage.FindAll<SoundSource>().Exists(source =>
        source.IsPlaying && FirearmSounds.Pistol.Contains(source.Clip)
        && Vector3.Distance(source.Transform.Position, PlayerIdentity.LocalPlayerInstance!.MovementTransformRoot.Position) < 2);

    private static GameSetup Alone(BuildKind build) => new() { Build = build, HasRelay = false };
}
