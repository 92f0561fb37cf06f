namespace Verdane.Game.Hud;

/// <summary>Passes the progress of a timed action to the view that shows its kind.</summary>
public sealed class ProgressIndicatorController : Component
{
    internal List<ProgressIndicatorView> progressIndicatorViews = [];

    private Dictionary<Type, ProgressIndicatorView> ViewsByType =>
        field ??= progressIndicatorViews.ToDictionary(view => view.IndicatorDataType);

    public void Open(ProgressIndicatorDataModel dataModel)
    {
        if (ViewsByType.TryGetValue(dataModel.GetType(), out var view))
            view.Show(dataModel);
        else
            Log.Error($"Missing view handling data model of type ({dataModel.GetType().Name})", this);
    }
}
