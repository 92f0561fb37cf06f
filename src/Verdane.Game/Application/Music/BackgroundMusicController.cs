/*
 * Keeps one current category and a timestamp for the next song; OnFrame starts a random song of
 * that category once the timestamp has passed. Music areas and the local player's battle state
 * change the category, which fades out what is playing and makes a new song due at once. Battle
 * changes first wait in a routine, and the areas are switched off for the length of the fight.
 * Talks only lower and raise the volume.
 */
using System.Diagnostics.CodeAnalysis;

namespace Verdane.Game.Application;

/// <summary>Plays shuffled songs by where the player is, changes to battle music while enemies hunt them, and ducks under talk.</summary>
public sealed class BackgroundMusicController : Component
{
    [Wired] internal TwoTrackMusicPlayer musicPlayer;
    internal MusicCategory defaultMusic = MusicCategory.Outside;
    internal List<MusicCategorySettings> musicCategorySettings = [];
    internal List<MusicInfo> music = [];
    internal List<BackgroundMusicArea> areaObjects = [];
    internal float volumeLevelOnDecreased = 0.16f;
    internal float fadeTimeOnNPCTalk = 1;
    internal float cooldownBeforeBattle = 3;
    internal float cooldownBeforeTrigger = 2;
    internal float cooldownBetweenSongs = 30;

    private readonly List<SoundClip> clipsExcludedFromRandom = [];
    private AggroTarget? localTarget;
    private bool isVolumeDecreaseEnabled;
    private float nextClipTimestamp;
    private float defaultFadeTime;

    public MusicCategory CurrentMusic { get; private set; }

    public static void SkipMusic() => Log.Warning("Skip music is disabled");

    public void ChangeCategory(MusicCategory category)
    {
        if (category == CurrentMusic)
            return;
        // Also ends a FollowBattle still waiting, so its later choice cannot override this one. A
        // call with the current category returns above and leaves that wait running.
        StopRoutines();
        musicPlayer.StopAllTracks();
        CurrentMusic = category;
        clipsExcludedFromRandom.Clear();
        // OnFrame finds this in the past as soon as the clock moves on, and starts the new
        // category's song.
        nextClipTimestamp = Time.Now;
    }

    public void ResetCategoryToDefault() => ChangeCategory(defaultMusic);

    public void TurnVolumeDown(float? fadeTime = null)
    {
        // Kept beyond this fade so that a song starting during the talk begins at the lowered
        // level too.
        isVolumeDecreaseEnabled = true;
        musicPlayer.CurrentMusicFader.StartFadeOut(volumeLevelOnDecreased, fadeTime);
    }

    public void TurnVolumeUp(float? fadeTime = null)
    {
        isVolumeDecreaseEnabled = false;
        musicPlayer.CurrentMusicFader.StartFadeIn(GetMaxVolumeForCurrentMusic(), fadeTime, resetAudioIfNotPlaying: false);
    }

    protected override void OnCreate() => CurrentMusic = defaultMusic;

    protected override void OnEnable()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange += OnLocalPlayerInstanceChange;
        TalkManager.Instance.OnTalkStarted += OnNPCTalkStart;
        TalkManager.Instance.OnTalkEnded += OnNPCTalkEnd;
    }

    protected override void OnStart()
    {
        // A song takes seconds to make, and the one for a battle is needed at short notice.
        music.ForEach(song => song.AudioClip.Prepare());

        var (fader, clip) = (musicPlayer.CurrentMusicFader, GetRandomAudioClip());
        fader.AudioClip = clip;
        defaultFadeTime = fader.MusicFadingTime;
        fader.StartFadeIn(GetMaxVolumeForCurrentMusic());
        // A 100 s song with a 2 s fade makes the next one due after 96 s; no cooldown is added for
        // this first song.
        nextClipTimestamp = Time.Now + clip.Length - 2 * defaultFadeTime;
    }

    protected override void OnFrame()
    {
        // For a 100 s song and a 2 s fade, the next song comes after 98 s in battle, overlapping
        // the last 2 s, and after 98 + 30 = 128 s elsewhere, which leaves a pause.
        if (nextClipTimestamp < Time.Now)
            nextClipTimestamp = Time.Now + PlayRandomClip() + (CurrentMusic == MusicCategory.Battle ? 0 : cooldownBetweenSongs);
    }

    protected override void OnDisable()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange -= OnLocalPlayerInstanceChange;
        TalkManager.Current?.OnTalkStarted -= OnNPCTalkStart;
        TalkManager.Current?.OnTalkEnded -= OnNPCTalkEnd;
        localTarget?.OnBattleActivityChange -= OnBattleActivityChange;
        SetAreasActive(true);
        ResetCategoryToDefault();
        StopRoutines();
    }

    private void OnLocalPlayerInstanceChange()
    {
        // Lets go of the previous player's target first, so that its battles no longer steer the
        // music.
        localTarget?.OnBattleActivityChange -= OnBattleActivityChange;
        localTarget = PlayerIdentity.LocalPlayerInstance?.aggroTarget;
        localTarget?.OnBattleActivityChange += OnBattleActivityChange;
    }

    private void OnNPCTalkStart() => TurnVolumeDown(fadeTimeOnNPCTalk);

    private void OnNPCTalkEnd() => TurnVolumeUp(fadeTimeOnNPCTalk);

    private void OnBattleActivityChange(bool isInBattle)
    {
        // A fight that ends within the 3 s before its music starts has that switch cancelled here.
        StopRoutines();

        // The end of a fight counts even when its music never started: the player may have left an area, which was switched off.
        if ((!isInBattle || CurrentMusic != MusicCategory.Battle) && IsLive)
            StartRoutine(FollowBattle(isInBattle));
        // Switching an area off clears its IsInArea, so after a fight the areas must report again;
        // the 2 s wait in FollowBattle gives them time before IsPlayerInBackgroundMusicArea asks.
        SetAreasActive(!isInBattle);
    }

    private IEnumerator<Wait> FollowBattle(bool isInBattle)
    {
        yield return Wait.Seconds(isInBattle ? cooldownBeforeBattle : cooldownBeforeTrigger);
        if (isInBattle)
            ChangeCategory(MusicCategory.Battle);
        else
            ChangeCategory(IsPlayerInBackgroundMusicArea(out var area) ? area.Category : defaultMusic);
    }

    private bool IsPlayerInBackgroundMusicArea([NotNullWhen(true)] out BackgroundMusicArea? area)
    {
        area = areaObjects.Find(candidate => candidate.IsInArea);
        return area is not null;
    }

    private void SetAreasActive(bool active) => areaObjects.ForEach(area => area.Object.SetActive(active));

    /// <summary>Returns the seconds until the song should begin to fade.</summary>
    private float PlayRandomClip()
    {
        var clip = GetRandomAudioClip();
        musicPlayer.SwitchMusic(clip, isVolumeDecreaseEnabled ? volumeLevelOnDecreased : GetMaxVolumeForCurrentMusic(), defaultFadeTime);
        return clip.Length - defaultFadeTime;
    }

    private SoundClip GetRandomAudioClip()
    {
        var unplayed = music.Where(song => song.MusicCategory == CurrentMusic)
            .Select(song => song.AudioClip).Except(clipsExcludedFromRandom).ToList();
        // With songs A, B and C, picking A and then B excludes each, and picking C, the only one
        // left, clears the list. All three are open again, so C can come twice in a row.
        var pick = Rng.Pick(unplayed);
        if (unplayed.Count > 1)
            clipsExcludedFromRandom.Add(pick);
        else
            clipsExcludedFromRandom.Clear();
        return pick;
    }

    /// <summary>
    /// A category without settings plays at full volume, 1.
    /// </summary>
    private float GetMaxVolumeForCurrentMusic() => GetSettingsForCategory(CurrentMusic)?.MaxVolume ?? 1;

    private MusicCategorySettings? GetSettingsForCategory(MusicCategory category) =>
        musicCategorySettings.Find(settings => settings.MusicCategory == category);

    public sealed record MusicInfo(MusicCategory MusicCategory, SoundClip AudioClip);

    public sealed record MusicCategorySettings(MusicCategory MusicCategory, float MaxVolume = 1);
}
