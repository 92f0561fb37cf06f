/*
 * Ties this progress view to the reload data model by its type.
 */
namespace Verdane.Game.Hud;

public sealed class ReloadProgressIndicator : ProgressIndicatorView
{
    public override Type IndicatorDataType => typeof(ReloadProgressIndicatorDM);
}
