using Verdane.Content.Clips;
using Verdane.Content.Models;

namespace Verdane.Gallery;

/// <summary>Film strips of the clips that players see most.</summary>
internal sealed class ClipsSheet : ISheet
{
    private static readonly Model Gun = new("Gun", m => m.Box(0.04f, 0.07f, 0.9f, Palette.Gunmetal).At(0, 0.07f, 0.18f));
    private static readonly Model Club = new("Club", m => m.Cone(0.018f, 0.95f, Palette.WoodLight, 6, 0.04f).At(0, -0.15f, 0));

    public string Name => "clips";

    public void Draw(Studio studio)
    {
        var lineUp = new LineUp(studio);
        var (zombie, moves) = (Zombies.Basic[0], EnemyClips.Basic);
        Texture Film(Sitter sitter, float height = 2.3f, float yaw = 110, int frames = 8) =>
            lineUp.Strip(sitter.At([.. Enumerable.Range(0, frames).Select(frame => frame / (frames - (sitter.Clip.Loops ? 0f : 1)))]), height, yaw);
        Texture Stills(IEnumerable<Sitter> sitters) => lineUp.Strip(sitters, 2.4f, 125);

        lineUp.Save("Gaits", () =>
        [
            Film(Person(MovementClips.Walk), yaw: 90), Film(Person(MovementClips.Run), yaw: 90), Film(Person(MovementClips.Sprint), yaw: 90),
            Film(Person(MovementClips.Strafes[2]), yaw: 180), Film(new(zombie, moves.Walks[1])), Film(new(Zombies.Sprinter, EnemyClips.Sprinter.Runs[0])),
            Film(new(Beasts.Deer, BeastClips.Deer.Runs[0]), 2.8f, 90, 6), Film(new(Zombies.Crawler, EnemyClips.Crawler.Chases[0]), frames: 5),
        ], 2);
        lineUp.Save("Combat", () =>
        [
            Stills(((GunMoves[])[GunClips.Pistol, GunClips.Rifle]).SelectMany(gun => (MotionClip[])[gun.Hold, gun.Aim, gun.Fire, gun.Reload])
                .Select(clip => Person(clip, 0.2f).Holding(Gun))),
            Film(Person(GunClips.Rifle.Reload).Holding(Gun), yaw: 140),
            .. MeleeClips.Swings.Select(swing => Stills(Person(swing).Holding(Club).At(0, 0.27f, 0.36f, 0.42f, 0.56f, 0.8f))),
            Stills([.. Person(BowClips.Draw).At(0, 0.3f, 1), .. Person(ItemClips.Throw).At(0, 0.3f, 0.5f), Person(ItemClips.Eat, 0.3f), Person(ItemClips.Drink, 0.5f)]),
            Film(new(zombie, moves.Attacks[0])), Film(new(zombie, moves.Alarm), yaw: 150),
        ], 2);
        lineUp.Save("Falls", () =>
        [
            .. ((DeathFall[])[DeathFall.Back, DeathFall.BackHard, DeathFall.Forward, DeathFall.RightHard])
                .Select(fall => Film(new(zombie, moves.Deaths[(int)fall]), 3, frames: 6)),
            Film(new(zombie, moves.Rise), 2.8f, frames: 6), Film(new(Beasts.Bear, BeastClips.Bear.Deaths[0]), 3, 140, 4),
            Stills(moves.IdleActions.Select(clip => new Sitter(zombie, clip, 0.2f))),
            Stills([new(Beasts.Deer, BeastClips.Deer.IdleActions[0], 0.5f), new(Beasts.Bear, BeastClips.Bear.Alarm, 0.4f), .. new Sitter(Beasts.Rabbit, BeastClips.Rabbit.Runs[0]).At(0, 0.3f, 0.6f)]),
        ], 2);
        lineUp.Save("Camp", () =>
        [
            .. ChoreClips.All.Skip(3).Take(8).Chunk(4).Select(row => Stills(row.SelectMany(clip => Person(clip).Holding(Club).At(0.1f, 0.55f)))),
            Stills([.. ChoreClips.All.Take(3).Select(clip => Person(clip)), .. Person(FishingClips.Cast).Holding(Gun).At(0.4f, 1)]),
            Film(Person(CampfireClips.SitDown), frames: 6), Film(Person(CampfireClips.StartBaking).Holding(Gun), yaw: 140, frames: 6),
            Stills(((MotionClip[])[SocialClips.Greeting, SocialClips.Talking[0], SocialClips.Dancing, SocialClips.Yawning, SocialClips.Arguing,
                SocialClips.Texting, SocialClips.WallLeaning, SocialClips.LeaningHand]).Select(clip => Person(clip, 0.3f))),
        ], 2);
    }

    private static Sitter Person(MotionClip clip, float progress = 0) => new(People.Mike, clip, progress);
}
