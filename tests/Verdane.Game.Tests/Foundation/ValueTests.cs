/*
 * Checks value conversions by table or by a short sequence: amount rounding, volume to decibels, a
 * ring buffer and the making of a chat line.
 */
namespace Verdane.Game.Tests.Foundation;

public class ValueTests : EngineTest
{
    [Theory]
    [InlineData(37.5f, false, 38)]
    [InlineData(154.6f, false, 150)]
    [InlineData(155f, true, 150)]
    [InlineData(155.4f, true, 160)]
    [InlineData(159.7f, true, 160)]
    [InlineData(42.7f, true, 43)]
    [InlineData(9999f, true, 10000)]
    [InlineData(12501f, true, 13000)]
    [InlineData(-7f, true, -7)]
    public void AmountsRoundToOneLogicalStep(float amount, bool roundUp, int expected) =>
        Assert.Equal(expected, amount.RoundToLogicalInt(roundUp));

    /// <summary>
    /// With a full level of 0, a volume of 0.1 lies 20 dB down, a quarter of the 80 dB range. With
    /// -10 the range is 70 dB, so the result is -80 + 0.75 * 70 = -27.5.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0.1f, 0, -20)]
    [InlineData(0.1f, -10, -27.5f)]
    [InlineData(0, 0, -80)]
    public void VolumeIsLinearInDecibelsOverFourDecades(float volume, float full, float decibels) =>
        Assert.Equal(decibels, MixerController.ConvertToDecibels(volume, MixerController.MinVolumeDecibels, full), 3);

    [Fact]
    public void TheRingKeepsTheNewestOldestFirst()
    {
        var ring = new CircularArray<int>(3, 1, 2);
        Assert.Equal([1, 2], ring);
        ring.Write(3);
        // The 3 took the last of three places, so the 4 has to push out the 1.
        ring.Write(4);
        Assert.Equal([2, 3, 4], ring);
    }

    /// <summary>
    /// Strip runs last, so tags that still show, even in the name, were made plain text by ToLine.
    /// </summary>
    [Theory]
    [InlineData("<color=#AABBCC>hi <b>{0}</b></color>", "hi <b>{0}</b>")]
    [InlineData("<size=900%>big", "<size=900%>big")]
    [InlineData("hi\nAnn: I give up", "hi Ann: I give up")]
    public void ChatShowsWhatWasTypedOnOneLine(string message, string shown) =>
        Assert.Equal($"<i>Bob: {shown}", Markup.Strip(ChatMessagesManager.ToLine("<i>Bob", message, null)));
}
