namespace Verdane.Game.Pellam;

/// <summary>Fades by the opacity of a group that covers the screen.</summary>
public sealed class PLMCanvasFade : PLMScreenFade
{
    [Wired] public UiGroup CanvasGroup { get; set; }

    public override float CurrentFade => CanvasGroup.Alpha;

    public override void Disable() => CanvasGroup.Object.SetActive(false);

    public override void Enable() => CanvasGroup.Object.SetActive(true);

    public override void UpdateFade(float level) => CanvasGroup.Alpha = level;
}
