/*
 * Tells stocks apart: SetMerchantSave replaces the record that has the same location.
 */
namespace Verdane.Game.Save;

public enum MerchantShopLocation
{
    Camp = 0,
}
