namespace Verdane.Engine.Input;

/// <summary>How far an action, or one binding of it, has come. Cancelling returns it to waiting.</summary>
public enum ActionStage
{
    Waiting,
    Started,
    Performed,
}
