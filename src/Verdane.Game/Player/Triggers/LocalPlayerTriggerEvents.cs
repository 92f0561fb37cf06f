/*
 * Accepts a collider if it is the local player's movement root, or if it is tagged and has the
 * local player among its parents.
 */
namespace Verdane.Game.Player;

/// <summary>Counts only the local player's body.</summary>
public sealed class LocalPlayerTriggerEvents : TriggerEvents
{
    protected override bool Counts(Collider other, bool isEntering)
    {
        var isTagged = other.Object.CompareTag(GameTags.Player);
        // The tag matters only on entering, so a body that loses it inside can still leave.
        if (other.Transform == PlayerIdentity.LocalPlayerInstance?.movementTransformRoot)
            return isTagged || !isEntering;
        return isTagged && other.GetInParents<ILocalPlayer>() is { IsLocalPlayer: true };
    }
}
