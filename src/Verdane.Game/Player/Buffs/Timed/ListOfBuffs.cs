/*
 * Looks buffs up by type, taking the first prototype that matches. A prototype lends its class and
 * its IsAuthorityRequired; its field values are not carried over to the new instance, which needs
 * a public parameterless constructor.
 */
namespace Verdane.Game.Player;

/// <summary>The kinds of timed buffs that a receiver accepts, one prototype of each.</summary>
public sealed class ListOfBuffs : DataAsset
{
    internal List<BuffLogic> buffsLogic = [];

    public bool CanBeApplied(BuffType buffType, NetObject? networkObject) =>
        PrototypeOf(buffType) is { } prototype && networkObject.Exists() && (networkObject.HasAuthority || !prototype.IsAuthorityRequired);

    public BuffLogic? CreateBuffLogic(BuffType buffType) =>
        PrototypeOf(buffType) is { } prototype ? (BuffLogic?)Activator.CreateInstance(prototype.GetType()) : null;

    private BuffLogic? PrototypeOf(BuffType buffType) => buffsLogic.Find(logic => logic.Type == buffType);
}
