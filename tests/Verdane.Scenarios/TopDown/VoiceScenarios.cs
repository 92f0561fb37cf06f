/*
 * Lets two players on phones meet, one speaking and one listening, and checks when the voice is
 * heard and on which audio bus. Speak and Listen run side by side and keep in step through Tell
 * and Hear, so the messages must have the same words and order in both. Speak holds a state until
 * Listen reports it, and only then goes on to the next.
 */
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

public class VoiceScenarios
{
    /// <summary>
    /// Generous, because a wait in Listen also covers the steps that the other player has yet to
    /// take.
    /// </summary>
    private const float Patience = 60;

    [Fact]
    public Task APhoneIsHeardWhileItsButtonIsHeldOrItsMicrophoneIsLeftOpen() =>
        Scenario.Run(new GameSetup { Build = BuildKind.Phone, Width = 1600 }, Listen, Speak);

    private static async Task Listen(PlayedGame game)
    {
        await game.MeetInRoom();
        var friend = Stage.FindAll<NetVoice>().Single(voice => !voice.HasAuthority);
        foreach (var way in (string[])["button", "open"])
        {
            // Without this silence, the sound left over from the button could pass for the open
            // microphone in the second round.
            await game.Until(() => !friend.IsSpeaking && Stage.Find<TopDownVoiceIndicator>() is null, Patience);
            game.Tell($"quiet before {way}");
            await game.Until(() => friend is { IsSpeaking: true, Source.IsPlaying: true }, Patience);
            await game.Until(() => Stage.Find<TopDownVoiceIndicator>() is not null, Patience);
            await game.CheckScreen($"voice-heard-{way}");
            game.Tell($"heard {way}");
        }

        var radio = friend.Require<PlayerTalkController>();
        // The friend is being heard through the open microphone at this moment, which must not
        // count as talking by radio.
        Assert.False(radio.IsTalking);
        await game.Until(() => radio.IsTalking && GameAudio.PlayerRadios.Any(way => way.IsTaken && friend.Source.Bus == way.Bus), Patience);
        game.Tell("heard radio");
        // The microphone stays open, so the voice does not have to stop: it has to return from the
        // radio's bus to the ordinary one.
        await game.Until(() => !radio.IsTalking && friend.Source.Bus == GameAudio.VoiceChat, Patience);
        game.Tell("heard it end");
    }

    private static async Task Speak(PlayedGame game)
    {
        await game.MeetInRoom();
        await game.Hear("quiet before button");
        var thumb = await game.FingerDown(await game.Reach("OnFoot/Talk"));
        await game.Seconds(0.5f);
        Assert.False(game.Player.Require<PlayerCustomProperties>().IsSpeaking, "Nobody speaks without a microphone.");
        await game.FingerUp(thumb);

        // The source of sound comes only after the check without one, and the button is then
        // pressed afresh.
        Microphone.Device = new Hum();
        thumb = await game.FingerDown(await game.Reach("OnFoot/Talk"));
        await game.Hear("heard button");
        // The finger stays down until the other side has heard it, however long that takes.
        await game.FingerUp(thumb);

        await game.Hear("quiet before open");
        UserGameSettings.Settings.enableAlwaysSpeak = true;
        UserGameSettings.Save();
        await game.Hear("heard open");

        // The radio needs both the walkie-talkie in hand and the setting, and putting the
        // walkie-talkie away is enough to end it.
        await game.TakeInHand(GameItems.WalkieTalkie);
        UserGameSettings.Settings.enableGlobalVoiceChat = true;
        UserGameSettings.Save();
        await game.Hear("heard radio");
        game.Player.Inventory.UnequipItem(true, false);
        await game.Hear("heard it end");
    }
}
