namespace Verdane.Game.Hud;

/// <summary>Shows how far the bow is drawn.</summary>
public sealed class BowIndicatorView : ProgressIndicatorView
{
    public override Type IndicatorDataType => typeof(BowProgressIndicatorDataModel);
}
