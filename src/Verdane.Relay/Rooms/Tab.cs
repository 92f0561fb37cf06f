using System.Net;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>What a player has taken of a room. It outlives the visit, so that leaving and returning clears nothing.</summary>
internal sealed class Tab(IPAddress address)
{
    public IPAddress Address { get; } = address;

    public bool HasLeft { get; set; }

    /// <summary>The bytes that each of the others has lately received from the player.</summary>
    public double Burden { get; set; }

    /// <summary>How much of the room's <see cref="ObjectBudget"/> the player's objects use.</summary>
    public int BudgetTaken { get; set; }

    /// <summary>How many of the room's objects are the player's, by what they are counted as.</summary>
    public Dictionary<ObjectQuota, int> Objects { get; } = [];

    public bool IsClear => BudgetTaken == 0 && Burden < 1;
}
