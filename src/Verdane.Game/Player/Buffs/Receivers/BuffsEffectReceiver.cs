/*
 * Keeps the list of running buffs and ticks them all from one shared routine. ApplyBuff checks the
 * type against allBuffs, then refreshes a buff that is already running or creates, initialises and
 * applies a new one. Tick walks the list every updateInterval seconds until it is empty. Whether a
 * buff expires, is removed or goes because the component is disabled, it leaves through End, which
 * undoes it and raises OnBuffEnded.
 */
namespace Verdane.Game.Player;

/// <summary>
/// Runs the buffs that this peer has put on an object. An asset runs at most once; two assets of a type run side by side.
/// </summary>
public class BuffsEffectReceiver : Component, IBuffsReceiver
{
    internal float updateInterval = 0.1f;
    [Wired] internal ListOfBuffs allBuffs;
    [Wired] internal Health health;

    private readonly List<BuffLogic> activeBuffs = [];
    private Routine? ticking;

    public event Action<BuffType>? OnBuffStarted;

    public event Action<BuffType>? OnBuffEnded;

    public Health Health
    {
        get => health;
        set => health = value;
    }

    public bool HasActiveBuffs => activeBuffs.Count > 0;

    public virtual void ApplyBuff(BuffData buffEffect, object? aditionalData = null)
    {
        if (!IsLive || !allBuffs.CanBeApplied(buffEffect.Type, health.NetObject))
            return;

        if (Running(buffEffect) is { } running)
        {
            // A repeat of a running asset at most restarts its time; Apply is not called again, so
            // the strength does not stack.
            if (buffEffect.isCumulative)
                running.Refresh();
        }
        else if (allBuffs.CreateBuffLogic(buffEffect.Type) is { } buff)
        {
            // Init comes before the rest because it sets BuffEffect, by which Running finds the
            // buff, and EndTime, which Tick checks.
            buff.Init(buffEffect, health, updateInterval, aditionalData);
            buff.Apply(buffEffect.AffectValue, Object);
            activeBuffs.Add(buff);

            // Announced before the first tick, which may be the last.
            OnBuffStarted?.Invoke(buff.Type);
            if (activeBuffs.Count == 1)
                RestartTicking();
        }
    }

    public virtual void RemoveBuff(BuffData buffEffect)
    {
        if (allBuffs.CanBeApplied(buffEffect.Type, health.NetObject) && Running(buffEffect) is { } buff)
            End(buff);
    }

    public virtual void Reapply() => Log.Info("Reapply is not implemented in BuffsEffectReceiver", this);

    protected override void OnDisable()
    {
        EndAllBuffs();
        StopRoutines();
    }

    protected void EndAllBuffs()
    {
        // Takes the first one until none is left, since End shortens the list.
        while (HasActiveBuffs)
            End(activeBuffs[0]);
    }

    private BuffLogic? Running(BuffData data) => activeBuffs.Find(buff => buff.BuffEffect == data);

    private void End(BuffLogic buff)
    {
        // Off the list before the event is raised, so that handlers already see HasActiveBuffs
        // without this buff.
        if (!activeBuffs.Remove(buff))
            return;
        buff.Remove(buff.BuffEffect.AffectValue, Object);
        OnBuffEnded?.Invoke(buff.Type);
    }

    private void RestartTicking()
    {
        // After RemoveBuff has emptied the list, the old loop may still be in its wait; left
        // alone, it would wake up and tick the new buff as well.
        ticking?.Stop();
        ticking = StartRoutine(Tick());
    }

    private IEnumerator<Wait> Tick()
    {
        while (HasActiveBuffs)
        {
            for (var i = 0; i < activeBuffs.Count; i++)
            {
                var buff = activeBuffs[i];
                buff.TryUpdateTick();
                if (Time.Now > buff.EndTime)
                {
                    End(buff);
                    // End has moved the next buff into this slot, so the index must stay on it.
                    i--;
                }
            }

            yield return Wait.Seconds(updateInterval);
        }
    }
}
