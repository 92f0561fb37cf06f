namespace Verdane.Game.Hud;

/// <summary>Shows the progress of eating or drinking beside a picture of the item.</summary>
public sealed class ConsumeIndicator : ProgressIndicatorView
{
    [Wired] internal Image icon;

    public override Type IndicatorDataType => typeof(ConsumableIndicatorDataModel);

    protected override void OnShow()
    {
        base.OnShow();
        icon.Sprite = ((ConsumableIndicatorDataModel)DataModel).Icon;
    }
}
