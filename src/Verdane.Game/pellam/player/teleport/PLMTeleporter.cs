namespace Verdane.Game.Pellam;

public class PLMTeleporter : Component;
