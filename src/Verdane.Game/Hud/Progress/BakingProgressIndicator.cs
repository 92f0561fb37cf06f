namespace Verdane.Game.Hud;

/// <summary>Shows how far food over a fire has come.</summary>
public sealed class BakingProgressIndicator : ProgressIndicatorView
{
    public override Type IndicatorDataType => typeof(BakingProgressIndicatorDataModel);
}
