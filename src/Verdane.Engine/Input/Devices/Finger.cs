namespace Verdane.Engine.Input;

/// <summary>One touch in one frame. Its id is above zero and stays the same from landing to lifting.</summary>
public readonly record struct Finger(int Id, FingerStage Stage, Vector2 Position, Vector2 Delta = default)
{
    public bool IsDown => Stage is not (FingerStage.Lifted or FingerStage.Lost);
}
