namespace Verdane.Game.Application;

/// <summary>Applies the user's frame-rate limit again when its scene starts.</summary>
public sealed class MobileGraphicSetter : Component
{
    public void SetAllQualitySetttings() => GraphicSettingsApplier.SetFrameRate();

    protected override void OnStart() => SetAllQualitySetttings();
}
