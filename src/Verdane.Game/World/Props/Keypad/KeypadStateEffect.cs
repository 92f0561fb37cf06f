namespace Verdane.Game.World;

/// <summary>How a keypad looks and sounds in one state.</summary>
public sealed record KeypadStateEffect(KeypadCodeState KeypadCodeState, string DisplayText, Color TextColor, SoundClip? PressSound);
