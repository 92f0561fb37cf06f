/*
 * Carries reload progress under the type that ProgressIndicatorController.Open matches to
 * ReloadProgressIndicator.
 */
namespace Verdane.Game.Hud;

public sealed class ReloadProgressIndicatorDM(float progress) : ProgressIndicatorDataModel(progress);
