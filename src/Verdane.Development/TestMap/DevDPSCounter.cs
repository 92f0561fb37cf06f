/*
 * Adds up hits from an IHealthStats and shows them as rates on a panel. The first hit that counts
 * starts a run, OnFrame refreshes the figures, and a run ends when no hit has come for
 * timeForStopCounter seconds. StopCounter then clears the counts but not the labels, so the last
 * figures stay readable until HidePanel hides them. Rates divide by the time since the first hit,
 * so they fall during a break in the fire.
 */
namespace Verdane.Development;

/// <summary>Measures the damage that the local player deals to something.</summary>
public sealed class DevDPSCounter : Component
{
    [Wired] internal SceneObject statsPanel;
    [Wired] internal Label dpsInfo;
    [Wired] internal Label useTimeInfo;
    [Wired] internal Label totalDamageInfo;
    [Wired] internal Label usesInfo;
    [Wired] internal Label disableAfterInfo;
    internal IHealthStats? healthStats;

    /// <summary>Seconds without a hit that end a run.</summary>
    internal int timeForStopCounter = 10;

    /// <summary>Seconds for which the figures of a run can still be read.</summary>
    internal int hideUiAfter = 10;

    private float startedTime;
    private float lastShootTime;
    private bool isStarted;
    private long totalDamage;
    private int uses;
    private Routine? hiding;

    private float Elapsed => Time.Now - startedTime;

    public void HandleDamage(DamageInfo damage)
    {
        // Damage without an attacker is counted too. If there is no local player, damage that has
        // an attacker is skipped.
        if (damage.from is { } attacker && attacker.Object != PlayerIdentity.LocalPlayerInstance?.Object)
            return;

        if (!isStarted)
        {
            (isStarted, startedTime) = (true, Time.Now);
            // The panel of the last run may still be waiting to be hidden, which would otherwise
            // happen in the middle of this one.
            hiding?.Stop();
            SetPanelState(true);
        }

        totalDamage += damage.damage;
        uses++;
        lastShootTime = Time.Now;
        Log.Info($"SECONDS OF USE: {(int)Elapsed}s\nCURRENT DPS: {CalculateDPS()}\n"
            + $"AVG USES PER SEC: {CalculateAvgUses(false)}\nAVG USES PER MIN: {CalculateAvgUses(true)}");
    }

    public void StopCounter()
    {
        (totalDamage, uses, startedTime, lastShootTime, isStarted) = (0, 0, 0, 0, false);
        hiding = StartRoutine(HidePanel());
    }

    public void SetPanelState(bool state) => statsPanel.SetActive(state);

    public int CalculateDPS() => PerSecond(totalDamage);

    /// <summary>
    /// Whole seconds since the last hit are taken off: 3.7 seconds after it, 10 - 3 leaves 7.
    /// </summary>
    public int CalculateTimeToStop() => timeForStopCounter - (int)(Time.Now - lastShootTime);

    /// <summary>
    /// Multiplies before PerSecond cuts off decimals, so the figure per minute is finer: 60 uses in
    /// 40 seconds give 1 per second but 90 per minute.
    /// </summary>
    public int CalculateAvgUses(bool includeMinutes) => PerSecond(includeMinutes ? uses * 60 : uses);

    protected override void OnCreate()
    {
        // A target that was set beforehand is kept; otherwise the nearest one is looked for among
        // the parents.
        healthStats ??= GetInParents<IHealthStats>();
        healthStats?.OnReceiveDamage += HandleDamage;
    }

    protected override void OnFrame()
    {
        if (!isStarted)
            return;

        dpsInfo.Text = $"DPS: {CalculateDPS()}";
        useTimeInfo.Text = $"TIME: {(int)Elapsed}s";
        totalDamageInfo.Text = $"TOTAL: {totalDamage}";
        disableAfterInfo.Text = $"END: {CalculateTimeToStop()}s";
        usesInfo.Text = $"USES: {CalculateAvgUses(false)}";
        if (Time.Now - lastShootTime > timeForStopCounter)
            StopCounter();
    }

    protected override void OnDestroy() => healthStats?.OnReceiveDamage -= HandleDamage;

    /// <summary>The first hit is as good as a second's worth: there is no time yet to divide it by.</summary>
    private int PerSecond(long amount) => (int)(amount / (Elapsed > 0 ? Elapsed : 1));

    private IEnumerator<Wait> HidePanel()
    {
        yield return Wait.Seconds(hideUiAfter);
        SetPanelState(false);
    }
}
