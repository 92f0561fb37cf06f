namespace Verdane.Development;

/// <summary>A drop-down list of named places to go to.</summary>
internal sealed class DevDestinations(DropDown list)
{
    private readonly OrderedDictionary<string, Func<Vector3>> places = [];

    /// <summary>Where the chosen entry is by now, if there is any.</summary>
    public Vector3? Selected => places.TryGetValue(list.Text, out var place) ? place() : null;

    public string Name => list.Text;

    public void Clear() => places.Clear();

    /// <summary>A name that is taken gets a number.</summary>
    public void Add(string name, Func<Vector3> place)
    {
        var free = name;
        for (var number = 2; places.ContainsKey(free); number++)
            free = $"{name} {number}";
        places.Add(free, place);
    }

    public void Show() => list.SetOptions(places.Keys);
}
