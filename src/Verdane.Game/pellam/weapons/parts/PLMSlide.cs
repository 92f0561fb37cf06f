namespace Verdane.Game.Pellam;

/// <summary>The slide of a pistol, which locks back on an empty gun.</summary>
public class PLMSlide : PLMCockingHandle;
