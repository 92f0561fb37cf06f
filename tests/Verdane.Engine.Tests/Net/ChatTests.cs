/*
 * Checks chat channels and private lines through a relay with several connections at once. Enter
 * connects a user, subscribes to one channel with a history of two lines and waits until the
 * channel is there. Frame services only the connections in the serviced list, so a test can
 * silence a user by taking it out.
 */
namespace Verdane.Engine.Tests.Net;

public sealed class ChatTests : RelayTest
{
    private readonly List<ChatConnection> serviced = [];

    [Fact]
    public void AChannelEchoesKeepsHistoryAndStaysInItsRegion()
    {
        var (ann, abroad) = (Enter("ann", "General"), Enter("dan", "General", region: "us"));
        foreach (var text in new[] { "one", "two", new string('x', 9000) })
            ann.Publish("General", text);
        // All three lines must have arrived before bob enters, or his history could differ.
        Until(() => ann.FindChannel("General")!.Lines.Count == 3);

        var late = Enter("bob", "General").FindChannel("General")!;
        Until(() => late.Lines.Count == 2);

        // A history of two drops "one", and the line of 9000 characters has been cut to 500.
        Assert.Equal([new ChatLine("ann", "two"), new ChatLine("ann", new string('x', 500))], late.Lines);
        Assert.Empty(abroad.FindChannel("General")!.Lines);
    }

    [Fact]
    public void ARoomsChannelIsClosedToOutsidersAndToThoseWhoLeft()
    {
        var outsider = Enter("eve", "Room");
        var first = Join();
        var leaver = Enter("ann", "Room");
        var second = Join();
        first.Shutdown();
        Until(() => second.IsMaster);
        // The order of entry matters: eve comes before anybody has joined, ann while the first
        // player is there, and bob only after that player has left.
        var member = Enter("bob", "Room");

        outsider.Publish("Room", "knock");
        leaver.Publish("Room", "still here");
        member.Publish("Room", "secret");
        Until(() => member.FindChannel("Room")!.Lines.Count > 0);
        // Gives a line that should not arrive the time to do so before the check.
        Pass(0.2f);

        Assert.Equal(["knock", "", "secret"], new[] { outsider, leaver, member }
            .Select(chat => string.Concat(chat.FindChannel("Room")!.Lines.Select(line => line.Text))));
    }

    [Fact]
    public void APrivateLineReachesOnlyItsTwoUsersAndOnlyWhenServiced()
    {
        var heard = new List<string>();
        var chats = new[] { "ann", "bob", "eve" }.ToDictionary(name => name, name => Enter(name, "General"));
        foreach (var (name, chat) in chats)
            chat.PrivateReceived += (line, recipient) => heard.Add($"{name}: {line.Sender}>{recipient} {line.Text}");

        serviced.Remove(chats["bob"]);
        chats["ann"].SendPrivate("bob", "psst");
        Until(() => heard.Count == 1);
        Pass(0.2f);
        // The sender hears her own line too, while bob gets nothing as long as he is not serviced.
        Assert.Equal(["ann: ann>bob psst"], heard);

        serviced.Add(chats["bob"]);
        Until(() => heard.Contains("bob: ann>bob psst"));
    }

    [Fact]
    public void OneFrozenFrameDoesNotCountAsNeglect()
    {
        var chat = Enter("ann", "General");
        Host.Step(300);
        Pass(0.1f);

        Assert.True(chat.CanChat);
    }

    protected override void Frame()
    {
        base.Frame();
        serviced.ForEach(chat => chat.Service());
    }

    private ChatConnection Enter(string name, string channel, string region = "eu")
    {
        var chat = new ChatConnection();
        serviced.Add(chat);
        // Hooked up before Connect, so the event can't be missed.
        chat.Connected += () => chat.Subscribe(channel, history: 2);
        chat.Connect(name, region);
        Until(() => chat.FindChannel(channel) is not null);
        return chat;
    }
}
