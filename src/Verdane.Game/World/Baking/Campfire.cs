namespace Verdane.Game.World;

/// <summary>Marks the trigger of a fire: food on a stick bakes inside it.</summary>
public sealed class Campfire : Component;
