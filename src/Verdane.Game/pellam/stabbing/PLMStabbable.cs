/*
 * Answers false whenever something asks whether the object is stabbed.
 */
namespace Verdane.Game.Pellam;

public class PLMStabbable : Component
{
    public bool IsStabbed => false;
}
