namespace Verdane.Game.UI;

/// <summary>A film to play, and the seconds that skipping jumps to.</summary>
public sealed class CutsceneWindowData(Film videoClip, IReadOnlyList<float>? skipPoints = null) : PopupWindowData(PopupType.Cutscene)
{
    public Film VideoClip => videoClip;

    public IReadOnlyList<float> SkipPoints => skipPoints ?? [];
}
