/*
 * Writes the player's rounded x and z to a label on physics steps, but only when the position has
 * changed since the last write.
 */
namespace Verdane.Development;

/// <summary>Shows where the local player stands.</summary>
public sealed class DevLocalPlayerInfo : Component
{
    [Wired] internal Label position;

    private Vector3 tempPlayerPos;

    public void ToggleActive() => Object.SetActive(!Object.IsActive);

    protected override void OnPhysicsStep()
    {
        if (PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot.Position is not { } now || now == tempPlayerPos)
            return;

        tempPlayerPos = now;
        position.Text = $"x: {MathF.Round(now.X)} \nz: {MathF.Round(now.Z)}";
    }
}
