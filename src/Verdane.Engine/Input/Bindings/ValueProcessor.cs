namespace Verdane.Engine.Input;

/// <summary>Reshapes each value that passes through a binding.</summary>
public delegate InputValue ValueProcessor(InputValue value);
