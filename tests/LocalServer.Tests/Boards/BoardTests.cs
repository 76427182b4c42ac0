namespace LocalServer;

public sealed class BoardTests : ServerTest
{
    readonly List<string> _paid = [];
    Action<BoardPlace> _pay;
    Board _board;

    public BoardTests()
    {
        _pay = place => _paid.Add($"{place.Place}: {place.Owner}");
        _board = Open();
    }

    [Fact]
    public void RankingSortsByScoreAndThenByTime()
    {
        _board.Add(1, 5);
        _board.Add(2, 8);
        _board.Add(3, 5);
        _board.Add(1, 3);
        Assert.Equal("2 1 3", Order(_board));
        Assert.Equal((2, 8), (_board.PlaceOf(1).Place, _board.PlaceOf(1).Score));
        Assert.Equal(0, _board.PlaceOf(4).Place);

        var times = new Board(Server, "times", Week, _pay, isLowestFirst: true);
        times.Offer(1, 90);
        times.Offer(2, 80);
        times.Offer(2, 85);
        times.Offer(1, 80);
        Assert.Equal("2 1", Order(times));
    }

    [Fact]
    public void RankingPrizesArePaidOnceEvenIfServerWasOffAtPeriodEnd()
    {
        _board.Add(1, 5);
        _board.Add(2, 8);
        _board.Add(3, 1);
        running.Run();
        Assert.Empty(_paid);

        running.Now += TimeSpan.FromDays(7);
        StartAgain();
        // The prize for the player in second place cannot be paid yet, and is paid later. The player in first place must not be paid twice.
        var usual = _pay;
        _pay = place => (place.Owner == 1 ? throw new InvalidOperationException("Later.") : usual)(place);
        running.Run();
        Assert.Equal(["1: 2"], _paid);
        StartAgain();
        _pay = usual;
        running.Run();
        running.Run();
        // The last player in the ranking gets no prize, because they have beaten nobody.
        Assert.Equal(["1: 2", "2: 1"], _paid);
        Assert.Equal("", Order(_board));
        Assert.Equal("2 1 3", Order(_board, isLast: true));

        _board.Add(3, 1);
        Assert.Equal("3", Order(_board));
        running.Now += TimeSpan.FromDays(14);
        running.Run();
        Assert.Equal(("", ""), (Order(_board), Order(_board, isLast: true)));
        Assert.Equal(2, _paid.Count);
    }

    [Fact]
    public void RankingWeekContinuesAndPaysOnceAfterWrongSystemClock()
    {
        var today = running.Now;
        void Play(int days, params int[] winners)
        {
            running.Now = today.AddDays(days);
            running.Run();
            foreach (var winner in winners)
                _board.Add(winner, 10);
            running.Run();
            StartAgain();
        }
        Play(0, 1, 2, 3);
        Play(35, 2, 1);
        Play(42, 2, 1);
        Play(-20000);
        Assert.Equal(["1: 1", "2: 2", "1: 2"], _paid);

        Play(0, 1);
        Assert.Equal(("1 2 3", 20), (Order(_board), _board.ScoreOf(1)));
        Play(7, 3, 1);
        Assert.Equal(("3 1", "1 2 3"), (Order(_board), Order(_board, isLast: true)));
        Play(14);
        Assert.Equal(["1: 1", "2: 2", "1: 2", "1: 3"], _paid);
    }

    [Fact]
    public void ScoreOfRolledBackTransactionDoesNotCount()
    {
        _board.Add(1, 5);
        Server.Database.TryTransact(() =>
        {
            _board.Add(1, 5);
            _board.Add(2, 20);
            return false;
        });
        Assert.Equal("1", Order(_board));
        Assert.Equal(5, _board.PlaceOf(1).Score);
    }

    Board Open() => new(Server, "hunt", Week, place => _pay(place));

    BoardPeriod Week() => Server.EventTime.WeekNo;

    static string Order(Board board, bool isLast = false) => string.Join(' ', board.Places(isLast).Select(place => place.Owner));

    void StartAgain()
    {
        running.Kill();
        _board = Open();
    }
}
