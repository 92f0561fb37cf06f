namespace Verdane.Scenarios;

/// <summary>How the games of a scenario start.</summary>
public sealed record GameSetup
{
    /// <summary>Null starts a bare engine, for a script that builds its own scene.</summary>
    public BuildKind? Build { get; init; } = BuildKind.Pc;

    public bool IsChineseRelease { get; init; }

    /// <summary>Leaving the menu out takes a development build.</summary>
    public SceneName Start { get; init; } = SceneName.SplashScreen;

    public bool IsDevelopmentBuild { get; init; }

    public int Seed { get; init; } = 1;

    public string LanguageTag { get; init; } = "en-GB";

    /// <summary>False has the remote configuration skip the guided tutorial, which hands out the first pistol.</summary>
    public bool HasTutorial { get; init; }

    /// <summary>False leaves nothing answering at the relay's address.</summary>
    public bool HasRelay { get; init; } = true;

    /// <summary>Loses one packet in twenty between each game and the relay, and makes a round trip take 100 ms.</summary>
    public bool HasBadLine { get; init; }

    /// <summary>Gives each game an address of its own, as friends have who play at home.</summary>
    public bool HasOwnAddress { get; init; }

    /// <summary>Gives the games as small a stack as they have on Windows.</summary>
    public bool HasSmallStack { get; init; }

    /// <summary>How long a script that has no end of its own goes on.</summary>
    public float PlaySeconds { get; init; }

    /// <summary>Has the longest frames of a measured stretch explained, which makes all of them longer.</summary>
    public bool ExplainsFrames { get; init; }

    /// <summary>The part of the story for a script that can play any, from 1.</summary>
    public int FirstQuest { get; init; } = 1;

    public int LastQuest { get; init; } = int.MaxValue;

    /// <summary>What the names of the attacks begin with that a modified game tries, with commas between; all if empty.</summary>
    public string Attacks { get; init; } = "";

    /// <summary>Which of them comes first, from 0.</summary>
    public int FirstAttack { get; init; }

    /// <summary>Several rooms share the attacks by skipping those of the others.</summary>
    public int AttackStep { get; init; } = 1;

    /// <summary>How long friends watch what has become of their room after an attack of which something may stay.</summary>
    public float WatchSeconds { get; init; }

    /// <summary>Gives each of the modified game's connections an address of its own, and so far more of what the relay takes.</summary>
    public bool HasManyHomes { get; init; }

    /// <summary>Has the modified game attack from the host's own address, as from the same home.</summary>
    public bool SharesAddress { get; init; }

    /// <summary>The kind of room for a script that can play in either.</summary>
    public bool IsPvp { get; init; }

    /// <summary>Follows the wall clock even when playing alone, as a game in a shared room must.</summary>
    public bool RealTime { get; init; }

    /// <summary>Opens the real window even when no screenshots were asked for.</summary>
    public bool Windowed { get; init; }

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>How the games after the first start, if differently.</summary>
    public GameSetup? Guests { get; init; }

    /// <summary>Real seconds after which a game is taken to hang.</summary>
    public int Patience { get; init; } = 900;
}
