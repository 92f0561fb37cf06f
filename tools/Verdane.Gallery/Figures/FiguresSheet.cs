using Verdane.Content.Clips;
using Verdane.Content.Models;

namespace Verdane.Gallery;

/// <summary>Every person and creature, mid-stride and mid-attack, close up and from the game's camera.</summary>
internal sealed class FiguresSheet : ISheet
{
    private static readonly (Figure Figure, EnemyMoves Moves)[] Specials =
    [
        (Zombies.Sprinter, EnemyClips.Sprinter), (Zombies.Crawler, EnemyClips.Crawler), (Zombies.Armored, EnemyClips.Shielded),
        (Zombies.Spitter, EnemyClips.Spitter), (Zombies.Prisoner, EnemyClips.Prisoner), (Zombies.Colossus, EnemyClips.Colossus),
        (Zombies.Boss, EnemyClips.Boss),
    ];

    private static readonly (Figure Figure, EnemyMoves Moves)[] Animals =
    [
        (Beasts.Bear, BeastClips.Bear), (Beasts.Stag, BeastClips.Stag), (Beasts.Deer, BeastClips.Deer), (Beasts.Boar, BeastClips.Boar),
        (Beasts.Fox, BeastClips.Fox), (Beasts.Rabbit, BeastClips.Rabbit), (Beasts.Rat, BeastClips.Rat),
    ];

    public string Name => "figures";

    private static IEnumerable<Sitter> Horde =>
        Zombies.Basic.Select((figure, i) => new Sitter(figure, EnemyClips.Basic.Chases[i % EnemyMoves.GaitVariants], i * 0.3f));

    public void Draw(Studio studio)
    {
        var lineUp = new LineUp(studio);
        var people = People.Named.Concat(People.Campers).Concat(People.Raiders).Select(figure => new Sitter(figure, MovementClips.Idle)).ToList();
        lineUp.Save("People", () => [.. people.Chunk(10).Select(row => lineUp.Strip(row, 2.05f, 160)),
            .. people.Take(12).Chunk(6).Select(row => lineUp.Strip(row, 0.75f, 160, 1.62f))]);
        lineUp.Save("Wardrobe", () => [.. ((Survivor[])[Survivor.Male, Survivor.Female]).SelectMany(survivor =>
            ((float[])[160, 30]).Select(yaw => lineUp.Strip(Enumerable.Range(0, 12).Select(index => Dressed(survivor, index)), 2.3f, yaw)))]);
        lineUp.Save("Zombies", () =>
        [
            lineUp.Strip(Horde, 2.05f),
            lineUp.Strip(Specials.Select(kind => new Sitter(kind.Figure, kind.Moves.Chases[0], 0.9f)), 3.2f),
            lineUp.Strip(Specials.Select(kind => new Sitter(kind.Figure, kind.Moves.Attacks[0], 0.36f)), 3.4f),
            lineUp.Strip(Horde.Take(5), 0.9f, 165, 1.45f),
        ]);
        lineUp.Save("Animals", () =>
        [
            lineUp.Strip(Animals[..4].Select(kind => new Sitter(kind.Figure, kind.Moves.Walks[0])), 2.5f, 125),
            lineUp.Strip(Animals[3..].Select(kind => new Sitter(kind.Figure, kind.Moves.Chases[0])), 1.4f, 125),
            lineUp.Strip(Animals.Select(kind => new Sitter(kind.Figure, kind.Moves.Attacks[0], 0.38f)), 3, 135),
            lineUp.Strip(Wild(), 1.3f, 130),
        ]);
        lineUp.Save("Crowd", () =>
        [
            lineUp.FromAbove([Dressed(Survivor.Male, 2) with { Clip = MovementClips.Run }, .. Horde,
                .. Specials.Concat(Animals).Select(kind => new Sitter(kind.Figure, kind.Moves.Chases[0], 0.9f))]),
        ]);
    }

    /// <summary>A survivor in the garment of each slot that has this place in it, counting round.</summary>
    private static Sitter Dressed(Survivor survivor, int index) => new(root =>
    {
        var placed = survivor.AddTo(root);
        var slots = Wardrobe.All.GroupBy(garment => garment.Slot)
            .Where(slot => slot.Key < GarmentSlot.Beard || (!survivor.Physique.IsFemale && (int)slot.Key == 8 + index % 5))
            .Where(slot => slot.Key is not (GarmentSlot.Head or GarmentSlot.OnTop) || survivor.Physique.IsFemale == (slot.Key == GarmentSlot.OnTop));
        placed.Wear(slots.Select(slot => slot.ElementAt(index % slot.Count())));
        return placed.Figure;
    }, MovementClips.Walk, index * 0.13f);

    private static IEnumerable<Sitter> Wild()
    {
        (Figure Figure, MotionClip Clip)[] kinds =
        [
            (Wildlife.Gull, WildlifeClips.Flap), (Wildlife.Crow, WildlifeClips.Perch), (Wildlife.Finch, WildlifeClips.Glide),
            (Wildlife.Bat, WildlifeClips.Flutter), (Wildlife.Trout, WildlifeClips.Swim), (Wildlife.Mackerel, WildlifeClips.Flop),
            (Wildlife.Carp, WildlifeClips.Swim),
        ];
        return kinds.Select(kind => new Sitter(root => kind.Figure.AddTo(root.At(root.Transform.Position with { Y = 0.5f })), kind.Clip, 0.15f));
    }
}
