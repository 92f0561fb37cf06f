using System.Net;
using System.Security.Cryptography;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>Guards a private room. It keeps only a salted hash of the key, and slows down each address that guesses wrong.</summary>
internal sealed class RoomLock
{
    private const int FreeGuesses = 5;
    private const double GuessesPerSecond = 0.1;

    private readonly byte[] salt = RandomNumberGenerator.GetBytes(16);
    private readonly byte[] hash;
    private readonly Dictionary<IPAddress, Allowance> guessers = [];

    public RoomLock(Guid key) => hash = Hash(key);

    /// <summary>Gives the reason to refuse, or null to admit.</summary>
    public CloseReason? Refusal(Guid key, IPAddress from)
    {
        if (guessers.TryGetValue(from, out var guesses) && !guesses.CanSpend(1))
            return CloseReason.TooManyGuesses;

        if (CryptographicOperations.FixedTimeEquals(Hash(key), hash))
            return null;

        guesses ??= guessers[from] = new Allowance(GuessesPerSecond, FreeGuesses);
        guesses.TrySpend(1);
        return CloseReason.WrongPassword;
    }

    public void Forgive(TimeSpan elapsed)
    {
        foreach (var (address, guesses) in guessers)
        {
            guesses.Refill(elapsed);
            if (guesses.IsUntouched)
                guessers.Remove(address);
        }
    }

    private byte[] Hash(Guid key) => HMACSHA256.HashData(salt, key.ToByteArray());
}
