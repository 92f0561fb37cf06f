/*
 * Carries how far the bow is drawn; its type alone leads ProgressIndicatorController.Open to
 * BowIndicatorView.
 */
namespace Verdane.Game.Hud;

public sealed class BowProgressIndicatorDataModel(float progress) : ProgressIndicatorDataModel(progress);
