/*
 * Holds the timing of one buff, while subclasses supply the effect. The receiver calls Init, then
 * Apply, then TryUpdateTick on each pass, and Remove at the end.
 */
namespace Verdane.Game.Player;

/// <summary>One running buff.</summary>
public abstract class BuffLogic
{
    public BuffData BuffEffect { get; private set; } = null!;

    public float EndTime { get; private set; }

    /// <summary>Passes of the receiver from one tick to the next.</summary>
    public int UpdateCallInterval { get; private set; }

    public int UpdateCallCounter { get; private set; }

    public abstract BuffType Type { get; }

    public virtual bool IsAuthorityRequired => false;

    public virtual void Init(BuffData buffEffect, Health health, float interval, object? aditionalData)
    {
        BuffEffect = buffEffect;
        // An updateInterval of 1 with passes every 0.1 gives 10, so ticks fall on passes 0, 10 and
        // 20.
        UpdateCallInterval = Scalar.Round(buffEffect.updateInterval / interval);
        Refresh();
    }

    public virtual void Apply(float value, SceneObject target) { }

    public virtual void Remove(float value, SceneObject target) { }

    public virtual void UpdateTick() { }

    public virtual void TryUpdateTick()
    {
        var pass = UpdateCallCounter++;
        // An interval that rounds to 0 means a single tick, on the first pass.
        if (UpdateCallInterval > 0 ? pass % UpdateCallInterval == 0 : pass == 0)
            UpdateTick();
    }

    /// <summary>
    /// Moves the end only; the pass counter runs on, so the tick rhythm is kept.
    /// </summary>
    public void Refresh() => EndTime = Time.Now + BuffEffect.affectTime;
}
