using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>What the reasons for a connection's end mean to the player.</summary>
internal static class CloseReasons
{
    private const string WrongPasswordLocKey = "RoomPassword_Wrong";

    extension(CloseReason reason)
    {
        /// <summary>The relay is gone or silent.</summary>
        public bool IsTimeout => reason is CloseReason.TimedOut or CloseReason.RelayStopped or CloseReason.TooSlow;

        /// <summary>There is no relay to talk to.</summary>
        public bool MeansSilence => reason is CloseReason.Unreachable or CloseReason.TimedOut or CloseReason.RelayStopped;

        /// <summary>The room is to blame, and another may do.</summary>
        public bool IsOfRoom => reason is CloseReason.Left or CloseReason.WrongPassword or CloseReason.TooManyGuesses or CloseReason.RoomFull;

        public bool IsGeneralError => reason is CloseReason.BadMessage or CloseReason.Flooding;

        /// <summary>The key of the text that says why a room could not be entered.</summary>
        public string RefusalKey => reason switch
        {
            CloseReason.WrongPassword => WrongPasswordLocKey,
            CloseReason.TooManyGuesses => "RoomPassword_TooManyGuesses",
            CloseReason.RoomFull => LobbyRoomPasswordView.RoomIsFullLocKey,

            // This game has left again at once, as it has no such map.
            CloseReason.Left => SessionListController.UnknownMapLocKey,
            _ => "Network_UnknownInternetState_Message",
        };

        public string Describe() =>
            reason.IsTimeout ? $"Connection Timeout, {NetSettings.Timeout.TotalSeconds}"
            : reason.IsGeneralError ? "Unknown network error!"
            : reason.ToString();
    }
}
