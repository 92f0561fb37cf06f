/*
 * Recognises a kill by the PlayerController on the damage's source object, and builds "nickname -
 * weapon" from that player's properties and the item id in the damage.
 */
namespace Verdane.Game.Hud;

/// <summary>Names the player who made the kill, and their weapon.</summary>
public sealed class PlayerDeathSourceInfo : IDeathSourceInfo
{
    public static PlayerController? KillerOf(DamageInfo damageInfo) => damageInfo.from.OrNull()?.Object.Get<PlayerController>();

    public bool GetIsItThisSource(DamageInfo damageInfo) => KillerOf(damageInfo) is not null;

    /// <summary>
    /// Needs a damage that GetIsItThisSource accepts, as the killer is taken for granted here.
    /// </summary>
    public string GetInfo(DamageInfo damageInfo)
    {
        var nickname = PlayerCustomPropertiesController.GetProperties(KillerOf(damageInfo)!.Authority)?.Nickname ?? "";
        return $"{Markup.Escape(nickname)} - {ItemPrefabsCollection.Instance.GetItemData(damageInfo.byItemId)?.GetName()}";
    }
}
