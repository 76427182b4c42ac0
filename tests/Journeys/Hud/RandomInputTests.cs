using GELM;
using MyRoomEdit;

/// <summary>Random keys and clicks cause no errors, and the player can always return to the game.</summary>
public sealed class RandomInputTests : FieldJourney
{
    const int Meadow = 10101, Home = 30101;
    const double Seconds = 30;

    static readonly KeyCode[] Keys =
    [
        KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D, KeyCode.UpArrow, KeyCode.LeftArrow, KeyCode.V, KeyCode.C, KeyCode.X, KeyCode.Z, KeyCode.Space, KeyCode.E,
        KeyCode.B, KeyCode.Q, KeyCode.Keypad5, KeyCode.Keypad4, KeyCode.Keypad8, KeyCode.Mouse0, KeyCode.Mouse1,
    ];

    [Fact]
    public void RandomInputCausesNoErrors()
    {
        EnterField();
        Own.goal = SceneManager.portalManager.Portal[0].Transform.Position;
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        GameRandom.Seed(7);
        var middle = new Vector2(Screen.Main.Width, Screen.Main.Height) / 2;
        for (var end = Clock.Now + Seconds; Clock.Now < end;)
        {
            Input.SetKey(Keys[GameRandom.Range(0, Keys.Length)], GameRandom.Range(0, 3) > 0);
            if (GameRandom.Range(0, 4) == 0)
                Input.MoveMouse(middle + new Vector2(GameRandom.Range(-300f, 300f), GameRandom.Range(-200f, 200f)));
            if (GameRandom.Range(0, 30) == 0)
                Input.TurnWheel(new(0, GameRandom.Range(-2, 3)));
            for (var frame = GameRandom.Range(1, 12); frame > 0; frame--)
                Step();
            var place = Own.Transform.Position;
            var eye = Camera.Main!.Transform.Position;
            Assert.True(float.IsFinite(eye.LengthSquared()) && MathF.Abs(place.Y) < 30, $"at {place}, seen from {eye}");
        }
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Theory]
    [InlineData(false, 5, 150)]
    [InlineData(true, 2, 50)]
    public void PlayerCanReturnToGameAfterRandomClicks(bool isAtHome, int minutes, int clicksInARow)
    {
        EnterField();
        Found(OnServer!);
        Invite("Suli");
        if (isAtHome)
            GoHome();
        var chance = new Random(1);
        var clicked = new List<string>();
        for (var (end, n) = (Clock.Now + minutes * 60, 1); Clock.Now < end; n++)
        {
            ClickAnything(chance, clicked);
            Assert.False(Logged.Exists(line => line.Level >= LogLevel.Error), $"{Logged[^1].Text}\n{string.Join(", ", clicked.TakeLast(25))}");
            if (IsOut)
                EnterField();
            for (var tries = 0; n % clicksInARow == 0 && (!IsFree || Talk is not null); tries++)
            {
                // A random click may have started a logout.
                if (IsOut)
                {
                    EnterField();
                    continue;
                }
                Assert.True(tries < 60, $"There is no way back to the field from {Seen()}, after {string.Join(", ", clicked.TakeLast(25))}");
                Pass(IsPlaying ? 0.5 : 3);
                Talk?.OnBackGroundButton();
                // The shop asks for confirmation before it closes.
                if (Scenes.FindComponent<PaidShop.PaidShopManager>() is not null && Scenes.FindComponent<YesNoDialog>() is not null)
                    AnswerYes();
                else
                    Press(KeyCode.Escape, 0.05);
            }
            // Returns to the player's house, because random clicks may lead out of it.
            if (isAtHome && n % clicksInARow == 0 && Net.channelFieldNo != Home)
                GoHome();
        }
    }

    void GoHome()
    {
        const int cabin = 1;
        OnServer!.Character.MyRoom ??= new() { Type = cabin, Types = [cabin] };
        OnServer.Character.Money += 10_000;
        MyRoomEditManager.GetInstance().SetRoomInfo(_ => CommonApi.MapChangeCharactorRoom(Own.playerNo), Own.playerNo, is_layout_room: false);
        Until(() => Net.channelFieldNo == Home && IsPlaying, "home");
    }

    static string Seen() => $"{string.Join(", ", Scenes.FindComponents<UIPanel>().FindAll(panel => UIUtil.IsVisible(panel)).Select(panel => panel.Object.Name))}"
        + $" with the question '{Scenes.FindComponents<TextDialogBase>().LastOrDefault()?.messageText.Value}' in {Scenes.Active.Name}";
}
