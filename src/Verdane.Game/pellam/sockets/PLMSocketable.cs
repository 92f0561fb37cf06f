namespace Verdane.Game.Pellam;

/// <summary>Lets sockets hold a thing.</summary>
public class PLMSocketable : Component;
