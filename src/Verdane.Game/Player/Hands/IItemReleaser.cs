namespace Verdane.Game.Player;

/// <summary>How a front-end makes a hand let go.</summary>
public interface IItemReleaser
{
    void ReleaseItem(bool isDominantHand);
}
