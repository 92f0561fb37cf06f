/*
 * Checks that a source keeps its own time with no speakers connected, by stepping the engine and
 * comparing the playhead.
 */
namespace Verdane.Engine.Tests.Audio;

public class SoundSourceTests : EngineTest
{
    /// <summary>
    /// Its generator throws, so these tests also show that time passes without samples being made.
    /// </summary>
    private static readonly SoundClip NeverMade = new("Line", 2, _ => throw new InvalidOperationException("Nobody is listening."));

    [Fact]
    public void TimePassesWithoutSpeakersAndWhileTheGameIsPaused()
    {
        Time.Scale = 0;
        var source = new SceneObject("Talker").Add(new SoundSource { Clip = NeverMade, Pitch = 2 });
        source.Play();
        Assert.True(source.IsPlaying);
        // At pitch 2, 0.25 s moves the playhead by 0.5, even with game time stopped.
        Run(0.25f);
        source.Pause();
        Run(5);
        Assert.False(source.IsPlaying);
        Assert.Equal(0.5f, source.Playhead, 0.001f);

        source.Play();
        source.Playhead = 1.5f;
        // The playhead reaches 1.9 here, then 2.1, past the clip's end, which stops the source and
        // rewinds it.
        Run(0.2f);
        Assert.True(source.IsPlaying);
        Run(0.1f);
        Assert.False(source.IsPlaying);
        Assert.Equal(0, source.Playhead);
    }

    [Fact]
    public void LoopsAndOneShotsPlayUntilTheSourceIsDisabled()
    {
        var source = new SceneObject("Fire").Add(new SoundSource { Clip = NeverMade, Loop = true, PlaysOnEnable = true });
        // Two whole loops of 2 s leave 0.5.
        Run(4.5f);
        Assert.Equal(0.5f, source.Playhead, 0.001f);
        source.Stop();
        source.PlayOnce(NeverMade);
        Run(1);
        Assert.True(source.IsPlaying);
        source.Enabled = false;
        Assert.False(source.IsPlaying);
    }
}
