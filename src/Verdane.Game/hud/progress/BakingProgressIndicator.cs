/*
 * Ties this progress view to the baking data model by its type.
 */
namespace Verdane.Game.Hud;

public sealed class BakingProgressIndicator : ProgressIndicatorView
{
    public override Type IndicatorDataType => typeof(BakingProgressIndicatorDataModel);
}
