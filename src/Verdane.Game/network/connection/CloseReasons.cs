using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>What the reasons for a connection's end mean to the player.</summary>
internal static class CloseReasons
{
    extension(CloseReason reason)
    {
        /// <summary>The relay is gone or silent.</summary>
        public bool IsTimeout => reason is CloseReason.TimedOut or CloseReason.RelayStopped or CloseReason.TooSlow;

        public bool IsGeneralError => reason is CloseReason.BadMessage or CloseReason.Flooding;

        public string Describe() =>
            reason.IsTimeout ? $"Connection Timeout, {NetSettings.Timeout.TotalSeconds}"
            : reason.IsGeneralError ? "Unknown network error!"
            : reason.ToString();
    }
}
