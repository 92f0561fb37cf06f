namespace Verdane.Game.Pellam;

public class PLMTeleportCollisonHandler : Component;
