namespace Verdane.Development;

/// <summary>A button that changes a speed by so much.</summary>
public sealed record ButtonOption(Button Button, DevMovementType MovementType, float ValueToChange);
