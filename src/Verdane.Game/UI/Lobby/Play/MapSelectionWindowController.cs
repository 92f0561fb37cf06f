/*
 * Builds one view for each map and keeps the selected map and play mode, which others read when a
 * game is to start. OnCreate makes the views, and each OnEnable refreshes them, selects the first
 * map and loads the saved mode. Changes made with the switches pass through ChooseMode, which also
 * saves them. A click on a map selects it and raises OnPlayButton.
 */
namespace Verdane.Game.UI;

/// <summary>The choice of map and play mode. A click on a map also starts the game.</summary>
public sealed class MapSelectionWindowController : Component
{
    public readonly WiredEvent OnPlayButton = new();

    [Wired] internal Template singleMapViewPrefab;
    [Wired] internal MapList mapsData;
    [Wired] internal SceneObject mapsViewsHolder;
    [Wired] internal SwitchOnOff singleSwitch;
    [Wired] internal SwitchOnOff pvpSwitch;
    [Wired] internal LocalizedLabelFormatted pvpLockText;
    [Wired] internal SceneObject pvpLock;

    /// <summary>
    /// In the same order as mapsData.Maps, since selectedMapIndex is used for both lists.
    /// </summary>
    private readonly List<SingleMapSelectionView> mapViews = [];
    private int selectedMapIndex;

    public event Action? OnMapSelectionCancel;

    public MapData SelectedMapData => mapsData.Maps[selectedMapIndex];

    public SceneName SelectedScene => SelectedMapData.SceneName;

    public PlayMode PlayMode { get; private set; }

    private static int Level => PlayerSaveController.CurrentPlayerSave.Level;

    /// <summary>
    /// Doesn't write the preference, so the next OnEnable puts the saved mode back.
    /// </summary>
    public void SetPlayMode(PlayMode mode) => PlayMode = mode;

    public void BackButton() => OnMapSelectionCancel?.Invoke();

    public void OnSinglePlayerModeChange(bool enabled) => ChooseMode(PlayMode.Single, enabled);

    public void OnPvpModeChange(bool enabled) => ChooseMode(PlayMode.Pvp, enabled);

    public void MapViewClicked(int indexToSelect, bool invokeOnPlay)
    {
        // The old view is cleared before the new one is marked, so clicking the selected map again
        // leaves it selected.
        mapViews[selectedMapIndex].SetSelection(false);
        selectedMapIndex = indexToSelect;
        mapViews[selectedMapIndex].SetSelection(true);
        if (invokeOnPlay)
            OnPlayButton.Raise();
    }

    public void GenerateViews()
    {
        mapViews.ForEach(view => view.Object.Destroy());
        mapViews.Clear();
        foreach (var (index, map) in mapsData.Maps.Index())
        {
            var view = singleMapViewPrefab.Instantiate(mapsViewsHolder).Require<SingleMapSelectionView>();
            view.InitView(map.Sprite, map.SceneName.ToString(), map.IsComingSoon);
            view.OnButtonClick += () => MapViewClicked(index, invokeOnPlay: true);
            mapViews.Add(view);
        }
    }

    public void LockPvpToggle()
    {
        var isLocked = Level < mapsData.MinLvlForPVP;
        // Goes through the switch handler, so the saved preference loses the flag too. With a
        // minimum of 5, a player of level 4 is locked out and one of level 5 is not.
        if (isLocked && PlayMode.HasFlag(PlayMode.Pvp))
            OnPvpModeChange(false);
        pvpLock.SetActive(isLocked);
        pvpSwitch.Require<Toggle>().Interactable = !isLocked;
        pvpLockText.SetInTextValues(mapsData.MinLvlForPVP);
    }

    protected override void OnCreate() => GenerateViews();

    protected override void OnEnable()
    {
        foreach (var (view, map) in mapViews.Zip(mapsData.Maps))
            view.SetViewValues(map.MinLevel, LocalizationController.Text(map.NameLocalizationKey), map.IsComingSoon, Level >= map.MinLevel);

        // Needs at least one map, as the views are indexed directly. OnPlayButton stays quiet,
        // because merely opening the window must not start a game.
        MapViewClicked(0, invokeOnPlay: false);
        PlayMode = (PlayMode)UserGameSettings.Settings.playModePreference;
        LockPvpToggle();
        // Set last, so the switches show the mode that is left after the lock.
        singleSwitch.SetSwitchValue(PlayMode.HasFlag(PlayMode.Single));
        pvpSwitch.SetSwitchValue(PlayMode.HasFlag(PlayMode.Pvp));
    }

    protected override void OnStart()
    {
        singleSwitch.onSwitchEvent += OnSinglePlayerModeChange;
        pvpSwitch.onSwitchEvent += OnPvpModeChange;
    }

    private void ChooseMode(PlayMode flag, bool enabled)
    {
        // Only the given flag changes. Single and Pvp together become Single when Pvp is switched
        // off, and switching that off as well leaves neither flag.
        PlayMode = enabled ? PlayMode | flag : PlayMode & ~flag;
        UserGameSettings.Settings.playModePreference = (int)PlayMode;
    }
}
