/*
 * Shows the cast of the game in rows, with close-ups, clothes and a crowd. Draw passes one LineUp
 * to a method for each picture, and LineUp.Save runs through the lazy result only if the studio
 * wants that name. The tables of specials and animals pair a figure with its moves, which Chasing
 * and Attacking turn into sitters; Dressed and Wild build theirs with functions of their own.
 * Crowd also needs the studio, since it switches between day and night while its pictures are
 * being taken.
 */
namespace Verdane.Gallery;

/// <summary>Every person and creature, mid-stride and mid-attack, close up and from the game's camera.</summary>
internal sealed class FiguresSheet : ISheet
{
    /// <summary>
    /// Each set of moves needs at least one chase and one attack, because Chasing and Attacking
    /// take the first of each.
    /// </summary>
    private static readonly (Figure Figure, EnemyMoves Moves)[] Specials =
    [
        (Zombies.Sprinter, EnemyClips.Sprinter), (Zombies.Crawler, EnemyClips.Crawler), (Zombies.Armored, EnemyClips.Shielded),
        (Zombies.Spitter, EnemyClips.Spitter), (Zombies.Prisoner, EnemyClips.Prisoner), (Zombies.Colossus, EnemyClips.Colossus),
        (Zombies.Boss, EnemyClips.Boss),
    ];

    /// <summary>
    /// The four large animals come first: Creatures cuts this table at index 4 to frame the small
    /// ones closer.
    /// </summary>
    private static readonly (Figure Figure, EnemyMoves Moves)[] Animals =
    [
        (Beasts.Bear, BeastClips.Bear), (Beasts.Stag, BeastClips.Stag), (Beasts.Deer, BeastClips.Deer), (Beasts.Boar, BeastClips.Boar),
        (Beasts.Fox, BeastClips.Fox), (Beasts.Rabbit, BeastClips.Rabbit), (Beasts.Rat, BeastClips.Rat),
    ];

    public string Name => "figures";

    /// <summary>
    /// Built afresh on each use. Neighbours differ in gait and moment, so the horde doesn't march
    /// in step; progress passes 1 at i = 4, which gives 1.2 and so a sample time beyond the clip's
    /// length.
    /// </summary>
    private static IEnumerable<Sitter> Horde =>
        Zombies.Basic.Select((figure, i) => new Sitter(figure, EnemyClips.Basic.Chases[i % EnemyMoves.GaitVariants], i * 0.3f));

    public void Draw(Studio studio)
    {
        var lineUp = new LineUp(studio);
        lineUp.Save("People", Islanders(lineUp));
        lineUp.Save("Faces", CloseUps(lineUp));
        lineUp.Save("Wardrobe", Outfits(lineUp));
        lineUp.Save("Zombies", Dead(lineUp));
        lineUp.Save("Animals", Creatures(lineUp));
        // Crowd finishes with the studio set to night and doesn't switch it back, so a picture
        // added after it would have to set day itself.
        lineUp.Save("Crowd", Crowd(studio, lineUp));
    }

    private static IEnumerable<Texture> Islanders(LineUp lineUp)
    {
        Figure[] people = [.. People.Named, .. People.Campers, .. People.Raiders];
        var sitters = people.Select(figure => new Sitter(figure, MovementClips.Idle)).ToList();
        // Take relies on the named people standing first in the array above. At 0.75 m around 1.62
        // the strip shows from about 1.25 to 2 m, head and shoulders.
        var portraits = sitters.Take(People.Named.Count).Chunk(6).Select(row => lineUp.Strip(row, 0.75f, 160, centre: 1.62f));
        // Whole bodies come first, ten to a strip, then the portraits. A short last row is spread
        // over the same width, so its figures stand further apart.
        return sitters.Chunk(10).Select(row => lineUp.Strip(row, 2.05f, 160)).Concat(portraits);
    }

    /// <summary>As near as people come to a headset, and then one of them in several moods.</summary>
    private static IEnumerable<Texture> CloseUps(LineUp lineUp)
    {
        Figure[] people = [.. People.Named, .. People.Campers, .. People.Raiders];
        foreach (var row in people.Chunk(5))
            yield return lineUp.Strip(row.Select(figure => new Sitter(figure, MovementClips.Idle)), 0.46f, 172, centre: 1.66f);

        (MotionClip Clip, float Progress)[] moods =
        [
            (MovementClips.Idle, 0.217f), (SocialClips.Greeting, 0.96f), (SocialClips.Talking[0], 0.32f), (SocialClips.Arguing, 0.17f),
            (EnemyClips.Raider.Hit, 0.15f),
        ];
        foreach (var figure in (Figure[])[People.Riley, People.Mike])
            yield return lineUp.Strip(moods.Select(mood => new Sitter(figure, mood.Clip, mood.Progress)), 0.6f, 172, centre: 1.64f);
    }

    private static IEnumerable<Texture> Outfits(LineUp lineUp)
    {
        foreach (var survivor in (Survivor[])[Survivor.Male, Survivor.Female])
        {
            // A figure at 180 would face the camera, so 160 shows the clothes from the front and
            // 30 from behind.
            foreach (var yaw in (float[])[160, 30])
                yield return lineUp.Strip(Enumerable.Range(0, 12).Select(index => Dressed(survivor, index)), 2.3f, yaw);
        }
    }

    private static IEnumerable<Texture> Dead(LineUp lineUp)
    {
        yield return lineUp.Strip(Horde, 2.05f);
        yield return lineUp.Strip(Specials.Select(Chasing), 3.2f);
        yield return lineUp.Strip(Specials.Select(Attacking), 3.4f);
        // The horde is split after its fourth figure to keep the faces large. Gait and progress
        // were chosen before the split, so each zombie has the pose it has in the full row.
        yield return lineUp.Strip(Horde.Take(4), 0.7f, 165, centre: 1.5f);
        yield return lineUp.Strip(Horde.Skip(4), 0.7f, 165, centre: 1.5f);
    }

    private static IEnumerable<Texture> Creatures(LineUp lineUp)
    {
        yield return lineUp.Strip(Animals[..4].Select(Chasing), 2.5f, 125);
        yield return lineUp.Strip(Animals[4..].Select(Chasing), 1.3f, 125);
        yield return lineUp.Strip(Animals.Select(Attacking), 3, 135);
        yield return lineUp.Strip(Wild(), 1.3f, 130);
    }

    private static IEnumerable<Texture> Crowd(Studio studio, LineUp lineUp)
    {
        foreach (var isNight in (bool[])[false, true])
        {
            studio.SetNight(isNight);
            // LineUp.FromAbove puts the first sitter at the centre and turns the others towards
            // it, so the survivor must stay first in the list. The picture is taken before the
            // loop goes on to change the light.
            yield return lineUp.FromAbove([Dressed(Survivor.Male, 2), .. Horde, .. Specials.Concat(Animals).Select(Chasing)]);
        }
    }

    private static Sitter Chasing((Figure Figure, EnemyMoves Moves) kind) => new(kind.Figure, kind.Moves.Chases[0], 0.9f);

    private static Sitter Attacking((Figure Figure, EnemyMoves Moves) kind) => new(kind.Figure, kind.Moves.Attacks[0], 0.36f);

    /// <summary>A survivor in each slot's garment of that index. The man shows hats and whiskers, the woman hair and overwear.</summary>
    private static Sitter Dressed(Survivor survivor, int index)
    {
        // The arms for Head and OnTop must stay above the range, which takes in Beard and every
        // later slot. Of the five slots from Beard on, a man wears one: index 7 gives Beard + 2.
        bool IsWorn(GarmentSlot slot) => slot switch
        {
            GarmentSlot.Head => !survivor.Physique.IsFemale,
            GarmentSlot.OnTop => survivor.Physique.IsFemale,
            >= GarmentSlot.Beard => !survivor.Physique.IsFemale && slot == GarmentSlot.Beard + index % 5,
            _ => true,
        };

        var slots = Wardrobe.All.GroupBy(garment => garment.Slot).Where(slot => IsWorn(slot.Key));
        return new Sitter(root =>
        {
            var placed = survivor.AddTo(root);
            // The index wraps within each slot, so a slot of five garments gives its third at
            // index 7. Groups are never empty, so the remainder can't divide by zero.
            placed.Wear(slots.Select(slot => slot.ElementAt(index % slot.Count())));
            return placed.Figure;
        }, MovementClips.Walk, index * 0.13f);
    }

    private static IEnumerable<Sitter> Wild()
    {
        (Figure Figure, MotionClip Clip)[] kinds =
        [
            (Wildlife.Crow, WildlifeClips.Perch), (Wildlife.Finch, WildlifeClips.Perch), (Wildlife.Finch, WildlifeClips.Glide),
            (Wildlife.Bat, WildlifeClips.Flutter),
        ];
        // The figure hangs from a child half a metre up, so the lift is not part of the pose,
        // while Place still samples the clip from the root.
        return kinds.Select(kind => new Sitter(root => kind.Figure.AddTo(root.Child("Aloft").At(0, 0.5f, 0)), kind.Clip, 0.15f));
    }
}
