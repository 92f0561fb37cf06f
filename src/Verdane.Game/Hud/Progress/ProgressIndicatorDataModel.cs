namespace Verdane.Game.Hud;

/// <summary>How far a timed action has come, from 0 to 1. Its exact type picks the view that shows it.</summary>
public abstract class ProgressIndicatorDataModel(float progress)
{
    public float Progress { get; set; } = progress;
}
