/*
 * Forms a data asset type of its own, without added members.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMSocketableTags : DataAsset;
