/*
 * Hangs each listed object under the container for the copy's role and switches it on or off.
 * PlayerController.SetControl calls AutorityChange whenever it gives a role, so a reused player is
 * arranged anew.
 */
namespace Verdane.Game.Player;

/// <summary>Arranges parts of the player differently on the local copy and on the remote ones.</summary>
public sealed class PlayerHierarchySetuper : Component, IPlayerComponentSetupable
{
    internal List<Placement> objectToSetup = [];

    public void AutorityChange(bool hasAutority)
    {
        foreach (var entry in objectToSetup)
        {
            var container = hasAutority ? entry.localPlayerContainer : entry.nonlocalPlayerContainer;
            if (entry.objectToSet.Parent != container)
                entry.objectToSet.Object.SetParent(container.Object);
            // Applied even when the parent stays, since both roles may share a container and
            // differ only in this.
            entry.objectToSet.Object.SetActive(hasAutority ? entry.activeForLocal : entry.activeForNonlocal);
        }
    }

    internal sealed record Placement(
        Transform objectToSet,
        Transform localPlayerContainer,
        bool activeForLocal,
        Transform nonlocalPlayerContainer,
        bool activeForNonlocal);
}
