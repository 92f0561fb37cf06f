namespace Verdane.Game.Save;

/// <summary>A growing set of flags, addressed by ids from 0 up.</summary>
public sealed class BoolByIdCollection
{
    private const int FlagsPerWord = 60;

    /// <summary>A flag is about to be set in a collection that has never held one.</summary>
    public event Action<int>? OnFirstSetTrueEvent;

    /// <summary>A flag is about to be set, whether or not it is set already.</summary>
    public event Action<int>? OnSetTrueEvent;

    public event Action<int>? OnChangeBoolAtId;

    public int ListCount => Words.Count;

    [Stored("data")] private List<long> Words { get; set; } = [];

    public bool GetBoolAtId(int id) => id >= 0 && id / FlagsPerWord < Words.Count && (Words[id / FlagsPerWord] & Bit(id)) != 0;

    public void SetTrueAtId(int id) => SetBoolAtId(id, true);

    public void SetBoolAtId(int id, bool value)
    {
        if (id < 0)
            return;

        if (value)
        {
            if (Words.Count == 0)
                OnFirstSetTrueEvent?.Invoke(id);
            OnSetTrueEvent?.Invoke(id);
        }

        if (GetBoolAtId(id) == value)
            return;

        while (Words.Count <= id / FlagsPerWord)
            Words.Add(0);
        Words[id / FlagsPerWord] ^= Bit(id);
        OnChangeBoolAtId?.Invoke(id);
    }

    private static long Bit(int id) => 1L << (id % FlagsPerWord);
}
