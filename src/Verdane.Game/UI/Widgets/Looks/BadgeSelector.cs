namespace Verdane.Game.UI;

/// <summary>Shows the badge of a rank.</summary>
public sealed class BadgeSelector : Component
{
    internal List<Sprite> ranksIcons = [];
    [Wired] internal Image rankImage;

    public void SetRank(int lvl) => rankImage.Sprite = ranksIcons[Math.Clamp(lvl, 0, ranksIcons.Count - 1)];
}
