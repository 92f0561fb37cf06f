/*
 * An index points at the warning level that comes next. Each change in the watched direction is
 * tested against that level, which warns once, and then the index moves to fit the new value. A
 * repeatable level also starts a routine that goes on warning at an interval until the index
 * reaches a level that is not repeatable.
 */
namespace Verdane.Game.Player;

/// <summary>Warns when a need reaches one of its levels: once, or again and again while the level lasts.</summary>
public sealed class PlayerNeedWarningController : NeedFollower
{
    internal ValueChangeType satiationChangeType;

    /// <summary>In the order in which the value reaches them.</summary>
    internal List<WarningData> warningLevels = [];

    internal float repeatWarningInterval;

    private Routine? repeating;

    /// <summary>The level that the value will reach next.</summary>
    public int CurrentWarningIndex
    {
        get;
        private set
        {
            if (field == value)
                return;
            // The level being left is rearmed, so that it can warn again the next time it is
            // reached.
            warningLevels[field].WasInvoked = false;
            if (!warningLevels[value].isRepeatable)
                repeating?.Stop();
            field = value;
        }
    }

    private bool Falls => satiationChangeType == ValueChangeType.Decreasing;

    public override void Initialize()
    {
        SetWarningLevel(playerNeed.Value);
        // The value stands in for the change and is never negative, so a falling need gives no
        // warning on loading.
        OnNeedChanged(playerNeed.Value);
        base.Initialize();
    }

    public override void Disable()
    {
        repeating?.Stop();
        base.Disable();
    }

    public void SetWarningLevel(float value) => CurrentWarningIndex = GetCurrentWarningLevel(value);

    public bool ShouldCheckWarning(float change) => Falls ? change < 0 : change > 0;

    /// <summary>
    /// A value equal to a level still belongs to it: with falling levels of 0.5 and 0.2, 0.5 gives
    /// index 0 and 0.49 gives index 1.
    /// </summary>
    public int GetCurrentWarningLevel(float value)
    {
        for (var i = 0; i < warningLevels.Count; i++)
        {
            if (Falls ? warningLevels[i].level <= value : warningLevels[i].level >= value)
                return i;
        }

        return Falls ? 0 : warningLevels.Count - 1;
    }

    protected override void OnNeedChanged(float change)
    {
        var warning = warningLevels[CurrentWarningIndex];
        if (ShouldCheckWarning(change) && !warning.WasInvoked && warning.ShouldWarn(satiationChangeType, playerNeed.Value))
        {
            warning.WasInvoked = true;
            playerNeed.InvokeWarning();
            if (warning.isRepeatable)
            {
                repeating?.Stop();
                repeating = StartRoutine(RepeatWarning());
            }
        }

        // The index moves only after the test. On a drop from 0.6 to 0.45, moving first would skip
        // the level at 0.5 and lose its warning.
        SetWarningLevel(playerNeed.Value);
    }

    private IEnumerator<Wait> RepeatWarning()
    {
        while (warningLevels[CurrentWarningIndex].isRepeatable)
        {
            yield return Wait.Seconds(repeatWarningInterval);
            playerNeed.InvokeWarning();
        }
    }
}
