namespace Verdane.Game.Quests;

/// <summary>A finger that slides from one point to another, again and again.</summary>
public sealed class PressHoldController : Component
{
    private const float CycleSeconds = 1;

    [Wired] internal UiRect startTransform;
    [Wired] internal UiRect endTransform;
    [Wired] internal Image image;
    internal float animationTime = 0.7f;

    /// <summary>How long the finger rests at either end between two slides.</summary>
    internal float delayTime = 0.2f;

    private float time;

    public void StartAnimating()
    {
        Object.SetActive(true);
        time = 0;
        MoveFinger();
    }

    protected override void OnFrame()
    {
        MoveFinger();
        time += Time.Delta;
        if (time >= CycleSeconds + delayTime)
            time = -delayTime;
    }

    private void MoveFinger()
    {
        var progress = Scalar.Clamp(MathF.Min(time, CycleSeconds) / animationTime, 0f, 1f);
        image.Transform.Position = Vector3.Lerp(startTransform.Transform.Position, endTransform.Transform.Position, progress);
    }
}
