namespace Verdane.Game.UI;

/// <summary>A drag area without an input control: code reads its <see cref="TouchFieldInput.Direction"/>.</summary>
public sealed class TouchField : TouchFieldInput;
