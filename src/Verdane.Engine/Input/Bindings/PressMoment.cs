namespace Verdane.Engine.Input;

/// <summary>When a press performs its action. Action assets store these numbers.</summary>
internal enum PressMoment
{
    Down = 0,
    Up = 1,
    Both = 2,
}
