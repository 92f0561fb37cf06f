namespace Verdane.Game.Hud;

/// <summary>A text that rises, fades and reports when it is done.</summary>
public abstract class ValuePopup : Component, IUnitInfo
{
    /// <summary>The share of the lifetime spent fading.</summary>
    internal float fadeTimeThreshold = 0.5f;

    internal string prefix = "";

    private Action? done;
    private Color? originalColor;
    private float endTime;
    private bool isActive;

    protected abstract Label Label { get; }
    protected abstract float Lifetime { get; }
    protected abstract float RiseSpeed { get; }

    public void Setup(Transform target, string value, Action? done) => InitEffect(value, null, done);

    protected void InitEffect(string value, Color? color, Action? whenDone)
    {
        originalColor ??= Label.Color;
        Label.Color = color ?? originalColor.Value;
        Label.Text = prefix + value;
        Scatter(Label.Transform);
        endTime = Time.Now + Lifetime;
        done = whenDone;
        isActive = true;
    }

    /// <summary>Gives the label a random place and size, so that numbers in a burst do not hide each other.</summary>
    protected abstract void Scatter(Transform label);

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        Label.Transform.LocalPosition += Vector3.Up * RiseSpeed * Time.Delta;
        Label.Alpha = Scalar.Clamp01((endTime - Time.Now) / (Lifetime * fadeTimeThreshold));
        if (Time.Now <= endTime)
            return;
        isActive = false;
        done?.Invoke();
    }
}
