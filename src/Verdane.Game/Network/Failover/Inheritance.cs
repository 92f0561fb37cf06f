namespace Verdane.Game.Network;

/// <summary>
/// Sees to what somebody finds who takes a shared thing over. The last one's game may have been a modified one, and have left anything behind.
/// </summary>
internal static class Inheritance
{
    extension<T>(NetArray<T?> list) where T : class
    {
        /// <summary>Strikes out what does not belong on the list, and what is on it twice. Gives the number of what is left.</summary>
        public int KeepOnly<TOwner>(TOwner owner, Func<TOwner, T, bool> belongs)
        {
            var count = 0;
            for (var slot = 0; slot < list.Count; slot++)
            {
                if (list[slot] is not { } entry)
                    continue;

                if (belongs(owner, entry) && list.IndexOf(entry) == slot)
                    count++;
                else
                    list[slot] = null;
            }

            return count;
        }
    }

    extension(NetTimer timer)
    {
        /// <summary>The timer, or if it has longer to run than play ever sets it, one that runs for that long.</summary>
        public NetTimer AtMost(NetRunner runner, float seconds) =>
            timer.SecondsLeft(runner) > seconds ? NetTimer.After(runner, seconds) : timer;
    }
}
