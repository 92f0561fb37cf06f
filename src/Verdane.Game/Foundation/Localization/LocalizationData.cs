using System.Globalization;

namespace Verdane.Game.Foundation;

/// <summary>The texts of one language.</summary>
public sealed class LocalizationData : DataAsset
{
    internal Language language;
    internal NumberFormatInfo numbers = NumberFormatInfo.InvariantInfo;
    internal List<KeyValue> localizedValues = [];

    public IReadOnlyDictionary<string, string> Data { get; private set; } = new Dictionary<string, string>();

    /// <summary>The first of a repeated key wins; the content check reports such keys.</summary>
    public void CacheData() => Data = localizedValues.DistinctBy(text => text.Key).ToDictionary(text => text.Key, text => text.Value);
}
