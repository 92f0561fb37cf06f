namespace Verdane.Game.Social;

/// <summary>How far the player went with an offered advertisement.</summary>
public enum AdConversion
{
    AdOffer = 0,
    AdStart = 1,
    AdComplete = 2,
    AdOfferSkip = 3,
}
