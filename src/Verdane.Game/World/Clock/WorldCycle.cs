namespace Verdane.Game.World;

/// <summary>The map's shared clock: the hour, the weather and the night. Its authority picks each half day's variant in advance.</summary>
public sealed partial class WorldCycle : NetComponent
{
    public const float HoursPerDay = 24;
    public const float Noon = 12;

    private const float TimeToChooseNextDayCycle = 1;
    private const float TimeToChooseNextNightCycle = 13;

    /// <summary>How long before nightfall it is late to set out: a fight and the way there take a few hours.</summary>
    private const float HoursOfEvening = 3.5f;

    internal List<Cycle> cycles = [];
    [Wired] internal Cycle currentNightCycle;
    [Wired] internal Cycle currentDayCycle;
    [Wired] internal RuntimeValuesGetter runtimeValues;
    internal bool simulateTime = true;
    internal bool simulateWeather = true;
    internal bool loadDataFromSave = true;
    internal bool updateAllOnStart;
    internal float currentTime = Noon;

    /// <summary>Seconds of play in a whole day.</summary>
    internal float cycleLength = 1440;

    internal float nightStartTime;
    internal float nightEndTime;

    private WorldCycleMultipliers? appliedNightOffsets;

    public event Action? OnNightStarted;

    public event Action? OnNightEnded;

    public event Action<WeatherType>? OnWeatherChanged;

    public event Action? OnNextCycleChoosed;

    /// <summary>The hour, from 0 to 24.</summary>
    public float CurrentTime
    {
        get => IsSpawned && !HasAuthority ? HourOf(CurrentTimeNetworked) : currentTime;
        set
        {
            if (Rules && CanGetNextCycle(currentTime, value))
                ChooseNextCycle();

            // Where the clock is ruled, this is still the previous hour.
            var hour = CurrentTime;
            CurrentWeatherType = CurrentCycle.WeatherAt(hour);
            IsNight = hour <= nightEndTime || hour >= nightStartTime;
            currentTime = value;
            if (Rules)
                CurrentTimeNetworked = value;
        }
    }

    public Cycle CurrentCycle => CurrentTime < Noon ? currentNightCycle : currentDayCycle;

    public Cycle NextCycle => CurrentCycle.DayNightType == DayNightType.Night ? currentDayCycle : currentNightCycle;

    public DayNightType CurrentTimeOfTheDay => IsNight ? DayNightType.Night : DayNightType.Day;

    public bool IsNight
    {
        get;
        set
        {
            if (field != value)
                (value ? OnNightStarted : OnNightEnded)?.Invoke();

            field = value;
        }
    }

    /// <summary>Whether somebody who sets out now will meet those who are stronger by night.</summary>
    public bool IsLate => CurrentTime <= nightEndTime || CurrentTime >= nightStartTime - HoursOfEvening;

    public WeatherType CurrentWeatherType
    {
        get;
        set
        {
            if (field != value)
                OnWeatherChanged?.Invoke(value);

            field = value;
        }
    }

    public bool SimulateTime
    {
        get => simulateTime;
        set => simulateTime = value;
    }

    /// <summary>What shows the time of day. The clock stands still without one.</summary>
    public WorldCycleDataSetter? DataSetter
    {
        get;
        set
        {
            field = value;
            value?.UpdateSkyboxMaterials(currentDayCycle);
            value?.UpdateSkyboxMaterials(currentNightCycle);
        }
    }

    public float CyclePercentageProgress => CurrentTime / HoursPerDay;

    /// <summary>The progress within the half day, from 0 to 0.5.</summary>
    public float CyclePercentageProgressPerCycleType => CyclePercentageProgress - (CurrentTime < Noon ? 0 : 0.5f);

    [Synced(OnChange = nameof(FollowNetworkedTime), ProxiesOnly = true)]
    private partial float CurrentTimeNetworked { get; set; }

    // The call that announces a change may overtake the change itself, so its arrival is followed too.
    [Synced(OnChange = nameof(SetCyclesFormNetworkInfo), ProxiesOnly = true)]
    private partial CycleInfo CycleInfoNetworked { get; set; }

    private bool Rules => IsSpawned && HasAuthority;

    private static PlayerCharacterSave? Save =>
        PlayerSaveController.HasPlayerCharacterLoaded ? PlayerSaveController.CurrentPlayerSave : null;

    public static bool CanGetNextCycle(float prevTime, float newTime) =>
        (prevTime < TimeToChooseNextDayCycle && newTime >= TimeToChooseNextDayCycle)
        || (prevTime < TimeToChooseNextNightCycle && newTime >= TimeToChooseNextNightCycle);

    public void ChooseNextCycle(WeatherType? forcedWeather = null)
    {
        if (forcedWeather is { } forced)
            SetCycle(GetCycle(CurrentCycle.TargetWeatherType, forced));
        else
            SetCycle(simulateWeather ? GetNextRandomCycle() : GetCycle(WeatherType.Normal, WeatherType.Normal));

        OnNextCycleChoosed?.Invoke();
    }

    /// <summary>Draws what comes next. Bad weather goes on or clears up; it never turns straight into the other kind.</summary>
    public Cycle GetNextRandomCycle()
    {
        var start = CurrentCycle.TargetWeatherType;
        WeatherType[] weathers = start == WeatherType.Normal ? Enum.GetValues<WeatherType>() : [WeatherType.Normal, start];
        var candidates = Array.ConvertAll(weathers, weather => GetCycle(start, weather));
        var drawn = new WeightedRandom(Array.ConvertAll(candidates, cycle => cycle.Weight)).GetRandom();
        return candidates[Math.Max(drawn, 0)];
    }

    /// <summary>Finds a variant, by default one for the coming half day.</summary>
    public Cycle GetCycle(WeatherType startWeather, WeatherType targetWeather, DayNightType? dayNightType = null)
    {
        var type = dayNightType ?? Opposite(CurrentCycle.DayNightType);
        if (Find(type, startWeather, targetWeather) is { } cycle)
            return cycle;

        Log.Error(
            $"Cycle with DayNightType={type} and weather from {startWeather} to {targetWeather} doesn't exists. "
            + "Add this cycle variant to cycles list",
            Object);
        return Find(type, WeatherType.Normal, WeatherType.Normal) ?? (type == DayNightType.Night ? currentNightCycle : currentDayCycle);
    }

    public void SetCycle(Cycle cycle)
    {
        if (cycle.DayNightType == DayNightType.Night)
            currentNightCycle = cycle;
        else
            currentDayCycle = cycle;

        DataSetter?.UpdateSkyboxMaterials(cycle);
        if (Save is { } save)
        {
            save.CycleStartWeather = CurrentCycle.StartWeatherType;
            save.CycleTargetWeather = CurrentCycle.TargetWeatherType;
        }

        if (Rules)
        {
            UpdateNetworkedCycleInfo();
            RPC_UpdateCycles();
        }
    }

    public TimelineData GetTimelineData() => CurrentCycle.Timelines.Sample(CyclePercentageProgressPerCycleType * 2, CurrentTime);

    [RemoteCall(CallFrom.Authority, CallTo.Proxies)]
    public void RPC_UpdateCycles() => SetCyclesFormNetworkInfo();

    /// <summary>A fight between players starts at the season's hour, not at whichever its host last played.</summary>
    protected override void OnSpawned()
    {
        if (!HasAuthority)
            SetCyclesFormNetworkInfo();
        else if (loadDataFromSave && Save is { IsPvp: false } save)
            ResumeFrom(save);
        else
            UpdateNetworkedCycleInfo();

        OnNightStarted += NightStarted;
        OnNightEnded += NightEnded;
        (IsNight ? OnNightStarted : OnNightEnded)?.Invoke();
    }

    protected override void OnDespawned()
    {
        OnNightStarted -= NightStarted;
        OnNightEnded -= NightEnded;
    }

    protected override void OnStart()
    {
        if (updateAllOnStart)
            DataSetter?.UpdateData(GetTimelineData(), updateAll: true);
    }

    protected override void OnFrame()
    {
        if (!simulateTime || !DataSetter.Exists())
            return;

        if (Rules)
        {
            CurrentTime += Time.Delta / cycleLength * HoursPerDay;
            if (CurrentTime > HoursPerDay)
                CurrentTime = 0;
        }

        // Until the clock has spawned, the saved hour is still to be read.
        if (IsSpawned && Save is { } save)
            save.WorldCycleTime = CurrentTime;

        DataSetter.UpdateData(GetTimelineData(), updateAll: false);
    }

    /// <summary>The hour of the day that a clock shows. Another player's may say anything, and a save may have kept it.</summary>
    private static float HourOf(float time) => Scalar.Wrap(time, HoursPerDay);

    private static DayNightType Opposite(DayNightType type) => type == DayNightType.Day ? DayNightType.Night : DayNightType.Day;

    private Cycle? Find(DayNightType type, WeatherType start, WeatherType target) =>
        cycles.Find(cycle => cycle.DayNightType == type && cycle.StartWeatherType == start && cycle.TargetWeatherType == target);

    private void ResumeFrom(PlayerCharacterSave save)
    {
        CurrentTimeNetworked = currentTime = HourOf(save.WorldCycleTime);
        SetCycle(GetCycle(save.CycleStartWeather, save.CycleTargetWeather, currentTime < Noon ? DayNightType.Night : DayNightType.Day));
        ChooseNextCycle();
    }

    private void FollowNetworkedTime() => CurrentTime = HourOf(CurrentTimeNetworked);

    private void UpdateNetworkedCycleInfo() => CycleInfoNetworked = new CycleInfo(
        CurrentCycle.DayNightType, CurrentCycle.StartWeatherType, CurrentCycle.TargetWeatherType, NextCycle.TargetWeatherType);

    private void SetCyclesFormNetworkInfo()
    {
        var (type, start, target, next) = CycleInfoNetworked;
        SetCycle(GetCycle(start, target, type));
        SetCycle(GetCycle(target, next, Opposite(type)));
    }

    private void NightStarted()
    {
        appliedNightOffsets = CurrentCycle.Multipliers;
        appliedNightOffsets.AddTo(runtimeValues);
    }

    /// <summary>The variant changes at midnight, so what is taken back is what was added, not what the current one would add.</summary>
    private void NightEnded()
    {
        appliedNightOffsets?.RemoveFrom(runtimeValues);
        appliedNightOffsets = null;
    }
}
