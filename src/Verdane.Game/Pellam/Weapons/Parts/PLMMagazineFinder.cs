namespace Verdane.Game.Pellam;

/// <summary>Marks the magazine of a gun's model. Other players see it in place of the one that can be taken out.</summary>
public sealed class PLMMagazineFinder : Component;
