/*
 * Checks state changes, player numbers and relay addresses. The first test plays sender, relay and
 * final receiver in one pass, using Add, Forward and Apply in that order on random states.
 */
using CsCheck;
using Verdane.Protocol;

namespace Verdane.Relay.Tests;

public sealed class ProtocolTests
{
    [Fact]
    public void ChangesTurnAnyStateIntoAnyOtherForTheRelayAndThoseBeyondIt()
    {
        // Five words in six are 0, so many stay the same between the two states and runs of
        // unchanged words are common.
        var word = Gen.Frequency((5, Gen.Const(0)), (1, Gen.Int));
        Gen.Select(Gen.Select(word, word).Array[1, 60], Gen.UInt).Sample((pairs, id) =>
        {
            int[] before = [.. pairs.Select(pair => pair.Item1)];
            int[] after = [.. pairs.Select(pair => pair.Item2)];
            // Each party has its own copy, which its call brings up to date in place.
            int[][] known = [[.. before], [.. before], before];
            var (sent, forwarded) = (new StateChanges(), new StateChanges());

            sent.Add(id, after, known[0]);
            var reader = new WireReader(sent.Written);
            // Equal states write nothing, and the copies must then match already.
            if (!reader.IsAtEnd)
            {
                forwarded.Forward(StateChanges.ReadId(ref reader, 0), ref reader, known[1]);
                Assert.True(reader.IsAtEnd);
                reader = new WireReader(forwarded.Written);
                Assert.Equal(id, StateChanges.ReadId(ref reader, 0));
                StateChanges.Apply(ref reader, known[2]);
            }

            Assert.True(reader.IsAtEnd);
            Assert.All(known, state => Assert.Equal(after, state));
        }, iter: 2000);
    }

    [Fact]
    public void ANumberIsUsedAgainOnlyWhenAllOthersAreTakenOrRemembered()
    {
        var numbers = new PlayerNumbers();
        Assert.Equal([1, 2], [numbers.Next([], []), numbers.Next([], [1])]);
        Assert.Equal(5, numbers.Next([3], [4]));

        var everyone = Enumerable.Range(1, ObjectIds.LastPlayer).ToList();
        // Counting goes on after 5: 6 is taken, so 7 is reused though remembered. Next, 2 is the
        // only number in neither list, so the search must wrap round to it.
        Assert.Equal(7, numbers.Next([6], everyone));
        Assert.Equal(2, numbers.Next([1, 3], everyone.Except([2])));
    }

    /// <summary>
    /// A missing port becomes 24816. Ports 0 and 99999 fall outside 1 to 65535, and an IPv6 host
    /// keeps its brackets.
    /// </summary>
    [Theory]
    [InlineData("example.org", "example.org:24816")]
    [InlineData("10.0.0.2:9", "10.0.0.2:9")]
    [InlineData("[::1]:9", "[::1]:9")]
    [InlineData("host:0", null)]
    [InlineData("host:99999", null)]
    [InlineData("a b", null)]
    [InlineData("", null)]
    public void AnAddressIsAHostWithAnOptionalPort(string text, string? expected) =>
        Assert.Equal(expected, RelayAddress.TryParse(text, out var address) ? address.ToString() : null);
}
