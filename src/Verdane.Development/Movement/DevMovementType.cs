/*
 * Tells DevPlayerSpeed.UpdatePlayerSpeed which value a button is to change.
 */
namespace Verdane.Development;

public enum DevMovementType
{
    Walking = 0,
    Running = 1,
    Teleport = 2,
}
