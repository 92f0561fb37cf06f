namespace Verdane.Game.Pellam;

public sealed class PLMInputManager : SceneSingleton<PLMInputManager>
{
    public PLMController GetController(PLMHandSide side) => null!;
}
