namespace Verdane.Game.Pellam;

/// <summary>Time slows down or resumes, within so many seconds.</summary>
public sealed class PLMTimeEvent : WiredEvent<float>;
