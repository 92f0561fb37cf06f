namespace Verdane.Game.Hud;

/// <summary>Shows how far a reload has come.</summary>
public sealed class ReloadProgressIndicator : ProgressIndicatorView
{
    public override Type IndicatorDataType => typeof(ReloadProgressIndicatorDM);
}
