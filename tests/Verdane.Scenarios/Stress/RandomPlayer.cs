namespace Verdane.Scenarios.Stress;

/// <summary>Presses any key and clicks any control at any time. Now and then it is carried somewhere else or handed something.</summary>
internal sealed class RandomPlayer(PlayedGame game)
{
    private static readonly Key[] Directions = [Key.W, Key.A, Key.S, Key.D];

    private static readonly Key[] Keys =
        [Key.F, Key.F, Key.F, Key.R, Key.E, Key.Q, Key.Tab, Key.I, Key.M, Key.L, Key.Escape, Key.Escape, Key.Enter, Key.Space, Key.V];

    private readonly Random random = new(game.Setup.Seed + game.Peer);

    private bool CanAct =>
        game.IsOnIsland && PlayerIdentity.LocalPlayerInstance.OrNull() is { Health.IsAlive: true, characterController.IsLive: true };

    public async Task Play(float seconds)
    {
        for (var end = Time.UnscaledNow + seconds; Time.UnscaledNow < end; await game.Frames(random.Next(1, 12)))
            await (Stage.Find<LobbyMenuController>() is null ? ActOnIsland() : ActInMenu());
    }

    /// <summary>Fails if no amount of backing out gives the player their legs back.</summary>
    public async Task RegainControl()
    {
        for (var attempt = 0; attempt < 60; attempt++)
        {
            if (CanAct)
            {
                var start = game.Position;
                await game.Hold(Pick(Directions), 0.5f);
                if (CanAct && Vector3.Distance(start, game.Position) > 0.3f)
                    return;
            }

            await (attempt % 3 == 2 ? ClickAnyControl() : game.Press(Key.Escape));
            await Play(game.IsOnIsland ? 0 : 10);
            await game.Seconds(0.5f);
        }

        game.Screenshot($"stuck-{game.Peer}");
        Assert.Fail($"The player is stuck on a screen that shows: {ScreenSearch.AllWords()}");
    }

    private Task ActOnIsland() => random.Next(100) switch
    {
        < 22 => HoldFor(2.5f, Pick(Directions), random.Next(2) == 0 ? Key.LeftShift : Pick(Directions)),
        < 36 => HoldFor(2, Key.K, Pick(Directions)),
        < 58 => game.Press(Pick(Keys)),
        < 60 => HoldFor(1.5f, Key.F),
        < 63 => game.Press(Pick(Enum.GetValues<GamepadButton>())),
        < 86 => ClickAnyControl(),
        < 90 => game.ClickAt(AnyPoint()),
        < 92 => game.TapAt(AnyPoint()),
        < 94 => BeCarried(Pick(Places.All).Center + Rng.InCircle().OnGround() * 12),
        < 97 => VisitAnything(),
        _ => BeHandedAnything(),
    };

    private Task ActInMenu() =>
        random.Next(8) == 0 && Usable().Find(rect => rect.Object.Name == "Lobby_PlaySolo") is { } solo ? Click(solo)
        : random.Next(8) == 0 && Stage.Find<LobbyMainView>() is null ? game.Press(Key.Escape)
        : ClickAnyControl();

    private Task HoldFor(float longest, params Key[] keys)
    {
        var end = Time.UnscaledNow + random.NextSingle() * longest;
        return game.Hold(keys, () => Time.UnscaledNow >= end);
    }

    private Task ClickAnyControl() => Usable() is { Count: > 0 } controls ? Click(Pick(controls)) : Task.CompletedTask;

    private Task Click(UiRect control) => game.ClickAt(control.ToScreen(new Vector2(0.5f)));

    private static List<UiRect> Usable() =>
    [
        .. ScreenSearch.Visible().ToList()
            .Where(rect => rect.Get<Control>() is not null && !rect.Object.Name.Contains("Quit") && ScreenSearch.Obstacle(rect) is null),
    ];

    private Task BeCarried(Vector3 position)
    {
        if (CanAct && WalkWorld.TryNearest(position, radius: 8, out var ground))
            game.Player.MoveToPosition(ground + Vector3.Up * 0.05f);
        return game.Seconds(0.3f);
    }

    private async Task VisitAnything()
    {
        if (Stage.FindAll<PointerTarget>() is not { Count: > 0 } targets)
            return;
        await BeCarried(Pick(targets).Transform.Position + Vector3.Back);
        await game.Press(Key.F);
    }

    private Task BeHandedAnything()
    {
        if (CanAct)
            BackpackController.Instance.AddItem(Pick(GameItems.Catalogue.items), 1, RewardModifiers.NoNotification);
        game.Character.GiveCurrency(200, CurrencyType.Basic);
        return Task.CompletedTask;
    }

    private Vector2 AnyPoint() => new Vector2(random.NextSingle(), random.NextSingle()) * Display.Size;

    private T Pick<T>(IReadOnlyList<T> options) => options[random.Next(options.Count)];
}
