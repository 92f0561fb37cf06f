/*
 * Carries the curve's keys as text for JSON and evaluates the curve built from them.
 * CreateCurveFromKeys must run before Evaluate, as setting the keys builds nothing.
 */
using System.Text.Json.Serialization;

namespace Verdane.Game.Combat;

/// <summary>How many kills each level should take.</summary>
public sealed class PlayerProgressionCurve
{
    public ProgressionKey[] progressionKeys { get; init; } = [];

    [JsonIgnore]
    public Curve ProgressionCurve { get; private set; } = new();

    public void CreateCurveFromKeys() => ProgressionCurve = new Curve(progressionKeys.Select(key => key.ConvertToKeyFrame()));

    public float Evaluate(float time) => ProgressionCurve.Evaluate(time);
}
