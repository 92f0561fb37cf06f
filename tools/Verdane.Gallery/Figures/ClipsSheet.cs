/*
 * Draws strips of people, zombies and beasts partway through their clips and saves them as five
 * pictures. Draw makes one LineUp, which lays the ground, and hands it to a method for each
 * picture. Those methods return lazy sequences, so a strip is shot only when LineUp.Save runs
 * through them, which it does only for a name the studio wants. Person and Zombie make the usual
 * sitters, and Sitter's Holding and At add props and moments before LineUp shoots the row.
 */
namespace Verdane.Gallery;

/// <summary>Film strips of the clips that players see most.</summary>
internal sealed class ClipsSheet : ISheet
{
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
        // Film divides a looping clip by the frame count, so 8 frames fall at 0, 0.125 and on to
        // 0.875, and the last does not repeat the first. A clip that doesn't loop is divided by 7
        // instead, so its end is shown.
        foreach (var gait in (MotionClip[])[MovementClips.Walk, MovementClips.Run, MovementClips.Sprint, MovementClips.Strafes[3]])
            yield return lineUp.Film(Person(gait), yaw: 90);
        yield return lineUp.Film(Zombie(EnemyClips.Basic.Walks[1]));
        yield return lineUp.Film(new(Zombies.Sprinter, EnemyClips.Sprinter.Runs[0]), frames: 6);
        // Fewer frames leave more room for a long body, because Strip spreads a row over height *
        // 3.4 metres: 2.8 * 3.4 / 6 puts the deer 1.59 m apart, against 0.98 m for the people
        // above.
        yield return lineUp.Film(new(Beasts.Deer, BeastClips.Deer.Runs[0]), 2.8f, frames: 6);
        yield return lineUp.Film(new(Zombies.Crawler, EnemyClips.Crawler.Chases[0]), frames: 5);
    }

    private static IEnumerable<Texture> Combat(LineUp lineUp)
    {
        (GunMoves, Model)[] guns =
        [
            (GunClips.Pistol, WeaponModels.Pistol), (GunClips.Rifle, WeaponModels.AssaultRifle),
            (GunClips.Shotgun, WeaponModels.PumpShotgun),
        ];
        foreach (var (gun, model) in guns)
        {
            // Six poses for each gun: hold and aim at their start, the shot a tenth of the way in,
            // and three moments of the reload. The model is added to all six below, so they must
            // all be poses of the same weapon.
            Sitter[] poses = [Person(gun.Hold), Person(gun.Aim), Person(gun.Fire, 0.1f), .. Person(gun.Reload).At(0.24f, 0.4f, 0.8f)];
            yield return lineUp.Strip(poses.Select(pose => pose.Holding(model)), 1.6f, 110, centre: 1.2f);
        }

        // Holding comes before At, so each of the six copies builds the figure with its own axe.
        // The moments crowd together between 0.27 and 0.42, where they show more of the swing than
        // even steps would.
        foreach (var swing in MeleeClips.Swings)
            yield return lineUp.Strip(Person(swing).Holding(WeaponModels.FireAxe).At(0, 0.27f, 0.36f, 0.42f, 0.56f, 0.8f), 2.4f, 125);

        Sitter[] archery = [Person(BowClips.Hold), .. Person(BowClips.Draw).At(0, 0.3f, 1), Person(BowClips.Release, 0.5f)];
        // The bow goes in the left hand, so the socket has to be named; Holding uses the right
        // hand by default.
        yield return lineUp.Strip(archery.Select(pose => pose.Holding(WeaponModels.HuntingBow, FigureSockets.LeftHand)), yaw: 100);
        yield return lineUp.Strip(
        [
            .. Person(ItemClips.Throw).Holding(WeaponModels.Molotov).At(0, 0.3f),
            Person(ItemClips.Eat, 0.3f).Holding(FoodModels.Apple),
            Person(ItemClips.Drink, 0.5f).Holding(FoodModels.Canteen),
            Person(ItemClips.DetectorSweep).Holding(ToolModels.MetalDetector),
            Person(FishingClips.Wait).Holding(ToolModels.FishingRod),
        ], yaw: 110);
    }

    private static IEnumerable<Texture> Attacks(LineUp lineUp)
    {
        // The order matters, because the framing below goes by index. Spitter's Shoot is nullable
        // and the ! only quiets the compiler: without a clip, Sitter.Place would fail when it
        // reads the length.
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
        // The first four attackers are framed at 2.4 m and the larger ones after them at 3.8 m. A
        // new attacker must go on the right side of index 4, or the limit must move with it.
        return attackers.Select((sitter, i) => lineUp.Strip(sitter.At(0.15f, 0.36f, 0.48f, 0.6f, 0.8f), i < 4 ? 2.4f : 3.8f, 120));
    }

    private static IEnumerable<Texture> Falls(LineUp lineUp)
    {
        // Each value is cast to an index into Deaths, so the order of DeathFall must match the
        // order of the clips in that list.
        foreach (var fall in (DeathFall[])[DeathFall.Back, DeathFall.BackHard, DeathFall.Forward, DeathFall.LeftHard])
            yield return lineUp.Film(Zombie(EnemyClips.Basic.Deaths[(int)fall]), 3, frames: 6);
        yield return lineUp.Film(Zombie(EnemyClips.Basic.Rise), 2.8f, frames: 6);
        yield return lineUp.Film(new(Beasts.Stag, BeastClips.Stag.Deaths[0]), 3, 140, 4);
    }

    private static IEnumerable<Texture> Camp(LineUp lineUp)
    {
        (MotionClip Clip, Model Tool)[] chores =
        [
            (ChoreClips.ChoppingTree, WeaponModels.FireAxe), (ChoreClips.ChoppingLog, WeaponModels.FireAxe),
            (ChoreClips.Digging, ToolModels.Shovel), (ChoreClips.Pickaxe, WeaponModels.Pickaxe),
            (ChoreClips.Forging, ToolModels.Hammer), (ChoreClips.WrenchingLow, ToolModels.Wrench),
            (ChoreClips.HammeringHigh, ToolModels.Hammer), (ChoreClips.HammeringLow, ToolModels.Hammer),
        ];
        // Eight chores make two strips of four, and each chore stands there twice, at 0.55 and
        // then at 0.05 of its clip, so a strip holds eight figures.
        foreach (var row in chores.Chunk(4))
            yield return lineUp.Strip(row.SelectMany(chore => Person(chore.Clip).Holding(chore.Tool).At(0.55f, 0.05f)), 2.6f, 115);
        yield return lineUp.Strip(ChoreClips.All.Take(3).Select(clip => Person(clip)), yaw: 125);
        yield return lineUp.Film(Person(CampfireClips.SitDown), frames: 6);
        yield return lineUp.Film(Person(LobbyClips.Idle), 1.6f, 160, 5);
        MotionClip[] pastimes =
        [
            SocialClips.Greeting, SocialClips.Saluting, SocialClips.Bowing, SocialClips.Beckoning, SocialClips.Talking[0],
            SocialClips.Dancing, SocialClips.Yawning, SocialClips.Arguing, SocialClips.WallLeaning, SocialClips.LeaningHand,
        ];
        // Ten pastimes and the phone make eleven figures in one strip, only 2.2 * 3.4 / 11 = 0.68
        // m apart. Each further clip narrows that gap.
        yield return lineUp.Strip([.. pastimes.Select(clip => Person(clip, 0.3f)), Person(SocialClips.Texting).Holding(ToolModels.Phone)]);
    }

    /// <summary>
    /// Progress is a fraction of the clip, not seconds. Film and At replace it, so it counts only
    /// for a sitter that goes straight into a strip.
    /// </summary>
    private static Sitter Person(MotionClip clip, float progress = 0) => new(People.Riley, clip, progress);

    private static Sitter Zombie(MotionClip clip) => new(Zombies.Basic[3], clip);
}
