/*
 * Numbers the stages of an ad; an unset value reads as AdOffer.
 */
namespace Verdane.Game.Social;

public enum AdConversion
{
    AdOffer = 0,
    AdStart = 1,
    AdComplete = 2,
    AdOfferSkip = 3,
}
