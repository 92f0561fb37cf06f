namespace Verdane.Game.Pellam;

public class PLMPlayerController : Component;
