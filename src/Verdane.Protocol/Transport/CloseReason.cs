namespace Verdane.Protocol;

/// <summary>Why a connection ended. The relay sends it as the one byte of its farewell.</summary>
public enum CloseReason : byte
{
    Left,
    Unreachable,
    TimedOut,
    RelayStopped,
    RelayFull,
    WrongVersion,
    RoomFull,
    WrongPassword,
    TooManyGuesses,
    BadMessage,
    Flooding,
    TooSlow,
}
