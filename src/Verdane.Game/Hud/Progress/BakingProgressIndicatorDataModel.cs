/*
 * Carries baking progress under its own type, the key by which ProgressIndicatorController.Open
 * finds BakingProgressIndicator.
 */
namespace Verdane.Game.Hud;

public sealed class BakingProgressIndicatorDataModel(float progress) : ProgressIndicatorDataModel(progress);
