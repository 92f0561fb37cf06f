namespace Verdane.Game.Application;

/// <summary>Opens the analytics service, which keeps nothing until it has the user's consent.</summary>
public sealed class GameAnalyticsInitializer : Component
{
    protected override void OnStart() => LocalAnalyticsService.Initialize(App.DataFolder);
}
