/*
 * Destroys its object the given number of seconds after StartTimer is called.
 */
namespace Verdane.Game.Pellam;

public class PLMDestroyTimer : Component
{
    public void StartTimer(float seconds) => Object.Destroy(seconds);
}
