namespace Verdane.Game.VrWeapons;

/// <summary>The ticks on a board, which are there for everybody as soon as one player has earned them.</summary>
public sealed partial class SharedTicks : NetComponent
{
    [Wired] internal SceneObject[] ticks;

    /// <summary>A bit for each tick.</summary>
    [Synced(OnChange = nameof(Show))]
    private partial int Shown { get; set; }

    public void Add(int line)
    {
        if (!IsSpawned)
            ticks[line].SetActive(true);
        else if ((Shown & (1 << line)) == 0)
            RPC_Add(line);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    private void RPC_Add(int line)
    {
        if (line >= 0 && line < ticks.Length)
            Shown |= 1 << line;
    }

    private void Show()
    {
        for (var line = 0; line < ticks.Length; line++)
            ticks[line].SetActive((Shown & (1 << line)) != 0);
    }
}
