/*
 * Narrows AmountToObject to DataAsset types, adding no state of its own.
 */
namespace Verdane.Game.Foundation;

public sealed class AmountToAsset<T>(T obj, int amount) : AmountToObject<T>(obj, amount) where T : DataAsset;
