/*
 * Draws one badge sprite per rank by cutting that rank's mark out of a common shield, and offers a
 * gold badge image whose BadgeSelector picks from these sprites.
 */
namespace Verdane.Content.Screens;

/// <summary>The badges that training earns: chevrons, then stars, then crowns, each on a shield.</summary>
internal static class RankBadges
{
    private const string Shield = "M12 1L21.5 4V12Q21.5 19.5 12 23Q2.5 19.5 2.5 12V4Z";

    /// <summary>
    /// The position is the rank, counted from 0, so the 13 marks become RankBadge0 to RankBadge12.
    /// Inserting one in the middle moves all later ranks.
    /// </summary>
    private static readonly string[] Marks =
    [
        "M12 11.9V12.1",
        "M8 13.5L12 10L16 13.5",
        "M8 11L12 7.5L16 11M8 15.5L12 12L16 15.5",
        "M8 9L12 5.5L16 9M8 13L12 9.5L16 13M8 17L12 13.5L16 17",
        "M12 7L16 12L12 17L8 12Z",
        "M12 5.5L15.5 9.5L12 13.5L8.5 9.5ZM8.5 15L12 18L15.5 15",
        "M12 5.5V18M7 9L17 14.5M17 9L7 14.5",
        "M12 5.5V18.5M6 12H18M8 8L16 16M16 8L8 16",
        "M7.5 7L16.5 17M16.5 7L7.5 17M6.5 14L10 17.5M17.5 14L14 17.5",
        "M6 8L12 12L18 8M7 12.5L12 16.5L17 12.5M12 6V12",
        "M8 17V7H10V9H14V7H16V17Z",
        "M7.5 15.5L6.5 8.5L10 11L12 7L14 11L17.5 8.5L16.5 15.5Z",
        "M7.5 13.5L6.5 7L10 9.5L12 5.5L14 9.5L17.5 7L16.5 13.5ZM9 17.5H15",
    ];

    /// <summary>
    /// Must stay below Marks: static fields are initialised in the order of the text, and Marks
    /// would still be null above it.
    /// </summary>
    public static readonly List<Sprite> All =
        [.. Marks.Select((mark, rank) => Icons.Draw(fill: Shield, cut: mark, name: $"RankBadge{rank}"))];

    extension(Ui)
    {
        public static BadgeSelector RankBadge(float size)
        {
            // Shows the badge of rank 0 until the selector sets another.
            var image = Ui.Icon(All[0], size).Colored(Theme.Gold);
            return image.Object.Add(new BadgeSelector { rankImage = image, ranksIcons = All });
        }
    }
}
