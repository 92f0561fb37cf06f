namespace Verdane.Game.TopDown;

/// <summary>The fade of a journey that is seen from above.</summary>
public sealed class TopDownTeleportFadeOut : FastTravelFade;
