namespace Verdane.Game.Application;

/// <summary>Reports the application's activation. No outside service is linked in, so the report goes to the log.</summary>
public sealed class FacebookSDKInitializer : Component
{
    protected override void OnCreate() => Log.Info("Social services: application activated.");
}
