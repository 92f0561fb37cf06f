namespace Verdane.Game.Pellam;

/// <summary>Covers the view, from 0 for clear to 1 for black.</summary>
public abstract class PLMScreenFade : Component
{
    private Routine? fading;

    /// <summary>The level last asked for here. Setting it fades there at <see cref="Speed"/>.</summary>
    public float FadeLevel
    {
        get;
        set
        {
            field = value;
            Fade(value, Speed);
        }
    }

    public float Speed { get; set; } = 5;

    public bool IsFading => fading is { IsDone: false };

    /// <summary>The level that shows now.</summary>
    public abstract float CurrentFade { get; }

    public abstract void Disable();

    public abstract void Enable();

    public abstract void UpdateFade(float level);

    /// <summary>Goes to a level by so much a second, in place of any fade under way.</summary>
    public void Fade(float fadeLevel, float speed)
    {
        if (!Object.IsActiveInHierarchy)
            return;

        fading?.Stop();
        fading = StartRoutine(FadeRoutine(fadeLevel, speed));
    }

    /// <summary>Shows the view at once.</summary>
    public void Clear()
    {
        fading?.Stop();
        UpdateFade(0);
        Disable();
    }

    protected virtual IEnumerator<Wait> FadeRoutine(float fadeLevel, float speed)
    {
        var target = Scalar.Clamp(fadeLevel, 0, 1);
        while (CurrentFade != target)
        {
            var level = CurrentFade < target
                ? MathF.Min(CurrentFade + Time.Delta * speed, target)
                : MathF.Max(CurrentFade - Time.Delta * speed, target);
            UpdateFade(level);
            if (level > 0)
                Enable();
            else
                Disable();

            yield return Wait.EndOfFrame;
        }
    }
}
