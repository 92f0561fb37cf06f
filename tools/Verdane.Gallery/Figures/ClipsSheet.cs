using Verdane.Content.Clips;
using Verdane.Content.Models;

namespace Verdane.Gallery;

/// <summary>Film strips of the clips that players see most.</summary>
internal sealed class ClipsSheet : ISheet
{
    /// <summary>Plain rods along the two axes that held things point in, to show where a grip aims them.</summary>
    private static readonly Model Barrel = new("Barrel", m => m.Box(0.04f, 0.07f, 0.9f, Palette.Gunmetal).At(0, 0.07f, 0.18f));

    private static readonly Model Club = new("Club", m => m.Cone(0.018f, 0.95f, Palette.WoodLight, 6, 0.04f).At(0, -0.15f, 0));

    public string Name => "clips";

    public void Draw(Studio studio)
    {
        var lineUp = new LineUp(studio);
        lineUp.Save("Gaits", Gaits(lineUp), columns: 2);
        lineUp.Save("Combat", Combat(lineUp), columns: 2);
        lineUp.Save("Attacks", Attacks(lineUp), columns: 2);
        lineUp.Save("Falls", Falls(lineUp), columns: 2);
        lineUp.Save("Camp", Camp(lineUp), columns: 2);
    }

    private static IEnumerable<Texture> Gaits(LineUp lineUp)
    {
        foreach (var gait in (MotionClip[])[MovementClips.Walk, MovementClips.Run, MovementClips.Sprint, MovementClips.Strafes[3]])
            yield return lineUp.Film(Person(gait), yaw: 90);
        yield return lineUp.Film(Zombie(EnemyClips.Basic.Walks[1]));
        yield return lineUp.Film(new(Zombies.Sprinter, EnemyClips.Sprinter.Runs[0]), frames: 6);
        yield return lineUp.Film(new(Beasts.Deer, BeastClips.Deer.Runs[0]), 2.8f, frames: 6);
        yield return lineUp.Film(new(Zombies.Crawler, EnemyClips.Crawler.Chases[0]), frames: 5);
    }

    private static IEnumerable<Texture> Combat(LineUp lineUp)
    {
        foreach (var gun in (GunMoves[])[GunClips.Pistol, GunClips.Rifle])
        {
            Sitter[] poses = [Person(gun.Hold), Person(gun.Aim), Person(gun.Fire, 0.2f), .. Person(gun.Reload).At(0.2f, 0.4f, 0.8f)];
            yield return lineUp.Strip(poses.Select(pose => pose.Holding(Barrel)));
        }

        foreach (var swing in MeleeClips.Swings)
            yield return lineUp.Strip(Person(swing).Holding(Club).At(0, 0.27f, 0.36f, 0.42f, 0.56f, 0.8f), 2.4f);
        yield return lineUp.Strip([.. Person(BowClips.Draw).At(0, 0.3f, 1), .. Person(ItemClips.Throw).At(0, 0.3f, 0.5f)], yaw: 100);
    }

    private static IEnumerable<Texture> Attacks(LineUp lineUp)
    {
        Sitter[] attackers =
        [
            Zombie(EnemyClips.Basic.Attacks[0]),
            Zombie(EnemyClips.Basic.Alarm),
            new(Zombies.Spitter, EnemyClips.Spitter.Shoot!),
            new(Zombies.Crawler, EnemyClips.Crawler.Attacks[2]),
            new(Zombies.Colossus, EnemyClips.Colossus.Attacks[2]),
            new(Zombies.Prisoner, EnemyClips.Prisoner.Attacks[2]),
            new(Beasts.Bear, BeastClips.Bear.Attacks[0]),
            new(Beasts.Boar, BeastClips.Boar.Attacks[0]),
        ];
        return attackers.Select((sitter, i) => lineUp.Strip(sitter.At(0.15f, 0.36f, 0.48f, 0.6f, 0.8f), i < 4 ? 2.4f : 3.8f, 120));
    }

    private static IEnumerable<Texture> Falls(LineUp lineUp)
    {
        foreach (var fall in (DeathFall[])[DeathFall.Back, DeathFall.BackHard, DeathFall.Forward, DeathFall.LeftHard])
            yield return lineUp.Film(Zombie(EnemyClips.Basic.Deaths[(int)fall]), 3, frames: 6);
        yield return lineUp.Film(Zombie(EnemyClips.Basic.Rise), 2.8f, frames: 6);
        yield return lineUp.Film(new(Beasts.Stag, BeastClips.Stag.Deaths[0]), 3, 140, 4);
    }

    private static IEnumerable<Texture> Camp(LineUp lineUp)
    {
        foreach (var chores in ChoreClips.All.Chunk(5))
            yield return lineUp.Strip(chores.SelectMany(chore => Person(chore).Holding(Club).At(0.1f, 0.55f)), 2.6f, 125);
        yield return lineUp.Film(Person(CampfireClips.SitDown), frames: 6);
        yield return lineUp.Film(Person(LobbyClips.Idle), 1.6f, 160, 5);
        MotionClip[] pastimes =
        [
            SocialClips.Greeting, SocialClips.Talking[0], SocialClips.Dancing, SocialClips.Yawning, SocialClips.Arguing,
            SocialClips.Texting, SocialClips.WallLeaning, SocialClips.LeaningHand,
        ];
        yield return lineUp.Strip(pastimes.Select(clip => Person(clip, 0.3f)));
    }

    private static Sitter Person(MotionClip clip, float progress = 0) => new(People.Riley, clip, progress);

    private static Sitter Zombie(MotionClip clip) => new(Zombies.Basic[3], clip);
}
