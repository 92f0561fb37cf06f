/*
 * Compares two copies of an object's state over the word ranges of its properties, stopping at the
 * first difference, so one callback serves them all however many have changed.
 */
namespace Verdane.Engine.Net;

/// <summary>A change callback and the properties that share it.</summary>
internal sealed class ChangeWatcher(Action callback, bool proxiesOnly)
{
    public Action Callback { get; } = callback;

    public bool ProxiesOnly { get; } = proxiesOnly;

    public List<NetProperty> Properties { get; } = [];

    public bool SeesChange(ReadOnlySpan<int> before, ReadOnlySpan<int> after)
    {
        foreach (var property in Properties)
        {
            if (!before[property.Words].SequenceEqual(after[property.Words]))
                return true;
        }

        return false;
    }
}
