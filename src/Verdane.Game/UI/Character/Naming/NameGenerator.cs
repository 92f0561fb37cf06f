namespace Verdane.Game.UI;

/// <summary>Makes guest names of at most a given length, seeded by the server's clock.</summary>
public sealed class NameGenerator(int nickNameLength)
{
    private const string Prefix = "guest";

    public string NickName { get; private set; } = "";

    public void GenerateNewNickName() => NickName = GenerateRandomGuest();

    public string GenerateRandomGuest()
    {
        var random = new RandomStream((int)CloudDatabase.Instance.GetSimulatedServerDateTime().Ticks);
        return Prefix + random.Range(0, (int)Math.Pow(10, nickNameLength - Prefix.Length));
    }
}
